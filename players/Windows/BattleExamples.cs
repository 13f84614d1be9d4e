/*
 * Lists the windows around a battle, from the display during play to pause, defeat and victory,
 * each in a state worth looking at. An entry of All names a window class, a sample player and the
 * window's arguments; its given step prepares the global battle data, and its then step receives
 * the window itself and works on it. Nearly all preparations start with PrepareBattle and then
 * overwrite single values in StageDataManager or StageConstData, which the helpers share. These
 * values are static, so a helper has to set what its example depends on instead of counting on
 * what an earlier one left.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class BattleExamples : WindowExamples
{
    /// <summary>
    /// Both the argument of the boss example's WinUI and the stage that PrepareBossBattle sets up,
    /// so window and battle data agree on the stage.
    /// </summary>
    private const int FirstBossStageId = 100001;

    /// <summary>
    /// The list is built anew on each read. Reward lists among the arguments are created at that
    /// moment, whereas the given and then steps are only passed on as delegates to run later.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<BattlePlayerStateUI>(Midway, given: PrepareBattle, then: ShowIgnoredDrag),
        For<BattlePlayerStateUI>(Beginner, given: PrepareBattle, then: ShowLockedAutopilot),
        For<BattleWarningUI>(Midway, given: PrepareBattle, then: static _ => SendMessage(MyGlobalEventType.OnModel_NewWave, 2, 8, 0)),
        For<BattleWarningUI>(Midway, given: PrepareBattle, then: static _ => SendMessage(MyGlobalEventType.OnModel_NewWave, 7, 8, 1)),
        For<BattleWarningUI>(Midway, given: PrepareBattle, then: static _ => SendMessage(MyGlobalEventType.ShowKillEffect, 3)),
        For<BattleWarningUI>(Midway, given: PrepareBattle, then: static _ => SendMessage(MyGlobalEventType.ZLMeetOrHasPilot, true, true)),
        For<BossHPUI>(Midway, given: PrepareBattle, then: AddBoss),
        For<BuffShowUI>(Midway, given: PrepareBattle),
        For<BattleBuffUI>(Midway, given: static () => OfferBuffs(isPeddler: true, 11, 15, 16)),
        For<BattleBuffUI>(MaxedOut, given: static () => OfferBuffs(isPeddler: false, 7, 2)),
        For<BattleBuffUI>(Midway, given: OfferPaidBuffs),
        For<BattleBuffMenuUI>(Beginner),
        For<BattleBuffMenuUI>(Midway, given: TakeBuffs),
        For<PauseUI>(Beginner),
        For<DeadUI>(Beginner, [6f], PrepareBattle),
        For<DeadUI>(Midway, [6f], PrepareBattle),
        For<DeadUI>(Midway, [6f], RunOutOfTime),
        For<WinUI>(Midway, [CreateWinRewards(), 1001], WinBattle, frames: 120),
        For<WinUI>(Midway, [CreateRewards(5), 1001], WinBattle, StopWheel, frames: 180),
        For<WinUI>(MaxedOut, [CreateRewards(12), 1001], WinBattle, frames: 200),
        For<WinUI>(Midway, [CreateWinRewards(), 1001], static () => WinFirstTime(rank: 2840), frames: 230),
        For<WinUI>(MaxedOut, [CreateWinRewards(), 1001], static () => WinFirstTime(rank: 3), frames: 360),
        For<WinUI>(Midway, [CreateRewards(3), FirstBossStageId], PrepareBossBattle, frames: 120),
        For<DefeatUI>(Midway, [CreateLossRewards()], PrepareBattle),
        For<DefeatUI>(MaxedOut, [CreateRewards(12)], PrepareBattle),
        For<DefeatUI>(Beginner, [CreateRewards(0)], PrepareBattle),
        For<DefeatUI>(Midway, [CreateRewards(0)], PrepareHordeBattle),
    ];

    /// <summary>
    /// Sets up stage 1002 with the ship the player currently uses and two empty lists. Other
    /// helpers call it first, so that their own values are the last ones written. ChallengeExamples
    /// uses it too.
    /// </summary>
    internal static void PrepareBattle()
        => StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(1002), StageDataManager.GetCurrentUseShip(), [], []);

    internal static void RunOutOfTime()
    {
        PrepareBattle();
        // The battle was set up as LevelMode with stage 1002; only its rules are exchanged here,
        // so this must come after PrepareBattle.
        StageConstData.Rules = BattleModes.GetRules(BattleMode.RS_Maze);
        StageConstData.ShowDead = true;
        StageConstData.DeadTime = 0;
    }

    /// <summary>
    /// Takes the first enemy row marked as a boss and pairs it with blank ship data. First throws
    /// if the table has no such row.
    /// </summary>
    private static void AddBoss(BossHPUI window)
        => window.AddEnemy(new RunTimeShipData(), EnemyConfigDictionary.GetParamList().First(static row => row.IsBoss == 1));

    /// <summary>
    /// Works like RunOutOfTime: an ordinary battle is prepared, then its rules are swapped for
    /// those of Horde and the kill count is filled in.
    /// </summary>
    private static void PrepareHordeBattle()
    {
        PrepareBattle();
        StageConstData.Rules = BattleModes.GetRules(BattleMode.Horde);
        StageConstData.KillEnemyCount = 1234;
    }

    private static void WinBattle()
    {
        PrepareBattle();
        // Written after PrepareBattle, so that the result belongs to the battle just set up.
        // WinFirstTime builds on this state.
        StageDataManager.BattleResult = 1;
        StageConstData.BeAttackTime = 2;
    }

    private static void PrepareBossBattle()
        => StageDataManager.InitBattleData(BattleMode.BossChallenge, StageDictionary.GetParam(FirstBossStageId), StageDataManager.GetCurrentUseShip(), [], []);

    // Wins a mission for the first time. After such a win, the leaderboard takes the place of the stars.
    private static void WinFirstTime(int rank)
    {
        // Comes first because it sets up the whole battle again; the first-win flag and the rank
        // are then added on top.
        WinBattle();
        StageDataManager.IsNotPass = true;
        RankingControl.I.SetRankTo(rank);
        // Whatever this returns is dropped, so the call matters only for its effects. It follows
        // SetRankTo to run with the new rank in place.
        RankingControl.I.GetNextRankNum();
    }

    // If the player has already taken a buff in this battle, a peddler brings the next offer. Only the very first offer can't be skipped.
    private static void OfferBuffs(bool isPeddler, params int[] offered)
    {
        PrepareBattle();
        // The buffs 3 and 10 count as taken already. Neither is among the ids that the peddler
        // examples offer.
        if (isPeddler)
            StageDataManager.BattleBuffSelected.AddRange([3, 10]);
        // Written in both cases, so a 1 from an earlier peddler example can't linger when the very
        // first offer is to be shown.
        PlayDataControl.I.SetData(BattleBuffUI.HasBeenShownKey, isPeddler ? 1 : 0);
        BattleBuffControl.I.SetBFData(new BaseAction { name = "BA_AddBattleBuff", values = [isPeddler ? "1" : "0", "1", "3"] });
        // Replaces whatever ids are selected after SetBFData, so the window gets a fixed offer:
        // OfferBuffs(isPeddler: false, 7, 2) leaves exactly 7 and 2, in this order.
        BattleBuffControl.I.SelectIds.Clear();
        BattleBuffControl.I.SelectIds.AddRange(offered);
    }

    private static void OfferPaidBuffs()
    {
        // Sets the daily counter of free uses to zero before the offer is prepared, which is the
        // difference from the other peddler example.
        DailyDataControl.I.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, 0);
        OfferBuffs(isPeddler: true, 1, 8, 4);
    }

    /// <summary>
    /// Gives the menu six taken buffs to list, while the beginner's example of the same window has
    /// no preparation.
    /// </summary>
    private static void TakeBuffs()
    {
        PrepareBattle();
        StageDataManager.BattleBuffSelected.AddRange([1, 2, 3, 4, 5, 6]);
    }

    // The rewards of a won mission: things to upgrade with, and pieces of equipment.
    private static List<UserTempPackage> CreateWinRewards()
    {
        // Selects by name, so a name that is missing from the table just shortens the list without
        // an error.
        var items = STRItemDictionary.GetParamList().Where(static item
            => item.Name is "Equip_dockhand_gun" or "Equip_lantern_charm" or "Equip_catfoot_plate" or "Item_lamplighterPlans");
        // The first two rows of the item table come with 120 and 240 pieces, followed by one piece
        // of each named item.
        return [.. CreateRewards(2), .. items.Select(static item => new UserTempPackage(item.id, 1))];
    }

    // The rewards of a lost mission: gold, Beacon Alloy, Flight Notes and Spare Parts.
    private static List<UserTempPackage> CreateLossRewards() => [new(1001, 480), new(2001, 2), new(3001, 3), new(2003, 2)];

    /// <summary>
    /// Returns to the caller at the first await, and the press follows two seconds later. The
    /// example's 180 frames have to outlast this wait: at 60 frames per second they take three
    /// seconds. As the method is async void, no caller can await it or catch its exceptions.
    /// </summary>
    private static async void StopWheel(WinUI window)
    {
        await Wait.RealSeconds(2);
        window.Get<BtnVideo>("btnDouble").OnSubmit();
    }

    /// <summary>
    /// Fills in the values first and sends the messages afterwards, so that whoever handles them
    /// reads the new values. It is called from then steps, when the window already exists to react.
    /// </summary>
    private static void ShowBattleState()
    {
        StageConstData.Life = 1;
        StageConstData.BigSkill = 2;
        StageConstData.ShieldSkill = 1;
        StageConstData.BattleScore = 3120;
        StageConstData.OpenAutoBattle = true;
        SendMessage(MyGlobalEventType.OnModel_NewWave, 2, 8, 0);
        SendMessage(MyGlobalEventType.ShipInitOver);
    }

    // Shows the text that appears when the player drags the ship while the autopilot flies.
    private static void ShowIgnoredDrag(BattlePlayerStateUI window)
    {
        // Comes before the text is set, so that the text is the last thing written to the window.
        ShowBattleState();
        window.Get<Text>("Txt_APTip").Content = LangText.GetText("flyYourself");
    }

    // Shows the text that appears a frame after a press on the locked autopilot.
    private static void ShowLockedAutopilot(BattlePlayerStateUI window)
    {
        ShowBattleState();
        window.Get("AutoBattleHint").SetActive(true);
    }

    /// <summary>
    /// Without further arguments, as for ShipInitOver, the array passed on is empty and not null.
    /// </summary>
    private static void SendMessage(string what, params object?[] about) => MsgDispatcher.SendMessage(what, about);

    /// <summary>
    /// Takes the first rows of the item table with amounts that rise by 120: a count of 3 gives
    /// 120, 240 and 360. A count of 0 gives an empty list, which the defeat examples use to show a
    /// battle without rewards.
    /// </summary>
    private static List<UserTempPackage> CreateRewards(int count)
        => [.. STRItemDictionary.GetParamList().Take(count).Select(static (item, place) => new UserTempPackage(item.id, (place + 1) * 120))];
}
