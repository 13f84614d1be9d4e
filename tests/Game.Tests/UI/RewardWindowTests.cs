/*
 * Tests the window that presents rewards, both at full size and as a small strip. Its contents
 * come from the waiting list in TempDataManager, which the tests fill either through OpenWindow,
 * for a window with chosen options, or through GiveRewards, where the game picks the form. Closing
 * the window moves the waiting rewards to the player's items. The checks therefore compare the
 * items held before and after, and the waiting list in between, also when a video doubles the
 * rewards or the program ends early.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class RewardWindowTests : IDisposable
{
    private const int AlloyItemId = 2001;
    private const int ThistleItemId = 60003;
    private const int StarVideoId = 2010;
    private const int RestVideoId = 1019;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Counts gold already given and not what still waits.
    /// </summary>
    private static int OwnedGold => UserItemControl.I.GetItemNum(Gold);

    private static List<UserTempPackage> WaitingRewards => TempDataManager.Instance.GetMyTempPackages();

    /// <summary>
    /// The package with a count of 0 gets no cell, so ten packages make nine cells. These fill
    /// three rows of 205 with 24 more in height, and the list has moved on by one row.
    /// </summary>
    [Fact]
    public void TheRewardListScrollsAlongAndIsGivenOnce()
    {
        var held = OwnedGold;
        UserTempPackage[] nine = [.. Enumerable.Range(1, 9).Select(static count => new UserTempPackage(Gold, count))];
        var window = OpenWindow([new UserTempPackage(AlloyItemId, 0), .. nine]);
        var content = window.Get<ScrollView>("RewardScroll").Content!;
        var first = content.AnchoredPosition.Y;
        player.Game.Press<UniversalRewardUI>("Btn_Obtain");
        Assert.Equal((9, new Vector2(880, (3 * 205) + 24), 205), (content.ChildCount, content.Rect.Size, content.AnchoredPosition.Y - first));
        window.CloseSelf();
        // The sum of 1 to 9 is 45. Both the button and CloseSelf could hand out the rewards, so
        // this shows that they are given once.
        Assert.Equal(held + 45, OwnedGold);
        Assert.Empty(WaitingRewards);
    }

    [Fact]
    public void AVideoDoublesTheRewardsOnceAndReportsThemAsDoubled()
    {
        var (held, way, doubled) = (OwnedGold, new ItemWayInfo(ItemWay.产出_通关三星_单倍, ""), 0);
        var window = OpenWindow([new UserTempPackage(Gold, 100)], way, true, StarVideoId);
        window.SetVBtnCallback(() => doubled++);
        player.Game.Press<UniversalRewardUI>("Btn_Double");
        player.Game.RunUntil(() => window.Get("Btn_Obtain").ActiveSelf);
        Assert.False(window.Get("Btn_Double").ActiveSelf);
        // The button is hidden now and can't be pressed, so its handler is called directly; a
        // second call must not double the rewards again.
        window.Get<BtnVideo>("Btn_Double").OnSubmit();
        // Drops the earlier calls, so that the report found below was made when the window closed.
        player.Game.Platform.Calls.Clear();
        // However the window closes, the player gets the rewards.
        UIOrderManager.Instance.CloseAll();
        // The 100 gold became 200 and the callback ran once. The way passed in keeps its single
        // value, although the report names the doubled one.
        Assert.Equal((held + 200, 1, ItemWay.产出_通关三星_单倍), (OwnedGold, doubled, way.ItemWay));
        Assert.Contains(player.Game.Platform.Calls, static call => call.Contains($"\"item_type1\":{(int)ItemWay.产出_通关三星_双倍}"));
    }

    [Fact]
    public void DoubledRewardsSurviveTheEndOfTheProgram()
    {
        var held = OwnedGold;
        OpenWindow([new UserTempPackage(Gold, 100)], ItemWayInfo.Default, true, StarVideoId);
        player.Game.Press<UniversalRewardUI>("Btn_Double");
        player.RestartAndRunUntil(static () => WindowActions.FindWindow<UserStateUI>() is not null);
        // After the restart the gold may be owned or still waiting, so both are added up.
        Assert.Equal(held + 200, OwnedGold + WaitingRewards.Sum(static reward => reward.mItemNum));
    }

    [Fact]
    public void ANewShipIsPresentedAndADuplicateBecomesPlans()
    {
        TempDataManager.Instance.AddTempPackages([new UserItemData(ThistleItemId, 1), new UserItemData(Gold, 1)], keepPending: false);
        var window = OpenWindow([.. WaitingRewards]);
        player.Game.RunUntil(static () => WindowActions.FindWindow<GetShipUI>() is not null);
        player.Game.RunFrames(60);
        // While the ship is being presented, the rewards can't be taken yet, even after 60 frames.
        Assert.False(window.Get("Btn_Obtain").ActiveSelf);
        player.Game.Press<GetShipUI>("btnBGClose");
        player.Game.Press<UniversalRewardUI>("Btn_Obtain");
        Assert.True(PlayerShipControl.I.CheckOwnShip(50003));

        // The ship is owned now, so the same item turns into ten of item 5003. They take its place
        // in the list, second after the gold, and the window shows their name.
        TempDataManager.Instance.AddTempPackages([new UserItemData(Gold, 1), new UserItemData(ThistleItemId, 1)], keepPending: false);
        window = OpenWindow([.. WaitingRewards]);
        player.Game.RunUntil(() => window.Get("Btn_Obtain").ActiveSelf);
        Assert.Equal(
            (5003, 10, LangText.GetText(STRItemDictionary.GetParam(5003)!.Name)),
            (WaitingRewards[1].mItemID, WaitingRewards[1].mItemNum, window.Get<Text>("SubjectName").Content));
    }

    /// <summary>
    /// The diamonds come first in the list, yet the window begins with a crew member. Doubling
    /// turns 50 diamonds into 100, but a second wingman or pilot is of no use, so each stays single
    /// and pieces or badges are added at the end.
    /// </summary>
    [Fact]
    public void NewCrewIsShownFirstAndDoublesIntoPiecesAndBadges()
    {
        var (wingman, pilot) = (FindFirstItem(STRItemType.WingMan), FindFirstItem(STRItemType.PilotPlayer));
        TempDataManager.Instance.AddTempPackages(
            [new UserItemData(Diamonds, 50), new UserItemData(wingman.id, 1), new UserItemData(pilot.id, 1)],
            keepPending: false);
        var window = OpenWindow([.. WaitingRewards], ItemWayInfo.Default, true, StarVideoId);
        Assert.Contains(window.Get<Text>("SubjectName").Content, new[] { wingman, pilot }.Select(static row => LangText.GetText(row.Name)));
        // Both new crew members have a window of their own, which has to be closed before the
        // rewards can be doubled.
        player.Game.Press<GetShipUI>("btnBGClose");
        player.Game.Press<PilotShowUI>("Btn_Close");
        player.Game.Press<UniversalRewardUI>("Btn_Double");
        // The wingman and the pilot are not presented a second time; otherwise the player would have to close their windows again.
        player.Game.RunUntil(() => window.Get("Btn_Obtain").ActiveSelf);
        // The wingman's row gives the item id and the count of the pieces as a pair, and
        // PieceChange does the same for the badges.
        var pieces = WingmanDictionary.GetParam(WaitingRewards[1].mWingmanID)!.ExtraId;
        var badges = PilotStarConfigDictionary.GetParam(WaitingRewards[2].mWingmanID + 100)!.PieceChange;
        Assert.Equal(
            [(Diamonds, 100), (wingman.id, 1), (pilot.id, 1), (pieces[0], pieces[1]), (badges[0], badges[1])],
            WaitingRewards.Select(static reward => (reward.mItemID, reward.mItemNum)));

        static STRItem FindFirstItem(STRItemType type) => STRItemDictionary.GetParamList().First(row => row.Type == type);
    }

    /// <summary>
    /// Rewards that arrive while the strip is open join it, and equal items are added up: 100 and
    /// 20 gold are shown as x120.
    /// </summary>
    [Fact]
    public void SmallRewardsShareAStripThatClosesOnTheNextTap()
    {
        var held = OwnedGold;
        var strip = GiveRewards(new UserItemData(Gold, 100));
        Assert.Same(strip, GiveRewards(new UserItemData(Gold, 20), new UserItemData(AlloyItemId, 3)));
        Assert.Equal(
            ["x120", "x3"],
            strip.gameObject.GetComponentsInChildren<Text>().Select(static text => text.Content).Where(static words => words.StartsWith('x')));
        player.Game.RunFrames(30);
        // A press on another button closes the strip, gives its rewards and still opens the
        // settings.
        player.Game.Press<UserStateUI>("btn_set");
        Assert.Equal((held + 120, 3, null), (OwnedGold, UserItemControl.I.GetItemNum(AlloyItemId), WindowActions.FindWindow<UniversalRewardUI>()));
        player.Game.Press<SetUI>("btn_close");

        strip = GiveRewards(new UserItemData(Gold, 1));
        // With no tap, the strip has to close by itself after about 1.5 seconds. The time runs
        // from the moment the strip could be found.
        var begin = Time.UnscaledSeconds;
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        Assert.InRange(Time.UnscaledSeconds - begin, 1.4f, 1.6f);
        Assert.Equal(held + 121, OwnedGold);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The line names where the rewards came from and, below that, that they had been left untaken.
    /// It holds for these rewards alone, so it must be empty as soon as another reward joins the
    /// strip.
    /// </summary>
    [Fact]
    public void TheSourceLineIsClearedWhenOtherRewardsAreAdded()
    {
        GameHistoryControl.I.ObtainRewards([1]);
        TempDataManager.Instance.ShowAndGive([new UserItemData(Gold, 20)], ItemWayInfo.Default.ForAutoClaimedReward);
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        var line = WindowActions.FindWindow<UniversalRewardUI>()!.Get<Text>("Txt_Tips");
        Assert.Equal("One more page of your story: Win 3 missions\nWhat you had not taken yet", line.Content);
        GiveRewards(new UserItemData(Gold, 1));
        Assert.Equal("", line.Content);
    }

    /// <summary>
    /// Equipment can't be shown in the strip, so the 100 gold waiting there has to move on to the
    /// full window. All 120 gold and the one piece of equipment must arrive.
    /// </summary>
    [Fact]
    public void EquipmentOpensAFullWindowInsteadOfTheStrip()
    {
        var (held, pieces) = (OwnedGold, EquipmentControl.I.GetAllEquipment().Count);
        var strip = GiveRewards(new UserItemData(Gold, 100));
        var window = GiveRewards(
            new UserItemData(Gold, 20),
            new UserItemData(STRItemDictionary.GetParamList().First(static row => row.Type == STRItemType.ChangeToEquipment).id, 1));
        // Either the strip has been closed or the window found is another one; both are accepted.
        Assert.Equal((true, false), (strip.m_isDispose || strip != window, window.IsSmall));
        player.Game.TakeRewards();
        Assert.Equal((held + 120, pieces + 1), (OwnedGold, EquipmentControl.I.GetAllEquipment().Count));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The number of frames sets how far the strip has come when the program is killed, from not at
    /// all to 100 frames. The expected total is the same in all four cases.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    [InlineData(80)]
    [InlineData(100)]
    public void StripRewardsAreGivenOnceEvenIfTheProgramEnds(int frames)
    {
        var level = AchievementDictionary.GetParamList()[0];
        PlayDataControl.I.SetData(level.key, level.progress);
        // Saves with the goal reached but its reward not taken, so a killed program can come back
        // to this state.
        CloudSaveManager.Instance.SaveToCloud();
        var held = UserItemControl.I.GetItemNum(level.reward[0]);
        TasksControl.I.ObtainAchievement(level);
        player.Game.RunFrames(frames);
        player.CloseAndRestart(isKilled: true);
        // If the program was killed before a save contained the reward, no save says that it was taken either, so the player can still take it now.
        TasksControl.I.ObtainAllAchievements();
        // Hands over what was still waiting in the save, so that it is in the count below.
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(held + (2 * level.reward[1]), UserItemControl.I.GetItemNum(level.reward[0]));
    }

    /// <summary>
    /// The content is exactly as wide as the view, so six rewards can be seen without scrolling
    /// sideways.
    /// </summary>
    [Fact]
    public void SixRewardsOfABattleFitOnTheScreen()
    {
        List<UserTempPackage> six = [.. Enumerable.Range(1, 6).Select(static count => new UserTempPackage(Gold, count))];
        var window = FerroxEntry.GetModule<UIModule>().Show<WinUI>(six, 1001)!;
        player.Game.RunUntil(() => window.isInstance);
        player.Game.RunFrames(2);
        var view = window.Get<ScrollView>("ScrollView");
        Assert.Equal(view.SceneObject.RectTransform.Rect.Width, view.Content!.Rect.Width);
    }

    /// <summary>
    /// Below 30 minutes the line stays empty and hidden. From 30 on it tells the time, and at 480
    /// minutes, which is 8 hours, it also says that the hold is full.
    /// </summary>
    [Theory]
    [InlineData(29, "")]
    [InlineData(30, "Saved up for you in the last 30 min")]
    [InlineData(480, "Saved up for you in 8 hours: the hold is full")]
    public void TheRestSuppliesShowTheLengthOfTheRest(int minutes, string words)
    {
        var window = OpenWindow([new UserTempPackage(Gold, 1)], ItemWayInfo.Uni, false, 0, true, minutes);
        player.Game.RunUntil(() => window.Get("Btn_Obtain").ActiveSelf);
        Assert.Equal((words.Length > 0, words), (window.Get("Txt_hangup").ActiveSelf, window.Get<Text>("Txt_hangup").Content));
    }

    /// <summary>
    /// More supplies join the waiting gold, so the list grows beyond one package. The button goes
    /// away to prevent a second use, and the line with the time is hidden too.
    /// </summary>
    [Fact]
    public void AVideoAddsMoreRestSuppliesOnlyOnce()
    {
        var window = OpenWindow([new UserTempPackage(Gold, 1)], ItemWayInfo.Uni, true, RestVideoId, true, 60);
        player.Game.Press<UniversalRewardUI>("Btn_MoreTime");
        player.Game.RunUntil(() => window.Get("Btn_Obtain").ActiveSelf);
        Assert.True(WaitingRewards.Count > 1);
        Assert.Equal((false, false), (window.Get("Txt_hangup").ActiveSelf, window.Get("Btn_MoreTime").ActiveSelf));
    }

    /// <summary>
    /// Gives rewards as the game does and returns the window that shows them. If one is open
    /// already it is found at once, so two calls in a row can return the same strip.
    /// </summary>
    private UniversalRewardUI GiveRewards(params UserItemData[] rewards)
    {
        TempDataManager.Instance.ShowAndGive(rewards, ItemWayInfo.Default);
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        return WindowActions.FindWindow<UniversalRewardUI>()!;
    }

    /// <summary>
    /// Replaces the waiting rewards and opens the window on them; args holds just the options, in
    /// the order that the window expects. Callers that pass the waiting rewards themselves hand
    /// over a copy, because the list is cleared first.
    /// </summary>
    private UniversalRewardUI OpenWindow(UserTempPackage[] rewards, params object?[] args)
    {
        WaitingRewards.Clear();
        WaitingRewards.AddRange(rewards);
        // Waits until the last window has closed; otherwise that would be shown again in place of a new one.
        player.Game.RunUntil(static () => FerroxEntry.GetModule<UIModule>().GetUI<UniversalRewardUI>() is null);
        var window = FerroxEntry.GetModule<UIModule>().Show<UniversalRewardUI>(args)!;
        player.Game.RunUntil(() => window.isInstance);
        return window;
    }
}
