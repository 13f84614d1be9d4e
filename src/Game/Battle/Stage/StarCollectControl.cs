namespace Proj_pavik;

/// <summary>Counts the stars of all missions.</summary>
public sealed class StarCollectControl : RichControlBase<StarCollectControl>
{
    public int TotalStar => 0;

    /// <summary>From 0 to 3.</summary>
    public int GetMissionTargetStarCount(int missionId) => 0;

    /// <summary>The reward that the stars have reached; 0 for none.</summary>
    public int GetCurrentStarLevel() => 0;

    /// <summary>To be called when a mission has won stars.</summary>
    public void RefreshTotalStar() { }

    public int GetCurChapterStarCount(int chapterId) => 0;

    /// <summary>All that the chapter has.</summary>
    public int GetChapterStarCount(int chapterId) => 0;
}
