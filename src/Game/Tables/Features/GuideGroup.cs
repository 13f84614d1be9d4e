namespace Proj_pavik;

/// <summary>A guide (tutorial). It is shown once to each player, as soon as its conditions are met.</summary>
/// <remarks>Nothing reads GuideIDs and Faction.</remarks>
public sealed class GuideGroup : ConfigRow
{
    /// <summary>Conditions that must all be met for the guide to begin.</summary>
    public Determine[] determines = [];

    /// <summary>The steps of the guide; only for people who edit the table.</summary>
    public int[] GuideIDs = [];

    /// <summary>The first step of the guide, a row of <see cref="GuideConfig"/>, which names the next one.</summary>
    public int startID;

    /// <summary>The screen that is opened before the guide, if the guide had to wait in the queue of windows; None for no screen.</summary>
    public UIEnum JumpUI;

    /// <summary>The guide that the player must have seen before; 0 for none.</summary>
    public int PreGroupID;

    /// <summary>Counters of <see cref="PlayDataControl"/> that tell whether the player has already done what the guide shows.</summary>
    public string[] Done = [];

    /// <summary>The kind of red dot that must be visible for the guide to begin.</summary>
    public RedDotType RedDot;

    /// <summary>The id for which the red dot must be visible, such as that of a kind of box; 0 for any.</summary>
    public int RedDotID;

    /// <summary>A mission that must have reached the state <see cref="MissionState"/> for the guide to begin; 0 for none.</summary>
    public int MissionID;

    public int MissionState;

    /// <summary>The mission that must be selected on the home screen for the guide to begin; 0 for any.</summary>
    public int CurMission;

    public string Faction = "";
}
