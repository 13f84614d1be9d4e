using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>Whom a player looks for, and since when.</summary>
internal sealed class MatchSearch
{
    /// <summary>So that nobody finds an opponent before he has seen that one is looked for.</summary>
    public static readonly TimeSpan ShortestWait = TimeSpan.FromSeconds(1.5);

    private const int PlayersInRoom = 2;

    /// <summary>Milliseconds until a robot will do, where one is allowed: never the same twice, as people take their time.</summary>
    private static readonly (int Least, int Most) RobotWait = (4000, 7000);

    /// <summary>Until a robot will do while somebody could still come: two people seldom press in the same moment.</summary>
    private static readonly TimeSpan PeopleWait = TimeSpan.FromSeconds(12);

    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);

    private readonly CS_MATCH_APPLY wish;
    private readonly DateTimeOffset begin;
    private readonly TimeSpan robotWait = TimeSpan.FromMilliseconds(Random.Shared.Next(RobotWait.Least, RobotWait.Most));
    private readonly TimeSpan patience;

    private MatchSearch(CS_MATCH_APPLY wish, DateTimeOffset begin)
    {
        (this.wish, this.begin) = (wish, begin);
        patience = TimeSpan.FromMilliseconds(Math.Clamp(wish.TimeMaxWait, ShortestWait.TotalMilliseconds, LongestWait.TotalMilliseconds));
    }

    public int Mode => wish.Mode;

    /// <summary>The player as the opponent is told of him.</summary>
    public string PlayerData => wish.PlayerData;

    /// <returns>None for a wish that no game has, with what is wrong with it.</returns>
    public static (MatchSearch? Search, Errcode Error) Begin(CS_MATCH_APPLY wish, DateTimeOffset now) => wish switch
    {
        { Mode: not (1 or 2) } or { RoomSize: not PlayersInRoom } => (null, Errcode.MatchRequestErr),
        _ when !PlayersText.IsPlayerData(wish.PlayerData) => (null, Errcode.MatchPlayerDataErr),
        _ => (new MatchSearch(wish, now), Errcode.MatchOk),
    };

    /// <summary>Whether the player has waited long enough for anybody at all, or a robot.</summary>
    /// <param name="isAlone">Nobody else is logged in who could still come.</param>
    public bool TakesAnybody(DateTimeOffset now, bool isAlone)
        => now - begin >= (isAlone || wish.RobotNum > 0 ? Min(robotWait, patience) : patience);

    /// <summary>Whether a robot will do by now, if nobody looks for anybody.</summary>
    /// <param name="isSomebodyFree">Somebody else is logged in, and not in a match.</param>
    public bool TakesRobot(DateTimeOffset now, bool isSomebodyFree) => !isSomebodyFree || now - begin >= Min(PeopleWait, patience);

    /// <summary>Whether each is strong enough for the other, and no stronger.</summary>
    public bool Suits(MatchSearch other, DateTimeOffset now)
        => Mode == other.Mode && CanBePaired(now) && other.CanBePaired(now) && Accepts(other, now) && other.Accepts(this, now);

    private static TimeSpan Min(TimeSpan one, TimeSpan other) => one < other ? one : other;

    private bool CanBePaired(DateTimeOffset now) => now - begin >= ShortestWait;

    // The longer the wait, the wider the bounds.
    private bool Accepts(MatchSearch other, DateTimeOffset now)
    {
        var waited = (now - begin).TotalMilliseconds;
        var bounds = wish.MatchBoundaryMap.Where(entry => entry.Key <= waited).OrderByDescending(static entry => entry.Key).Select(static entry => entry.Value).FirstOrDefault();
        return bounds is not null && other.wish.MatchScore >= bounds.MatchScoreMin && other.wish.MatchScore <= bounds.MatchScoreMax;
    }
}
