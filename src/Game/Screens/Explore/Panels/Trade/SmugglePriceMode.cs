namespace Proj_pavik.UI.MainMenu;

/// <summary>How the prices of a smugglers' market are set.</summary>
public enum SmugglePriceMode
{
    /// <summary>Each previous price rises or falls by a percentage of the item's standard price. The event sets this percentage for each item.</summary>
    Floating = 1,

    /// <summary>The event sets the price of each item.</summary>
    Personal = 2,

    /// <summary>As <see cref="Floating"/>, but the percentage is random, between two limits that the event sets.</summary>
    RandomFloating = 3,
}
