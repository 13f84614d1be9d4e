using Proj_pavik;

namespace Pavik.Players;

/// <summary>Enters any battle from the home screen, by the number of its stage.</summary>
public static class BattleStarter
{
    private const int StageIdsPerMode = 10000;
    private const int RankedMatchMissionId = 301;
    private const int SurvivalMatchMissionId = 302;

    /// <summary>The mode of a battle. The number of a stage begins with that of its mode, except in the oldest modes.</summary>
    public static BattleMode GetMode(Mission mission) => (mission.id / StageIdsPerMode) switch
    {
        _ when mission.id == RankedMatchMissionId => BattleMode.Pvp,
        _ when mission.id == SurvivalMatchMissionId => BattleMode.SurPvp,
        < 10 => BattleMode.LevelMode,
        10 or 11 or 12 => BattleMode.BossChallenge,
        14 => BattleMode.Horde,
        20 => BattleMode.Interminable,
        30 => BattleMode.TrialMode,
        var number => BattleModes.GetRules((BattleMode)number).Mode,
    };

    /// <summary>Enters the battle, and chooses on the way what players choose in the windows.</summary>
    public static void Enter(Mission mission)
    {
        var mode = GetMode(mission);
        switch (mode)
        {
            case BattleMode.BossChallenge:
                var boss = BossInfoDictionary.GetParamList().Find(boss => boss.id % StageIdsPerMode == mission.id % StageIdsPerMode)!;
                ChallengeControl.I.CurBossInfo = boss;
                ChallengeControl.I.CurSelectDegree = (mission.id - boss.id) / StageIdsPerMode;
                break;
            case BattleMode.InfinityMode:
                ChallengeControl.I.SetInfinityLastDif(InfinityStageDictionary.GetParamList().Find(level => level.missionId == mission.id)!.id);
                break;
            case BattleMode.NewInfinity:
                // The ladder continues after the highest level that was won, so the level before this one counts as won.
                NewInfinityControl.I.SetNIMaxLevel(NewInfinityConfigDictionary.GetParamList().Find(level => level.TargetMission == mission.id)!.id - 1);
                break;
            case BattleMode.Pvp or BattleMode.SurPvp:
                SetUpRobotMatch(mode);
                break;
            default:
                ResourceChallengeControl.I.CurChallenge = ResourceChallengeControl.I.GetRCByStageId(mission.id);
                break;
        }

        HomeControl.I.EnterBattle(mission.id, [], mode, UIEnum.SelectMissionUI);
    }

    // Sets up a match against a robot, as when the search has found no other player.
    private static void SetUpRobotMatch(BattleMode mode)
    {
        const int WavesOfRanked = 100, WavesOfSurvival = 101, Waves = 20;
        var match = PvpMatchControl.I;
        var player = PlayerPropertiesManager.Instance;
        match.ResetMatchState();
        match.MyPlayerData = new PvpMatchControl.PvpPlayerData
        {
            nickName = UserDataManager.Instance.UserNickName,
            rankScore = match.GetPvpRankScore(),
            BaseAtk = player.GetAll(force: false).Attack,
            totalRank = player.GetTotalRank(),
            wavesInfo = ChallengeControl.I.PVPModelWaves(mode == BattleMode.Pvp ? WavesOfRanked : WavesOfSurvival, Waves),
        };
        match.IsRobot = true;
        match.ConfigRobot();
    }
}
