namespace Proj_pavik;

/// <summary>The groups of entries at the sides of the home screen. Only one group can be open at a time.</summary>
public enum UIEnterPanal
{
    /// <summary>Events, and gifts of the first week and for time played.</summary>
    Activity = 1,

    /// <summary>Pilots, the military rank and the rewards for stars.</summary>
    Community = 2,

    /// <summary>The infinity mode, the matches against other players, and the race.</summary>
    Vip = 3,

    /// <summary>Packs, the pass fund and other offers.</summary>
    Pack = 4,
}
