using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>A player's search for an opponent: the conditions, and when it began.</summary>
internal sealed class MatchSearch
{
    /// <summary>A search always takes at least this long, so that players see that there is a search.</summary>
    public static readonly TimeSpan MinSearchTime = TimeSpan.FromSeconds(1.5);

    private const int PlayersPerRoom = 2;

    /// <summary>
    /// The shortest and the longest time until the player gets a robot, in milliseconds, if robots are allowed. The time is random, because people
    /// don't always come after the same wait, either.
    /// </summary>
    private static readonly (int Least, int Most) RobotWaitMillisecondsRange = (4000, 7000);

    /// <summary>The wait for a robot while another player could still come: longer, because two people seldom start to search at the same moment.</summary>
    private static readonly TimeSpan ExtendedRobotWait = TimeSpan.FromSeconds(12);

    private static readonly TimeSpan MaxSearchTime = TimeSpan.FromMinutes(1);

    private readonly CS_MATCH_APPLY request;
    private readonly DateTimeOffset startTime;
    private readonly TimeSpan robotWait = TimeSpan.FromMilliseconds(Random.Shared.Next(RobotWaitMillisecondsRange.Least, RobotWaitMillisecondsRange.Most));
    private readonly TimeSpan searchTimeout;

    private MatchSearch(CS_MATCH_APPLY request, DateTimeOffset begin)
    {
        this.request = request;
        startTime = begin;
        searchTimeout = TimeSpan.FromMilliseconds(Math.Clamp(request.TimeMaxWait, MinSearchTime.TotalMilliseconds, MaxSearchTime.TotalMilliseconds));
    }

    public int Mode => request.Mode;

    /// <summary>The player's data that is sent to the opponent.</summary>
    public string PlayerData => request.PlayerData;

    /// <returns>The search, or null and an error if the request has invalid conditions.</returns>
    public static (MatchSearch? Search, Errcode Error) Create(CS_MATCH_APPLY request, DateTimeOffset now) => request switch
    {
        { Mode: not (1 or 2) } or { RoomSize: not PlayersPerRoom } => (null, Errcode.MatchRequestErr),
        _ when !PlayerDataValidator.IsValidPlayerData(request.PlayerData) => (null, Errcode.MatchPlayerDataErr),
        _ => (new MatchSearch(request, now), Errcode.MatchOk),
    };

    /// <summary>Whether the player has waited long enough to get any opponent, even an unequal one or a robot.</summary>
    /// <param name="isAlone">Whether no other player is logged in who could still begin to search.</param>
    public bool AcceptsAnyOpponent(DateTimeOffset now, bool isAlone)
        => now - startTime >= (isAlone || request.RobotNum > 0 ? Min(robotWait, searchTimeout) : searchTimeout);

    /// <summary>Whether the player gets a robot now, if no other player is searching.</summary>
    /// <param name="isSomebodyFree">Whether another player is logged in and not in a match.</param>
    public bool AcceptsRobot(DateTimeOffset now, bool isSomebodyFree) => !isSomebodyFree || now - startTime >= Min(ExtendedRobotWait, searchTimeout);

    /// <summary>Whether the two players can fight each other now: same mode, both have searched long enough, and each accepts the other's score.</summary>
    public bool IsCompatibleWith(MatchSearch other, DateTimeOffset now)
        => Mode == other.Mode
            && HasSearchedLongEnough(now) && other.HasSearchedLongEnough(now)
            && AcceptsScoreOf(other, now) && other.AcceptsScoreOf(this, now);

    private static TimeSpan Min(TimeSpan one, TimeSpan other) => one < other ? one : other;

    private bool HasSearchedLongEnough(DateTimeOffset now) => now - startTime >= MinSearchTime;

    // The longer a player waits, the more the opponent's score may differ.
    private bool AcceptsScoreOf(MatchSearch other, DateTimeOffset now)
    {
        var waited = (now - startTime).TotalMilliseconds;
        var bounds = request.MatchBoundaryMap
            .Where(entry => entry.Key <= waited)
            .OrderByDescending(static entry => entry.Key)
            .Select(static entry => entry.Value)
            .FirstOrDefault();
        return bounds is not null && other.request.MatchScore >= bounds.MatchScoreMin && other.request.MatchScore <= bounds.MatchScoreMax;
    }
}
