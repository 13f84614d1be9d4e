namespace Proj_pavik;

/// <summary>The chapter and the mission that are selected on the home screen; null until the selection of missions has been shown.</summary>
public static class HomeDataCenter
{
    public static Chapter? CurChapter
    {
        get => Current.Chapter;
        set => Current.Chapter = value;
    }

    public static Mission? CurMission
    {
        get => Current.Mission;
        set => Current.Mission = value;
    }

    private static MissionSelection Current => PerGame<MissionSelection>.Instance;

    private sealed class MissionSelection
    {
        public Chapter? Chapter;
        public Mission? Mission;
    }
}
