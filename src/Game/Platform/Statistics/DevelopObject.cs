namespace Proj_pavik;

/// <summary>The kinds of things that the player can improve, as the statistics know them.</summary>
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
