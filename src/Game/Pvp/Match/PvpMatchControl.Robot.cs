namespace Proj_pavik;

/// <content>The robot that replaces a missing opponent. How it plays is up to the modes, see <see cref="MatchModelControl{T}"/>.</content>
public sealed partial class PvpMatchControl
{
    private const int MaxAvatarId = 13;
    private const float ShareDenominator = 10000;

    /// <summary>Creates a robot as the opponent, which is about as good as the player.</summary>
    public void ConfigRobot()
    {
        var bot = BotRankHelper.GetSomeBotConfig(1).FirstOrDefault();
        EnemyCurHp = ConfigMgr.Instance.constSettingConfig.PvpBaseHp;
        RobotConfig = PickRobot();
        EnemyPlayerData = new PvpPlayerData
        {
            nickName = bot?.NPCName ?? "",
            avatar = Utils_Random.GetRandom(1, MaxAvatarId),
            flag = bot?.Flag ?? "",
            rankScore = GetRandomShare(RankScoreOrDefault, RobotConfig?.RankScoreRange),
            totalRank = GetRandomShare(MyPlayerData?.totalRank ?? 0, RobotConfig?.AtkRange),
            shipIds = RobotConfig?.ShipIDs ?? [],
        };
    }

    /// <summary>Called when the opponent sends nothing any more: a robot goes on instead, under the same name.</summary>
    public void SwitchEnemyToRobot()
    {
        CLog.Warning($"Switch Enemy To Robot : {IsRobot}");
        if (IsRobot)
            return;
        IsRobot = true;
        ConfigRobotByEnemy();
    }

    private static PvpRobotConfig? PickRobot()
    {
        var strength = PvpRankConfig.FindOpponentRank(RankScoreOrDefault)?.PickRobotStrength() ?? 1;
        var all = PvpRobotConfigDictionary.GetParamList();
        var equal = all.TakeWhile(robot => robot.RobotStrength <= strength).Where(robot => robot.RobotStrength == strength).ToList();
        // If there is no robot of this strength, any other one is used.
        var candidates = equal.Count > 0 ? equal : all;
        return candidates.Count > 0 ? Utils_Random.GetRandom(candidates) : null;
    }

    private static int GetRandomShare(int whole, int[]? range)
        => range is [var least, var most, ..] ? (int)(whole / ShareDenominator * Utils_Random.GetRandom(least, most)) : whole;

    private void ConfigRobotByEnemy()
    {
        EnemyCurHp = (long)(enemyHpPercent * ConfigMgr.Instance.constSettingConfig.PvpBaseHp / FullHealthPercent);
        RobotConfig = PickRobot();
    }
}
