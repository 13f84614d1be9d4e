/*
 * Checks the window that describes an item and the one that lists where a missing item can be
 * found. The tests set the player's progress through missions, daily counters and shop goods, open
 * a window with OpenWindow, and compare the sources it offers. ReadItemSources reduces these to a
 * label and whether they can be tapped. Other tests tap a source, or send the message that
 * switches pages, and check which window ends up in front.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ItemWindowTests : IDisposable
{
    private const int TicketItemId = 1004;
    private const int LecturesItemId = 3003;
    private const int LetterItemId = 3004;
    private const int ThistlePlansItemId = 5003;
    private const int BobbinPiecesItemId = 5101;
    private const int OldBellItemId = 70004;
    private const int ForemanBossId = 100001;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Looked up at each use, so that no module from before CloseAndRestart is kept.
    /// </summary>
    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// The same window is reused for a second item, so picture, frame, name and height must all
    /// follow.
    /// </summary>
    [Fact]
    public void TheItemWindowShowsPictureNameAndDescription()
    {
        var window = OpenWindow<ItemDetalUI>(OldBellItemId);
        var body = window.Get("MessageBody").RectTransform;
        var height = body.Height;
        Assert.Equal(("wingman_oldBell1", "lioajikuang_s"), (GetSpriteName(window, "Icon"), GetSpriteName(window, "OutImage")));
        window.Refresh(TicketItemId);
        player.Game.RunFrames(10);
        Assert.Equal(
            ("item_ticket", "wpk_5", "Free Pass"),
            (GetSpriteName(window, "Icon"), GetSpriteName(window, "OutImage"), window.Get<Text>("Name").Content));
        // The body must fit the ticket's text: the height measured with the bell, plus the text's
        // own height, plus 40.
        Assert.Equal(height + window.Get<Text>("Des").PreferredHeight + 40, body.Height, 0.01f);
        // An unknown item must leave the window as it was.
        window.Refresh(-1);
        Assert.Equal("Free Pass", window.Get<Text>("Name").Content);
    }

    [Fact]
    public void TheMissingItemWindowListsOpenSourcesAndYieldsToAnOffer()
    {
        var row = STRItemDictionary.GetParam(Gold)!;
        var ways = row.GetWays;
        // These four ways to get the item lead to the missions, to the shop, which a new player doesn't know yet, and twice to nothing.
        row.GetWays = [4, 6, -1, 1];
        var window = OpenWindow<LackingItemUI>(Gold);
        // The row belongs to the shared item table. The window has read it by now, so it is
        // restored before any check can fail.
        row.GetWays = ways;
        Assert.Equal("Missions", Assert.Single(window.Cells<JumpItem>("JumpItemParent")).Txt_JI.Content);
        // A single source needs no scrolling.
        Assert.False(window.Get<ScrollView>("JumpItemParent").Enabled);

        // Once an offer has been shown, the open window must close by itself within a frame.
        UserItemControl.I.HasShowConPack = true;
        player.Game.RunFrames();
        Assert.Null(UIModule.GetUI<LackingItemUI>());
    }

    /// <summary>
    /// While its only source is locked, the window shows no entry but a text naming the mission to
    /// win. After mission 2001 is passed, the entry takes its place.
    /// </summary>
    [Fact]
    public void TheMissingItemWindowNamesTheMissionUnlockingASource()
    {
        var window = OpenWindow<LackingItemUI>(LecturesItemId);
        Assert.Empty(window.Cells<JumpItem>("JumpItemParent"));
        Assert.Equal((true, "Far Waters · Renown: Win mission 2-1"), (window.Get("Txt_Desc").ActiveSelf, window.Get<Text>("Txt_Desc").Content));
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(2001)!);
        // Passing the mission directly doesn't tell the window, so it is woken to read the sources
        // again.
        UIOrderManager.Instance.WakeTopWindow();
        Assert.Single(window.Cells<JumpItem>("JumpItemParent"));
    }

    // The shop opens before the supply boxes, but all its goods are sold. The honour shop opens before the wheel, but has letters only at times.
    [Theory]
    [InlineData(ThistlePlansItemId, "Supply boxes: Win mission 1-5")]
    [InlineData(LetterItemId, "The Lamp Wheel: Win mission 2-3")]
    public void ALockedSourceWithTheItemIsNamedBeforeOneThatMayLackIt(int item, string named)
    {
        // State 0 marks goods as sold, which leaves the shop with nothing to offer.
        foreach (var goods in StoreControl.I.GetOrChooseDailyGoods())
            PlayDataControl.I.SetGoodsStateById(goods.id, 0);
        Assert.Equal(named, OpenWindow<LackingItemUI>(item).Get<Text>("Txt_Desc").Content);
    }

    /// <summary>
    /// The rewards for stars can be claimed now, so they lead the list. The boss hunt is used up
    /// for the day, so it comes last and can't be tapped.
    /// </summary>
    [Fact]
    public void ClaimableSourcesComeFirstAndExhaustedSourcesLast()
    {
        for (var mission = 1001; mission <= 1005; mission++)
            NewPlayerSimulator.WinMission(MissionDictionary.GetParam(mission)!);
        // Both counters at 0 leave no boss fight for today.
        DailyDataControl.I.SetData(StrConst.DailyChallengeCount + 1, 0);
        DailyDataControl.I.SetData(StrConst.DailyADChallengeBossCount, 0);
        var ways = OpenWindow<LackingItemUI>(Diamonds).Cells<JumpItem>("JumpItemParent");
        Assert.Equal(
            [("Star rewards", true), ("Free diamonds", true), ("Boss hunt: More tomorrow", false)],
            ways.Select(static way => (way.Txt_JI.Content, way.Btn_JI.IsInteractable)));
        player.Game.Tap(ways[0].SceneObject);
        player.Game.RunUntil(static () => WindowActions.FindWindow<PassRewardUI>() is not null);
    }

    // The day of duels begins at four in the morning UTC, which is noon for a player eight hours ahead.
    [Theory]
    [InlineData(0, 0, "Free diamonds", UIEnum.DiamondShopUI, Diamonds, StrConst.FreeDiamondLastNum, 0)]
    [InlineData(0, 4, "The Lamp Wheel", UIEnum.LuckyDrawUI, LetterItemId, StrConst.LuckyDraw_DailyCostCount, 3)]
    [InlineData(8, 4, "Duels", UIEnum.PvpMainUI, BobbinPiecesItemId, StrConst.PvpDailyGetRewardCount, PvpMatchControl.BoxesPerDay)]
    public void AnOpenMissingItemWindowShowsThatANewDayHasBegun(int hoursAhead, int utcHour, string name, UIEnum place, int item, string counter, int last)
    {
        // Going two days ahead keeps the jump below positive at any hour. At 23:59:30, one minute
        // before the next midnight would already be past.
        var newDay = Time.UtcNow.Date.AddDays(2).AddHours(utcHour);
        var home = TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(hoursAhead), null, null);
        // Must be assigned before the restart, which then starts the game in the player's time
        // zone.
        player.BeforeStart = () => Runtime.Current.Device.LocalTimeZone = home;
        // Starts one minute before the new day, so the used-up state still belongs to the old one.
        player.CloseAndRestart(newDay.AddMinutes(-1) - Time.UtcNow, user: "2");
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(place))!);
        // The value that uses up the source: the free diamonds count down to 0, while the wheel
        // and the duels count up to their limit.
        DailyDataControl.I.SetData(counter, last);
        var window = OpenWindow<LackingItemUI>(item);
        Assert.Contains(($"{name}: More tomorrow", false), ReadItemSources(window));
        // Only the clock moves. The window stays open and must update its entry by itself.
        Runtime.Current.Device.UtcNow = newDay;
        player.Game.RunUntil(() => ReadItemSources(window).Contains((name, true)));
    }

    /// <summary>
    /// The boss hunt becomes a source of the plans only with the boss's degree 1 recorded as
    /// beaten. The tap must then select this boss at degree 1, not just open the page.
    /// </summary>
    [Fact]
    public void TheBossSourceOpensABossWhoseFirstWinGivesTheItem()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1005)!);
        // Holds both when the source is absent and when it is shown but disabled.
        Assert.DoesNotContain(("Boss hunt", true), OpenAndReadItemSources(ThistlePlansItemId));
        PlayDataControl.I.SetData(StrConst.BeatSingleBossDegree + ForemanBossId, 1);
        var way = OpenWindow<LackingItemUI>(ThistlePlansItemId).Cells<JumpItem>("JumpItemParent").First(static way => way.Txt_JI.Content == "Boss hunt");
        player.Game.Tap(way.SceneObject);
        player.Game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        Assert.Equal((ForemanBossId, 1), (ChallengeControl.I.CurBossInfo!.id, ChallengeControl.I.CurSelectDegree));
    }

    /// <summary>
    /// Going to a page that is already open would do nothing, so its source is disabled. This is
    /// checked for the exploration page and then for the event window that the lectures lead to.
    /// </summary>
    [Fact]
    public void ExplorationSourcesAreDisabledWhileTheirPageIsOpen()
    {
        NewPlayerSimulator.WinMission(MissionDictionary.GetParam(2001)!);
        Assert.Equal([("Far Waters", true)], OpenAndReadItemSources(Renown));
        UIModule.Show<ExploreUI>();
        player.Game.RunFrames(60);
        Assert.Equal([("Far Waters", false)], OpenAndReadItemSources(Renown));

        player.Game.Tap(OpenWindow<LackingItemUI>(LecturesItemId).Cells<JumpItem>("JumpItemParent")[0].SceneObject);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreEventUI>() is not null);
        player.Game.RunFrames(30);
        Assert.False(Assert.Single(OpenAndReadItemSources(LecturesItemId)).CanGo);
    }

    // The pages that the test opens one after another. The second page has a link to the first one, which is still open behind it; the ladder's page has
    // a link to itself.
    [Theory]
    [InlineData(nameof(BossMainUI), UIEnum.BossMainUI, UIEnum.PassRewards, UIEnum.BossMainUI)]
    [InlineData(nameof(NIMissionUI), UIEnum.EndlessMainUI, UIEnum.NewInfinityUI)]
    [InlineData(nameof(LuckyDrawUI), UIEnum.LuckyDrawUI, UIEnum.ExploreUI, UIEnum.LuckyDrawUI)]
    [InlineData(nameof(DailyPackUI), UIEnum.DailyPackageUI, UIEnum.ExploreUI, UIEnum.DailyPackageUI)]
    public void ASourceOpensItsPageEvenIfThePageIsAlreadyOpen(string page, params UIEnum[] ways)
    {
        // Passes all missions, so that no page is locked.
        MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);
        foreach (var way in ways)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, way);
            player.Game.RunFrames(60);
        }

        Assert.Equal(page, WindowFinder.FrontWindowName);
    }

    /// <summary>
    /// Only from the home page may the tap open the shop. In the other cases a battle or a window
    /// with rewards is in the way, so the list of sources must stay open.
    /// </summary>
    [Theory]
    [InlineData("home", true)]
    [InlineData("battle", false)]
    [InlineData("sweep", false)]
    [InlineData("gift", false)]
    [InlineData("boxes", false)]
    public void SourcesCannotBeOpenedDuringBattlesOrOverPendingRewards(string at, bool isOpen)
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ShopUI))!);
        if (at == "battle")
        {
            HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
            player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        }
        else if (at == "sweep")
        {
            UIModule.Show<WinUI>(new List<UserTempPackage> { new(Gold, 1) }, 1001, true);
        }
        else if (at == "gift")
        {
            UIModule.Show<SevenDayLoginUI>();
        }
        else if (at == "boxes")
        {
            UIModule.Show<InfinityRewardUI>();
        }

        player.Game.RunFrames(20);
        var row = STRItemDictionary.GetParam(Gold)!;
        var ways = row.GetWays;
        // An entry in GetWays is the page's UIEnum value plus one.
        row.GetWays = [(int)UIEnum.ShopUI + 1];
        var place = Assert.Single(OpenWindow<LackingItemUI>(Gold).Cells<JumpItem>("JumpItemParent"));
        row.GetWays = ways;
        Assert.Equal("Shop", place.Txt_JI.Content);
        player.Game.Tap(place.SceneObject);
        player.Game.RunFrames(20);
        Assert.Equal((isOpen, !isOpen), (WindowActions.FindWindow<ShopUI>() is not null, WindowActions.FindWindow<LackingItemUI>() is not null));

        // This message must not lead out of a battle, either.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShopUI);
        player.Game.RunFrames(20);
        // Unlike the tap, the message is refused only in a battle. Over the reward windows it
        // still opens the shop.
        Assert.Equal(at != "battle", WindowActions.FindWindow<ShopUI>() is not null);
    }

    /// <summary>
    /// Closes the window after reading, so that the next call opens a new one with the current
    /// state. The result is a copy and outlives the window.
    /// </summary>
    private (string Name, bool CanGo)[] OpenAndReadItemSources(int item)
    {
        var window = OpenWindow<LackingItemUI>(item);
        var ways = ReadItemSources(window);
        window.CloseSelf();
        player.Game.RunFrames(10);
        return ways;
    }

    private static (string Name, bool CanGo)[] ReadItemSources(LackingItemUI window)
        => [.. window.Cells<JumpItem>("JumpItemParent").Select(static way => (way.Txt_JI.Content, way.Btn_JI.IsInteractable))];

    private static string? GetSpriteName(UIObject window, string image) => window.Get<Image>(image).Sprite?.Name;

    /// <summary>
    /// The 20 frames let the window load its pictures and fill its list before a test reads them.
    /// </summary>
    private T OpenWindow<T>(int item) where T : BaseUI, new()
    {
        var window = UIModule.Show<T>(item)!;
        player.Game.RunFrames(20);
        return window;
    }
}
