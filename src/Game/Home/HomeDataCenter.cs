namespace Proj_pavik;

/// <summary>The chapter and the mission that are selected on the home screen; null until the selection of missions has been shown.</summary>
public static class HomeDataCenter
{
    public static Chapter? CurChapter
    {
        get => Selection.Chapter;
        set => Selection.Chapter = value;
    }

    public static Mission? CurMission
    {
        get => Selection.Mission;
        set => Selection.Mission = value;
    }

    private static MissionSelection Selection => PerGame<MissionSelection>.Instance;

    private sealed class MissionSelection
    {
        public Chapter? Chapter;
        public Mission? Mission;
    }
}
