namespace Proj_pavik;

/// <summary>The chapter and the mission that the player has on show; none before the mission selection was seen.</summary>
public static class HomeDataCenter
{
    public static Chapter? CurChapter { get; set; }

    public static Mission? CurMission { get; set; }
}
