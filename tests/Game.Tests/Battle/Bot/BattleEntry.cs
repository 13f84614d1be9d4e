using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>How the home screen leads into a battle, by the number of its stage.</summary>
internal static class BattleEntry
{
    private const int StagesOfMode = 10000;

    public static int ModeOf(Mission mission) => (mission.id / StagesOfMode) switch
    {
        10 or 11 or 12 => (int)ReportGameMode.BossChallenge,
        20 => (int)ReportGameMode.Interminable,
        (int)ReportGameMode.InfinityMode or StageConstData.NewInfinityModel => mission.id / StagesOfMode,
        (int)ReportGameMode.RS_Gold or (int)ReportGameMode.RS_Equip or (int)ReportGameMode.RS_Maze => mission.id / StagesOfMode,
        _ => (int)ReportGameMode.LevelMode,
    };

    /// <summary>Chooses what players choose in the windows on the way.</summary>
    public static void Enter(Mission mission)
    {
        ChallengeControl.I.CurBossInfo = BossInfoDictionary.GetParamList().FirstOrDefault(boss => boss.id % StagesOfMode == mission.id % StagesOfMode);
        ResourceChallengeControl.I.CurChallenge = ResourceChallengeControl.I.GetRCByStageId(mission.id);
        HomeControl.I.EnterBattle(mission.id, [], ModeOf(mission), UIEnum.SelectMissionUI, null);
    }
}
