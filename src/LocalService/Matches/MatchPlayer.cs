using Pavik.LocalService.Sockets;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>A player in the match service, with the player's connection, search for an opponent and match.</summary>
internal sealed class MatchPlayer(long account)
{
    private const int MaxEventsPerSecond = 20;

    // How many events may arrive at once. A game sends at most three a second, but after the service has stood still, those of that time come together.
    private const int MaxEventBurst = 2 * MaxEventsPerSecond;

    private double eventAllowance = MaxEventBurst;
    private DateTimeOffset lastEventTime;

    public long AccountId { get; } = account;

    /// <summary>The connection to the player's game; null while it is lost.</summary>
    public ClientConnection? Connection { get; set; }

    /// <summary>The time when the connection was lost, or else when the last message arrived.</summary>
    public DateTimeOffset LastActivityTime { get; set; }

    public PLayerStateEnum State { get; set; }

    /// <summary>The search with which the player looks for an opponent, or has found one; null in <see cref="PLayerStateEnum.Idle"/>.</summary>
    public MatchSearch? Search { get; set; }

    /// <summary>The match; null until an opponent is found.</summary>
    public MatchRoom? Room { get; set; }

    public int Mode => Search?.Mode ?? 0;

    /// <returns>How many of the player's new events may be passed on to the opponent now. All further events exceed the limit.</returns>
    public int ConsumeEventAllowance(int told, DateTimeOffset now)
    {
        // Math.Max, because the clock may have been set back.
        eventAllowance = Math.Min(MaxEventBurst, eventAllowance + (MaxEventsPerSecond * Math.Max(0, (now - lastEventTime).TotalSeconds)));
        lastEventTime = now;
        var admitted = Math.Min(told, (int)eventAllowance);
        eventAllowance -= admitted;
        return admitted;
    }
}
