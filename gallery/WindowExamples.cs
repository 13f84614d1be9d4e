/*
 * Keeps a table of ways to open windows, and Of hands out the lines for one window type. For turns
 * each line into a WindowExample, whose Open runs Given and then opens the window; running Then is
 * left to the caller. The private helpers put the game's shared managers into the state that a
 * window is to show, and nothing here undoes that, so one example's state can still be there for
 * the next.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Gallery;

/// <summary>What windows need to show something: the gallery and the test of all windows open them so. Whoever adds a window with arguments adds a line.</summary>
internal static class WindowExamples
{
    // A window may have several lines; one without any is opened without arguments.
    private static readonly WindowExample[] Listed =
    [
        For<MessageUI>(then: static window => window.ShowMoveMessage1("+250 ★", 0, 3)),
        For<MessageUI>(then: static window => window.ShowWaitingPage(true, 10, null)),
        // Its look comes late.
        For<NetLoadingUI>(then: static window => window.gameObject.GetComponent<ClipPlayer>()!.States[0].Time = 1),
        For<MissionListUI>(given: PassChapter),
        For<MessageUI>(then: static window => window.ShowMoveMessage2(1200, 1256)),
        For<MessageUI>(then: static window => window.ShowStarPower()),
        For<MessageUI>(then: static window => window.ShowTaozhuang()),
        For<UniversalTipUI>(["ExitTip", "quxiao", null, "Confirm", false, null]),
        For<UniversalTipUI>(["ExitTip", "Confirm", null]),
        For<BattlePlayerStateUI>(given: ReadyBattle, then: static _ => ShowBattle()),
        For<BattleWarningUI>(then: static _ => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 2, 8, 0)),
        For<BattleWarningUI>(then: static _ => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 7, 8, 1)),
        For<BattleWarningUI>(then: static _ => MsgDispatcher.SendMessage(MyGlobalEventType.ShowKillEffect, 3)),
        For<BattleWarningUI>(given: ReadyBattle, then: static _ => MsgDispatcher.SendMessage(MyGlobalEventType.ZLMeetOrHasPilot, true, true)),
        For<BossHPUI>(then: static window => window.AddEnemy(new RunTimeShipData(), EnemyConfigDictionary.GetParamList().First(static row => row.IsBoss == 1))),
        For<BattleBuffUI>(given: OfferBuffs),
        For<BattleBuffMenuUI>(given: TakeBuffs),
        For<DeadUI>([6f]),
        For<WinUI>([Rewards(4), 1001], given: ReadyBattle),
        For<DefeatUI>([Rewards(12)]),
        For<DefeatUI>([Rewards(0)]),
    ];

    /// <summary>
    /// Compares the exact type, so a derived window does not get its base's lines. MessageUI yields
    /// five examples, DeadUI one, and an unlisted window a single one with empty arguments.
    /// </summary>
    public static IEnumerable<WindowExample> Of(Type window)
        => Listed.Where(example => example.Window == window).DefaultIfEmpty(new WindowExample(window, []));

    /// <summary>
    /// The parity of the id varies the stars: 1001 gets 1 for all three entries, 1002 gets 1, 0, 0.
    /// </summary>
    private static void PassChapter()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id < 1011))
        {
            PlayDataManager.Instance.SetMissionPass(mission);
            PlayDataManager.Instance.SetMissionStarInfo(mission, [(0, 1), (1, mission.id % 2), (2, mission.id % 2)]);
        }
    }

    /// <summary>
    /// Needs rows for mission 1001 and stage 1002 and at least one pilot. The other battle helpers
    /// call it first, so that they change a battle that is already set up.
    /// </summary>
    private static void ReadyBattle()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        SetDataManager.Instance.SetData(GlobalConst.SetPilot1, PilotShowConfigDictionary.GetParamList()[0].id);
        StageDataManager.InitBattleData((int)ReportGameMode.LevelMode, StageDictionary.GetParam(1002), StageDataManager.GetCurrentUseShip(), [], []);
    }

    private static void OfferBuffs()
    {
        ReadyBattle();
        BattleBuffControl.I.SetBFData(new BaseAction { name = "BA_AddBattleBuff", values = ["0", "1", "3"] });
        // Drops whatever ids are there by now, so that the choice is 1, 5 and 8 each time.
        BattleBuffControl.I.SelectIds.Clear();
        BattleBuffControl.I.SelectIds.AddRange([1, 5, 8]);
    }

    private static void TakeBuffs()
    {
        ReadyBattle();
        StageDataManager.BattleBuffSelected.AddRange([1, 2, 3, 4, 5, 6]);
    }

    /// <summary>
    /// Runs after the window has opened, so that the window can receive the messages. The values
    /// are set before sending, so a receiver that reads them finds them in place.
    /// </summary>
    private static void ShowBattle()
    {
        (StageConstData.Life, StageConstData.BigSkill, StageConstData.ShieldSkill, StageConstData.BattleScore) = (1, 2, 1, 3120);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 2, 8, 0);
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipInitOver);
    }

    /// <summary>
    /// Called while Listed is being built, unlike the given and then actions, so the item table
    /// must be readable when this class is first used. Rewards(4) takes the first four items with
    /// amounts 120, 240, 360 and 480; Rewards(0) gives an empty list.
    /// </summary>
    private static List<UserTempPackage> Rewards(int count)
        => [.. STRItemDictionary.GetParamList().Take(count).Select(static (item, place) => new UserTempPackage(item.id, (place + 1) * 120))];

    /// <summary>
    /// A missing action stays null instead of becoming a wrapper around null, which would throw
    /// when called. The cast holds because the window is opened by the same type T.
    /// </summary>
    private static WindowExample For<T>(object?[]? arguments = null, Action? given = null, Action<T>? then = null) where T : BaseUI
        => new(typeof(T), arguments ?? [], given, then is null ? null : window => then((T)window));
}
