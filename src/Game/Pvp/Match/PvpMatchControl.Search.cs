/*
 * Builds the search request from the match kind's stored score, last result and defeat streak. The
 * robot decision comes first, because it determines whether the request carries only a starting
 * score window or also further windows for longer waits. A separate factory gathers the player's
 * profile, ships and waves for the opponent's side.
 */
using System.Globalization;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <content>Decides which opponent the match service looks for, and which data about the player the opponent gets.</content>
public sealed partial class PvpMatchControl
{
    private const int PlayersPerRoom = 2;
    private const int MillisecondsPerSecond = 1000;
    private const int AlwaysRobotScoreLimit = 1100;
    private const int MaxPlayerScoreForRobot = 1299;
    private const int RobotChancePercent = 50;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Returns the request for an opponent, which is sent to the match service.</summary>
    public static CS_MATCH_APPLY CreateSearchRequest(int mode, PvpPlayerData player)
    {
        var kind = MatchKind.FromMode(mode);
        var score = kind.GetScore();
        CLog.Warning($"baseScore---->:{score}");
        var wish = new CS_MATCH_APPLY
        {
            Mode = kind.Mode, RoomSize = PlayersPerRoom, RobotNum = ChooseRobotCount(kind, score), MatchScore = score,
            TimeMaxWait = Constants.PvpMatchTime * MillisecondsPerSecond, PlayerData = JsonFieldSerializer.Write(player),
        };

        // After a win, the player gets a better opponent, and after a defeat a weaker one.
        var middle = score + kind.GetLastResult() switch
        {
            WonResult => Constants.PVPRankAdjust,
            LostResult => -Constants.PVPRankAdjust,
            _ => 0,
        };
        // The window for zero seconds goes into robot requests too; only the later ones depend on
        // the robot count.
        AddScoreBounds(0, Constants.PVPMatchLowerlimit, Constants.PVPMatchUplimit);
        // Each entry reads "seconds_below_above". With a middle of 1000, "5_-100_200" gives the
        // range 900 to 1200 under key 5000. An entry without exactly three numbers is skipped, but
        // a part that is not an integer throws.
        if (wish.RobotNum == 0)
            foreach (var step in Constants.PVPMatchInterval.Split(';', StringSplitOptions.RemoveEmptyEntries))
                if (Array.ConvertAll(step.Split('_'), static number => int.Parse(number, CultureInfo.InvariantCulture)) is [var seconds, var below, var above])
                    AddScoreBounds(seconds, below, above);
        return wish;

        // Both offsets are added, so the lower one must be negative to reach below the middle.
        // Only the minimum is clamped to 0. A repeated time replaces the earlier window.
        void AddScoreBounds(int seconds, int below, int above) => wish.MatchBoundaryMap[seconds * MillisecondsPerSecond]
            = new PlayerMatchBoundary { MatchScoreMin = Math.Max(0, middle + below), MatchScoreMax = middle + above };
    }

    // Beginners, and players who keep losing, get a robot as their opponent.
    private static int ChooseRobotCount(MatchKind kind, int score)
    {
        // Checked before the score, so a long enough streak brings a robot even at 1300 or more.
        if (kind.GetDefeatStreak() >= Constants.PvpMatchRobotFailTimes)
            return 1;
        // The arms run in order: 1000 to 1099 gives a robot, 1100 to 1299 draws by chance, and
        // 1300 upwards gives none.
        return score switch
        {
            < InitialScore => kind.BeginnerRobotCount,
            < AlwaysRobotScoreLimit => 1,
            <= MaxPlayerScoreForRobot => Utils_Random.GetRandom(0, 100) < RobotChancePercent ? 1 : 0,
            _ => 0,
        };
    }

    /// <summary>
    /// The slice needs at least two ship ids and throws with fewer.
    /// </summary>
    private static PvpPlayerData CreatePvpPlayerData(MatchKind kind) => new()
    {
        nickName = UserDataManager.Instance.UserNickName,
        avatar = UserDataManager.Instance.GetUserAvatar(),
        flag = BotRankHelper.GetMyConfig().Flag,
        rankScore = kind.GetScore(),
        BaseAtk = PlayerPropertiesManager.Instance.GetAll(force: true).Attack,
        totalRank = PlayerPropertiesManager.Instance.GetTotalRank(),
        shipIds = PlayerShipControl.I.GetBattleShipRowIds()[..2],
        wavesInfo = ChallengeControl.I.PVPModelWaves(kind.WaveGroupId, MatchWaveCount),
    };
}
