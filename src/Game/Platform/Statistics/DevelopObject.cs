namespace Proj_pavik;

/// <summary>What can grow.</summary>
public enum DevelopObject
{
    NormalLevel = 0,
    InterminableLevel = 1,
    Ship = 2,
    Wingman = 3,
    Slot = 4,
    Equipment = 5,
    MilitaryRank = 6,
    Pilot = 7,
}
