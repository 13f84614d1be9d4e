using System.Globalization;
using Proj_pavik.PbClientMsg;

namespace Proj_pavik;

/// <content>Decides which opponent the match service looks for, and which data about the player the opponent gets.</content>
public sealed partial class PvpMatchControl
{
    private const int PlayersInRoom = 2;
    private const int MillisecondsOfSecond = 1000;
    private const int SureRobotScore = 1100;
    private const int LastRobotScore = 1299;
    private const int EvenRoll = 50;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Returns the request for an opponent, which is sent to the match service.</summary>
    public static CS_MATCH_APPLY DescribeSearch(int mode, PvpPlayerData player)
    {
        var kind = MatchKind.Of(mode);
        var score = kind.GetScore();
        CLog.Warning($"baseScore---->:{score}");
        var wish = new CS_MATCH_APPLY
        {
            Mode = kind.Mode, RoomSize = PlayersInRoom, RobotNum = CountRobots(kind, score), MatchScore = score,
            TimeMaxWait = Constants.PvpMatchTime * MillisecondsOfSecond, PlayerData = FieldJson.Write(player),
        };

        // After a win, the player gets a better opponent, and after a defeat a weaker one.
        var middle = score + kind.GetLastResult() switch
        {
            Won => Constants.PVPRankAdjust,
            Lost => -Constants.PVPRankAdjust,
            _ => 0,
        };
        AddBounds(0, Constants.PVPMatchLowerlimit, Constants.PVPMatchUplimit);
        if (wish.RobotNum == 0)
            foreach (var step in Constants.PVPMatchInterval.Split(';', StringSplitOptions.RemoveEmptyEntries))
                if (Array.ConvertAll(step.Split('_'), static number => int.Parse(number, CultureInfo.InvariantCulture)) is [var seconds, var below, var above])
                    AddBounds(seconds, below, above);
        return wish;

        void AddBounds(int seconds, int below, int above) => wish.MatchBoundaryMap[seconds * MillisecondsOfSecond]
            = new PlayerMatchBoundary { MatchScoreMin = Math.Max(0, middle + below), MatchScoreMax = middle + above };
    }

    // Beginners, and players who keep losing, get a robot as their opponent.
    private static int CountRobots(MatchKind kind, int score)
    {
        if (kind.CountDefeats() >= Constants.PvpMatchRobotFailTimes)
            return 1;
        return score switch
        {
            < FirstScore => kind.RobotsForBeginners,
            < SureRobotScore => 1,
            <= LastRobotScore => Utils_Random.GetRandom(0, 100) < EvenRoll ? 1 : 0,
            _ => 0,
        };
    }

    private static PvpPlayerData CreatePvpPlayerData(MatchKind kind) => new()
    {
        nickName = UserDataManager.Instance.UserNickName,
        avatar = UserDataManager.Instance.GetUserAvatar(),
        flag = BotRankHelper.GetMyConfig().Flag,
        rankScore = kind.GetScore(),
        BaseAtk = PlayerPropertiesManager.Instance.GetAll(force: true).Attack,
        totalRank = PlayerPropertiesManager.Instance.GetTotalRank(),
        shipIds = PlayerShipControl.I.GetBattleShips()[..2],
        wavesInfo = ChallengeControl.I.PVPModelWaves(kind.WaveGroup, Waves),
    };
}
