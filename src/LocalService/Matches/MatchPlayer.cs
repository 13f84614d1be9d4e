using Pavik.LocalService.Sockets;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>An account as the matches know it: its line, and how far it has come on its way to an opponent.</summary>
internal sealed class MatchPlayer(long account)
{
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
}
