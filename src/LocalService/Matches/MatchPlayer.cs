using Pavik.LocalService.Sockets;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>An account as the matches know it: its line, and how far it has come on its way to an opponent.</summary>
internal sealed class MatchPlayer(long account)
{
    private const int ToldInSecond = 20;

    // A game tells three things a second at most. What it told while the service stood still comes at once.
    private const int ToldAtOnce = 2 * ToldInSecond;

    private double allowance = ToldAtOnce;
    private DateTimeOffset lastTold;

    public long Account { get; } = account;

    /// <summary>Null while the player is gone.</summary>
    public GameSocket? Line { get; set; }

    /// <summary>When the line was lost, or else when something came through it last.</summary>
    public DateTimeOffset LastSign { get; set; }

    public PLayerStateEnum State { get; set; }

    /// <summary>For the opponent that is looked for, or was found; null in <see cref="PLayerStateEnum.Idle"/>.</summary>
    public MatchSearch? Search { get; set; }

    /// <summary>Null until an opponent is found.</summary>
    public MatchRoom? Room { get; set; }

    public int Mode => Search?.Mode ?? 0;

    /// <returns>How much of what the game tells the opponent now may be passed on; the rest is too much.</returns>
    public int Admit(int told, DateTimeOffset now)
    {
        // The clock may have been set back.
        allowance = Math.Min(ToldAtOnce, allowance + (ToldInSecond * Math.Max(0, (now - lastTold).TotalSeconds)));
        lastTold = now;
        var admitted = Math.Min(told, (int)allowance);
        allowance -= admitted;
        return admitted;
    }
}
