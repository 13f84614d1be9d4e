/*
 * Lists the windows in which a player gets ready for a battle: preparation, choice of ship and the
 * autopilot's tip. FightPrepareUI receives the battle mode as an argument, but the mission of
 * LevelMode reaches it through HomeDataCenter.CurMission, so ChooseMission has to run as the given
 * step. Steps that press something on the window run as then.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class BattlePreparationExamples : WindowExamples
{
    private const int SecondMissionId = 1002;
    private const int BossMissionId = 1105;
    private const int KestrelShipId = 50002;
    private const int HardestTidesDifficulty = 6;

    protected override IEnumerable<WindowExample> All =>
    [
        For<FightPrepareUI>(Beginner, [BattleMode.LevelMode], static () => ChooseMission(SecondMissionId), frames: 60),
        For<FightPrepareUI>(Midway, [BattleMode.LevelMode], static () => ChooseMission(BossMissionId), frames: 60),
        For<FightPrepareUI>(MaxedOut, [BattleMode.LevelMode], static () => ChooseMission(BossMissionId), ChooseFirstItem, frames: 60),
        For<FightPrepareUI>(MaxedOut, [BattleMode.Interminable, 200005], then: static window => window.Get<Button>("TipBtn").OnSubmit(), frames: 60),
        For<FightPrepareUI>(Midway, [BattleMode.InfinityMode], frames: 60),
        For<FightPrepareUI>(MaxedOut, [BattleMode.InfinityMode], static () => ChallengeControl.I.SetInfinityLastDif(HardestTidesDifficulty), frames: 60),
        For<SwitchShipUI>(Beginner),
        For<SwitchShipUI>(MaxedOut, [false, new[] { KestrelShipId }]),
        For<SwitchShipUI>(MaxedOut, [true]),
        For<AutoBattleTipUI>(Midway),
        For<AutoBattleTipUI>(MaxedOut, given: static () => PlayDataControl.I.SetData("AutoBattlePack", 1)),
    ];

    /// <summary>
    /// The mission stays set in HomeDataCenter, so every LevelMode example chooses its own.
    /// </summary>
    private static void ChooseMission(int mission) => HomeDataCenter.CurMission = MissionDictionary.GetParam(mission);

    /// <summary>
    /// Needs at least one item in the list, or the index throws; it is used with the maxed-out
    /// player.
    /// </summary>
    private static void ChooseFirstItem(FightPrepareUI window) => window.Get<ItemScrollViewUI>("UseScrollView").allItems[0].SwitchToggle();
}
