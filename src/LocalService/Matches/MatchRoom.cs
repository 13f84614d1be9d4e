using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>Where two players fly against each other, or one against a robot.</summary>
internal sealed class MatchRoom(long id, DateTimeOffset begin, IReadOnlyList<MatchPlayer> players)
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan LongestMatch = TimeSpan.FromMinutes(15);

    // Whoever comes in late still hears of one who has left.
    private readonly string[] playerData = [.. players.Select(static player => player.Search!.PlayerData)];
    private readonly List<MatchPlayer> present = [.. players];

    public long Id { get; } = id;

    /// <summary>Those who have not left, wherever they are on their way.</summary>
    public IReadOnlyList<MatchPlayer> Present => present;

    /// <summary>Everybody has come in, and the battle can begin.</summary>
    public bool IsReady { get; set; }

    /// <summary>Somebody has sent what no game writes; one line in the log is enough.</summary>
    public bool HadRubbish { get; set; }

    public bool IsFull => present.Count == players.Count && present.TrueForAll(static player => player.State == PLayerStateEnum.InRoom);

    public void Leave(MatchPlayer player) => present.Remove(player);

    /// <summary>Whether the battle has not begun in time, or must have ended long ago.</summary>
    public bool IsOver(DateTimeOffset now) => now - begin >= (IsReady ? LongestMatch : LongestWait);

    /// <returns>From 1. Both fly the waves of the one with the higher number.</returns>
    public int NumberOf(MatchPlayer player) => players.Index().First(entry => entry.Item == player).Index + 1;

    public void Describe(SC_MATCH_ROOM_ENTER reply, MatchPlayer player)
    {
        reply.EntityId = NumberOf(player);
        reply.RobotNum = players.Count == 1 ? 1 : 0;
        foreach (var (index, data) in playerData.Index())
            reply.PlayerInfoMap[index + 1] = data;
    }
}
