/*
 * Tests how the home screen opens its screens: which missions unlock them, how tabs and links lead
 * to them, and where the player lands after a battle. The constructor starts a game with its
 * content, waits for home and then records all play events in a list. Most tests read their result
 * from that list, since a screen that opens reports A_SwitchPage with its number plus one. The
 * list keeps growing, so it has to be cleared before each step whose events are to be judged.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class HomeControlTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly List<(PlayEvent Kind, int Value)> playEvents = [];

    public HomeControlTests()
    {
        GameStart.Begin();
        game.RunUntilHome();
        // The listener is added after home has opened, so events from the start of the game aren't
        // in the list.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => playEvents.Add(((PlayEvent)args![0]!, (int)args[1]!)));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScreenOpensOnceItsMissionIsWon()
    {
        Assert.False(TryOpenScreen(UIEnum.InfinityMode));
        // 99 is no known screen. The request must be refused like that for a locked screen,
        // without an error in the log.
        Assert.False(TryOpenScreen((UIEnum)99));
        WinMission(HomeControl.GetUIUnlock(UIEnum.InfinityMode));
        Assert.True(TryOpenScreen(UIEnum.InfinityMode));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Missions 2003 and 1104 each open the wheel alone. Mission 1001 opens nothing, and the
    /// message then names 2-3, which is mission 2003.
    /// </summary>
    [Theory]
    [InlineData(2003, true, "")]
    [InlineData(1104, true, "")]
    [InlineData(1001, false, "Win mission 2-3 first")]
    public void AScreenWithTwoUnlockMissionsOpensWithEitherMission(int won, bool isOpen, string told)
    {
        WinMission(won);
        Assert.Equal(isOpen, TryOpenScreen(UIEnum.LuckyDrawUI));
        game.RunFrames(5);
        // Without a message window the list is empty and joins to an empty text, which is what the
        // first two rows expect.
        var lines = WindowActions.FindWindow<MessageUI>()?.gameObject.GetComponentsInChildren<Text>().Select(static text => text.Content) ?? [];
        Assert.Equal(told, string.Concat(lines.Where(static line => line.StartsWith("Win ", StringComparison.Ordinal))));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Plays 14 days with a fixed number of missions a day. With three a day, at least 11 of the 14
    /// days must bring a new screen.
    /// </summary>
    [Theory]
    [InlineData(3, 11)]
    [InlineData(4, 10)]
    [InlineData(5, 9)]
    public void NewScreensAreSpreadOverTheFirstTwoWeeks(int missionsOfDay, int leastDays)
    {
        var opened = new List<int>();
        while (opened.Count < 14)
        {
            // The names are copied before the day's wins, so the difference afterwards is only
            // what this day has opened.
            var known = UnlockedScreens.FindNames().ToHashSet();
            for (var i = 0; i < missionsOfDay; i++)
                WinMission(PlayDataManager.Instance.GetNextMissionID());
            opened.Add(UnlockedScreens.FindNames().Except(known).Count());
        }

        // The first two days may open any number of screens, but no later day more than five. On
        // failure the counts of all days are shown.
        Assert.True(opened.Count(static count => count > 0) >= leastDays && opened[2..].Max() <= 5, string.Join(" ", opened));
    }

    /// <summary>
    /// Mission 2009 comes right before 2010 and must not be enough.
    /// </summary>
    [Theory]
    [InlineData(2010, true)]
    [InlineData(1109, true)]
    [InlineData(2009, false)]
    public void EitherOfTwoMissionsUnlocksTheAutopilot(int won, bool isThere)
    {
        WinMission(won);
        Assert.Equal(isThere, PlayDataManager.Instance.IsAutopilotUnlocked());
    }

    [Fact]
    public void HomeReopensThePreviousScreenAfterABattle()
    {
        // The screen has to be unlocked, or home couldn't return to it after the battle.
        WinMission(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        playEvents.Clear();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode, UIEnum.WingmanCustomUI);
        ReturnFromBattle();
        Assert.Contains((PlayEvent.P_M_P_, 1), playEvents);
        Assert.Contains((PlayEvent.A_SwitchPage, (int)UIEnum.WingmanCustomUI + 1), playEvents);

        // The new day was reported before, so it must not be reported again.
        Assert.DoesNotContain(playEvents, static one => one.Kind == PlayEvent.A_EnterGame);
        // Without this, events of the first battle could satisfy the checks for the second.
        playEvents.Clear();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode, UIEnum.WingmanCustomUI);
        // This screen is still locked, so home opens the missions instead.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, UIEnum.PvpMainUI);
        ReturnFromBattle();
        Assert.Contains((PlayEvent.A_SwitchPage, (int)UIEnum.SelectMissionUI + 1), playEvents);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void HomeWindowsCloseBeforeABattle()
    {
        // The windows below aren't on the stack of windows, and two of them are still loading.
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Show<WinUI>(new List<UserTempPackage>(), 1001, true);
        game.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        windows.Show<CommonTipUI>("How a match is won");
        windows.Show<ItemDetalUI>(1001);
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        // The windows are checked only once the battle has started, which gives those still
        // loading the time to arrive late and be caught.
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Empty(WindowFinder.ClosableWindows);
        // The battle can still open its own result window, which leads home.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass);
        game.Press<WinUI>("btnlingqu");
        game.RunUntilHome();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void EachTabLeadsToAllOthersAndBack()
    {
        Array.ForEach([UIEnum.ChallengeUI, UIEnum.EquipmentUI, UIEnum.ShopUI], static screen => WinMission(HomeControl.GetUIUnlock(screen)));
        (string Button, Func<BaseUI?> Page)[] tabs =
        [
            ("HomeMenuChallenge", WindowActions.FindWindow<ChallengeUI>), ("HomeMenuShip", WindowActions.FindWindow<ShipCustomUI>),
            ("HomeMenuWeapon", WindowActions.FindWindow<EquipmentUI>), ("HomeMenuShop", WindowActions.FindWindow<ShopUI>),
        ];
        foreach (var one in tabs)
        {
            // Four tabs give twelve ordered pairs. Each is walked there and back, so a page that
            // opens only the first time is found.
            foreach (var other in tabs.Where(tab => tab != one))
            {
                foreach (var tab in ((string Button, Func<BaseUI?> Page)[])[one, other, one])
                {
                    game.Press<HomeMenuUI>(tab.Button);
                    // It isn't enough that the page exists, because it may still lie behind
                    // another one. It must be on top.
                    game.RunUntil(() => tab.Page() is { } page && UIOrderManager.Instance.isTop(page.ToString()!));
                }
            }
        }

        Assert.Empty(game.Errors);
    }

    [Fact]
    public void LinksOfTasksAndItemsOpenAScreenOrLogAnError()
    {
        MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);
        // Gathers the link numbers of all tables that can send a player somewhere, so a new row
        // with a dead link fails here.
        int[] ways =
        [
            .. DailyQuestDictionary.GetParamList().Select(static row => row.JumpId), .. AchievementDictionary.GetParamList().Select(static row => row.JumpId),
            .. GameHistoryDictionary.GetParamList().Select(static row => row.JumpId),
            .. SevenSignMissionDictionary.GetParamList().Select(static row => row.JumpId),
            .. STRItemDictionary.GetParamList().SelectMany(static row => row.GetWays),
        ];
        // Many rows share a link, so each is tried once. A number without a row in the link table
        // fails too.
        Assert.All(ways.Distinct(), way => Assert.True(TryOpenScreen(JumpUICheckDictionary.GetParam(way)!.EnumCount)));
        Assert.Empty(game.Errors);
        // SweepTipUI only names something that a mission opens; there is no screen behind it.
        TryOpenScreen(UIEnum.SweepTipUI);
        Assert.StartsWith("There is no home screen", Assert.Single(game.Errors));
    }

    private static void WinMission(int mission) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);

    /// <summary>
    /// Asks home to switch and looks at once for the matching event, with no frame in between. A
    /// screen that is locked or unknown leaves no such event, so the result is false.
    /// </summary>
    private bool TryOpenScreen(UIEnum screen)
    {
        playEvents.Clear();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen);
        return playEvents.Contains((PlayEvent.A_SwitchPage, (int)screen + 1));
    }

    /// <summary>
    /// Must follow EnterBattle. It waits for the battle to start before it ends it, because the
    /// settle message is meant for a running battle, and returns when home is open again.
    /// </summary>
    private void ReturnFromBattle()
    {
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        game.RunUntilHome();
    }
}
