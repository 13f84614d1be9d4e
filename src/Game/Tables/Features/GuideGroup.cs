namespace Proj_pavik;

/// <summary>A guide: a lesson that opens once in a player's life, when its conditions hold.</summary>
/// <remarks>Nothing reads GuideIDs and Faction.</remarks>
public sealed class GuideGroup : ConfigRow
{
    /// <summary>All must hold.</summary>
    public Determine[] determines = [];

    /// <summary>The steps, only for those who write the table.</summary>
    public int[] GuideIDs = [];

    /// <summary>The first step; each names the next one.</summary>
    public int startID;

    /// <summary>Where home goes before a guide that had to wait its turn; none to stay.</summary>
    public UIEnum JumpUI;

    /// <summary>The guide that must be over; 0 for none.</summary>
    public int PreGroupID;

    /// <summary>Counters of <see cref="PlayDataControl"/> that tell whether the player has found his way by himself.</summary>
    public string[] Done = [];

    /// <summary>What must be waiting for the player.</summary>
    public RedDotType RedDot;

    /// <summary>Which one of those; 0 for any.</summary>
    public int RedDotID;

    /// <summary>The mission that must have come as far as <see cref="MissionState"/>; 0 for none.</summary>
    public int MissionID;

    public int MissionState;

    /// <summary>The mission that must be chosen on the home screen; 0 for any.</summary>
    public int CurMission;

    public string Faction = "";
}
