using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>How the home screen leads into a battle, by the number of its stage.</summary>
internal static class BattleEntry
{
    private const int StagesOfMode = 10000;

    /// <summary>Stages begin with the number of their mode, but for the oldest modes.</summary>
    public static BattleMode ModeOf(Mission mission) => (mission.id / StagesOfMode) switch
    {
        < 10 => BattleMode.LevelMode,
        10 or 11 or 12 => BattleMode.BossChallenge,
        14 => BattleMode.Horde,
        20 => BattleMode.Interminable,
        30 => BattleMode.TrialMode,
        var number => BattleModes.Of((BattleMode)number).Mode,
    };

    /// <summary>Chooses what players choose in the windows on the way.</summary>
    public static void Enter(Mission mission)
    {
        ChallengeControl.I.CurBossInfo = BossInfoDictionary.GetParamList().FirstOrDefault(boss => boss.id % StagesOfMode == mission.id % StagesOfMode);
        ResourceChallengeControl.I.CurChallenge = ResourceChallengeControl.I.GetRCByStageId(mission.id);
        if (ModeOf(mission) == BattleMode.NewInfinity)
            NewInfinityControl.I.SetNIMaxLevel(mission.id % StagesOfMode - 1);
        HomeControl.I.EnterBattle(mission.id, [], ModeOf(mission), UIEnum.SelectMissionUI);
    }
}
