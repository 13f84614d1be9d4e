namespace Proj_pavik;

/// <summary>The groups of entries at the sides of home; one of them is open at a time.</summary>
public enum UIEnterPanal
{
    /// <summary>What comes with time.</summary>
    Activity = 1,

    /// <summary>The player's people.</summary>
    Community = 2,

    /// <summary>Other ways to fight.</summary>
    Vip = 3,

    /// <summary>What the shop offers.</summary>
    Pack = 4,
}
