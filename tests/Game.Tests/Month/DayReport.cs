using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What a day of the month has brought.</summary>
internal sealed class DayReport(int day)
{
    public int Day => day;

    /// <summary>How often something was taken that was the player's already.</summary>
    public int Taken { get; set; }

    /// <summary>Windows of rewards that had to be pressed away, beside the results of battles.</summary>
    public int LargeRewards { get; set; }

    /// <summary>In the morning and, later, in the evening.</summary>
    public (int Before, int After) Power { get; set; }

    /// <summary>The badges of home when there were most of them.</summary>
    public List<string> Badges { get; set; } = [];

    /// <summary>Windows that were not there the day before.</summary>
    public List<string> Opened { get; } = [];

    /// <summary>Modes that were flown.</summary>
    public HashSet<BattleMode> Modes { get; } = [];

    /// <summary>What a player would complain about.</summary>
    public List<string> Wants { get; } = [];
}
