/*
 * Supplies sample screens for the time before a battle: preparation in several battle modes, the
 * choice of a ship and the auto battle tip. The mode is a window argument, but the mission is not:
 * Choose puts it into shared state, so it has to run before the window opens.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PrepareExamples : WindowExamples
{
    private const int SecondMissionId = 1002;
    private const int Boss = 1105;
    /// <summary>
    /// A ship id, unlike the row ids of single star levels such as 50102.
    /// </summary>
    private const int Kestrel = 50002;
    private const int HardestTidesDifficulty = 6;

    protected override IEnumerable<WindowExample> All =>
    [
        For<FightPrepareUI>(New, [BattleMode.LevelMode], static () => Choose(SecondMissionId), frames: 60),
        For<FightPrepareUI>(Midway, [BattleMode.LevelMode], static () => Choose(Boss), frames: 60),
        For<FightPrepareUI>(Owner, [BattleMode.LevelMode], static () => Choose(Boss), ChooseFirstItem, frames: 60),
        For<FightPrepareUI>(Owner, [BattleMode.Interminable, 200005], then: static window => window.Get<Button>("TipBtn").OnSubmit(), frames: 60),
        For<FightPrepareUI>(Midway, [BattleMode.InfinityMode], frames: 60),
        For<FightPrepareUI>(Owner, [BattleMode.InfinityMode], static () => ChallengeControl.I.SetInfinityLastDif(HardestTidesDifficulty), frames: 60),
        For<SwitchShipUI>(New),
        For<SwitchShipUI>(Owner, [false, new[] { Kestrel }]),
        For<SwitchShipUI>(Owner, [true]),
        For<AutoBattleTipUI>(Midway),
        For<AutoBattleTipUI>(Owner, given: static () => PlayDataControl.I.SetData("AutoBattlePack", 1)),
    ];

    /// <summary>
    /// Overwrites one static value that stays set until the next assignment.
    /// </summary>
    private static void Choose(int mission) => HomeDataCenter.CurMission = MissionDictionary.GetParam(mission);

    /// <summary>
    /// Flips the toggle instead of setting it, so the item ends up chosen only if it was not chosen
    /// before. The list needs at least one item.
    /// </summary>
    private static void ChooseFirstItem(FightPrepareUI window) => window.Get<ItemScrollViewUI>("UseScrollView").allItems[0].SwitchToggle();
}
