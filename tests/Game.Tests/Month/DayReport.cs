using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What the simulated player did and received on one day of the month.</summary>
internal sealed class DayReport(int day)
{
    public int Day => day;

    /// <summary>How often the player took something that was already earned.</summary>
    public int TakenRewardCount { get; set; }

    /// <summary>How many windows with rewards the player had to close, apart from the results of battles.</summary>
    public int LargeRewardWindowCount { get; set; }

    /// <summary>The player's power in the morning and, later, in the evening.</summary>
    public (int Before, int After) Power { get; set; }

    /// <summary>The badges of the home screen, at the moment when there were most of them.</summary>
    public List<string> MostHomeBadges { get; set; } = [];

    /// <summary>Windows that the player could not open the day before.</summary>
    public List<string> NewlyUnlockedScreens { get; } = [];

    /// <summary>Modes that were flown.</summary>
    public HashSet<BattleMode> FlownModes { get; } = [];

    /// <summary>Things that a player would complain about.</summary>
    public List<string> Complaints { get; } = [];
}
