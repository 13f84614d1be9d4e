/*
 * Tests the stores for ship parts and pilots: their week cards, daily packs, free gifts, badges
 * and refresh times. A week card gives all packs of a store on each of seven days, and what is not
 * taken is sent by mail. Most tests start a card, take some packs or none, move the clock with
 * CloseAndRestart, and then compare the mails and the saved day number with the days that have
 * passed. The helpers at the end unlock screens, describe rewards the way mails do, and read texts
 * and sizes from windows. Both store properties read the control anew, so they also work after a
 * restart.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PackStoreTests : IDisposable
{
    private const int DaysPerCard = 7;

    /// <summary>
    /// Twelve hours from midnight on either side, which the tests for the card's last day and for
    /// the refresh time rely on.
    /// </summary>
    private static readonly DateTime Noon = new(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Noon);

    private static PieceStoreControl PieceStoreControl => PieceStoreControl.I;

    private static PilotStoreControl PilotStoreControl => PilotStoreControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static IEnumerable<MailData> Mails => TempDataManager.Instance.GetUserMailData().Values;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AWeekCardGivesAllSevenDaysOfPacksDespiteAbsence()
    {
        UnlockScreen(UIEnum.PieceStoreUI);
        var price = ProductControl.I.GetPrice(PieceStoreControl.WeekCardProductId)!.Value.Num;
        // Adds exactly the price of the card, so it can be paid whatever the player owned before.
        UserItemControl.I.AddItem(new UserItemData(Diamonds, price), ItemWayInfo.Default);
        var diamonds = GetOwnedCount(Diamonds);
        UIModule.Show<PieceStoreUI>();
        player.Game.Press<PieceStoreUI>("Btn_DailyReward");
        player.Game.TakeRewards();
        player.Game.Press<PieceStoreUI>("Btn_WeekCard");
        player.Game.TakeRewards();
        Assert.Equal(
            (diamonds - price, true, false),
            (GetOwnedCount(Diamonds), PieceStoreControl.CheckPieceWeekCardEnable(), PieceStoreControl.CheckFreeRewardState()));

        var packs = PieceStoreControl.PackConfigs;
        // Rewards holds an item id followed by its amount, so index 0 names the item and index 1
        // says how many.
        var held = packs.Select(static pack => GetOwnedCount(pack.Rewards[0])).ToArray();
        // Leaves out the last pack, so that the first day ends with something to mail. The cells
        // are copied to an array before the first tap, since taking a pack may change the list.
        foreach (var cell in WindowActions.FindWindow<PieceStoreUI>()!.Cells<PiecePackItem>("Content", nameof(PiecePackItem)).Take(packs.Count - 1).ToArray())
        {
            var take = cell.Get("Btn_BuyPack");
            // A cell may be covered or out of view at first, so the test waits until there is a
            // point where a tap reaches it.
            player.Game.RunUntil(() => TapHitTest.FindTapPosition(take) is not null);
            player.Game.Tap(take);
            player.Game.TakeRewards();
        }

        // Holds only if the packs taken here differ in their first item. With a shared item, each
        // count would include the other pack's amount.
        Assert.Equal(
            packs.Take(packs.Count - 1).Select((pack, i) => held[i] + pack.Rewards[1]),
            packs.Take(packs.Count - 1).Select(static pack => GetOwnedCount(pack.Rewards[0])));

        // Three mails have come: one with the pack that was left of the first day, and two with all packs of a day. The packs of the next four days can
        // still be taken in the store.
        player.CloseAndRestart(TimeSpan.FromDays(3));
        var all = DescribeAllRewards(packs);
        // The order matters too: the remainder of the first day comes before the two full days.
        Assert.Equal([EmailControl.GetItemString(packs[^1].Rewards), all, all], Mails.Select(static mail => mail.attachment));
        Assert.Equal((3, true), (PlayDataControl.I.GetData(StrConst.PiecePackDay), PieceStoreControl.CheckPieceWeekCardEnable()));

        // Now the card has ended. Its last four days were mailed, and the first three mails have expired.
        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.Equal(DaysPerCard - 3, Mails.Count());
        Assert.Equal((0, false), (PlayDataControl.I.GetData(StrConst.HasPiecePack), PieceStoreControl.CheckPieceWeekCardEnable()));
        // A further day after the end of the card must send nothing more.
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(DaysPerCard - 3, Mails.Count());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AWeekCardEndsWithItsSeventhDayAndCanBeBoughtAnew()
    {
        PieceStoreControl.StartWeekCard();
        // Six days and eleven hours after noon is 23:00 on the seventh day, so one day is left and
        // its packs can still be claimed.
        player.CloseAndRestart(TimeSpan.FromHours((24 * (DaysPerCard - 1)) + 11));
        Assert.Equal((true, 1), (PieceStoreControl.CanClaimPacks, PieceStoreControl.CardDaysLeft));
        // Two hours later it is 01:00 on the eighth day. Only 157 of the 168 hours of seven full
        // days have passed, yet the card is over: it follows calendar days. Nothing was taken, so
        // there are seven mails.
        player.CloseAndRestart(TimeSpan.FromHours(2));
        Assert.Equal((false, DaysPerCard), (PieceStoreControl.CheckPieceWeekCardEnable(), Mails.Count()));
    }

    [Fact]
    public void UntakenWeekCardPacksAreMailedBeforeANewPurchase()
    {
        PieceStoreControl.StartWeekCard();
        TakeAllPiecePacks();
        // Taking the last pack of a day moves the day number on at once, without waiting for
        // midnight.
        Assert.Equal(1, PlayDataControl.I.GetData(StrConst.PiecePackDay));
        PieceStoreControl.StartWeekCard();
        // One of seven days was taken, so the new purchase mails the other six and begins again at
        // day 0 with pack 1 open.
        Assert.Equal((DaysPerCard - 1, 0, true), (Mails.Count(), PlayDataControl.I.GetData(StrConst.PiecePackDay), PieceStoreControl.CheckPiecePackState(1)));

        // The card ends before the player has taken anything of its last day.
        PlayDataControl.I.SetData(StrConst.PiecePackDay, DaysPerCard - 1);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PieceWeekCard);
        PieceStoreControl.GiveBoughtPack(1);
        // The purchase first mails the whole leftover day, which makes the seventh mail.
        Assert.Equal((DaysPerCard, DescribeAllRewards(PieceStoreControl.PackConfigs)), (Mails.Count(), Mails.Last().attachment));
        // A reset right after it must not mail the same day a second time.
        PieceStoreControl.ResetPiecePackState();
        Assert.Equal(DaysPerCard, Mails.Count());
    }

    [Fact]
    public void TheStoreBadgeCountsRewardsWaitingInAnUnlockedStore()
    {
        // The free gift exists already, but counts for nothing while the screens are locked.
        Assert.Equal(0, PilotStoreControl.CountClaimableRewards());
        UnlockScreen(UIEnum.PilotMainUI);
        // The gift can be claimed once the pilots' screen is open, but the badge stays at zero
        // until the shop screen is unlocked as well.
        Assert.Equal((1, 0), (PilotStoreControl.CountClaimableRewards(), new RedDotTrigger_PilotStore().GetBadgeCount(null)));
        UnlockScreen(UIEnum.PilotShopUI);
        Assert.Equal(1, new RedDotTrigger_PilotStore().GetBadgeCount(null));
        PilotStoreControl.ObtainFreeReward();
        Assert.Equal(0, PilotStoreControl.CountClaimableRewards());
        PilotStoreControl.StartWeekCard();
        Assert.Equal(PilotStoreControl.PackConfigs.Count, PilotStoreControl.CountClaimableRewards());

        // All days of the card are used up, so only some hours are left of it.
        PlayDataControl.I.SetData(StrConst.PilotPackDay, DaysPerCard);
        PilotStoreControl.ObtainPilotPack(1);
        // The pack is still marked as not taken, because the attempt had no effect, and yet it
        // does not count as claimable.
        Assert.Equal((true, 0), (PilotStoreControl.CheckPilotPackState(1), PilotStoreControl.CountClaimableRewards()));
    }

    [Fact]
    public void ShipPartPacksAreMailedBeforePilotPacksAtMidnight()
    {
        // The pilots' card is started first on purpose of the check below: the order of the mails
        // must not depend on the order of purchase.
        PilotStoreControl.StartWeekCard();
        PieceStoreControl.StartWeekCard();
        PilotStoreControl.ObtainFreeReward();
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(
            [DescribeAllRewards(PieceStoreControl.PackConfigs), DescribeAllRewards(PilotStoreControl.PackConfigs)],
            Mails.Select(static mail => mail.attachment));
        // The gift was taken the day before, so this shows that midnight has renewed it.
        Assert.True(PilotStoreControl.CheckFreeRewardState());
    }

    [Fact]
    public void TheStoreStateIsSeparateForEachPlayer()
    {
        PieceStoreControl.StartWeekCard();
        PieceStoreControl.ObtainFreeReward();
        var packs = PieceStoreControl.PackConfigs;
        CloudSaveManager.Instance.LoadSaveDataStr("");
        PavikMainControl.ReinitialiseControls();
        // Neither the card nor the taken gift may carry over from the player before.
        Assert.Equal((false, true), (PieceStoreControl.CheckPieceWeekCardEnable(), PieceStoreControl.CheckFreeRewardState()));
        // The pack list comes from the configuration and not from the save, so the same instance
        // is kept.
        Assert.Same(packs, PieceStoreControl.PackConfigs);
    }

    [Fact]
    public void AnInvalidPackIsLoggedOnceAndNotOffered()
    {
        PiecePackConfigDictionary.GetParam(1)!.pId = 999;
        PiecePackConfigDictionary.GetParam(3)!.Rewards = [99, 1];
        // The list of packs is kept once it is built, so the control must be disposed and set up
        // again to read the changed rows.
        PieceStoreControl.OnDispose();
        PieceStoreControl.InitAfterLogin();
        Assert.Equal([2], PieceStoreControl.PackConfigs.Select(static pack => pack.id));
        // One error for each of the two changed packs.
        Assert.Equal(2, player.Game.Errors.Count);
    }

    [Fact]
    public void TheStoreShowsTheTimeUntilTheNextGift()
    {
        // The next gift comes at midnight.
        Assert.Equal("12:00:00", OpenAndReadRefreshTime<PilotStoreUI>());
        // 3,725 seconds are one hour, two minutes and five seconds. The last digit is left out of
        // the checks, because time runs on while the window opens.
        SetRefreshCountdown(3725);
        Assert.Contains("01:02:0", OpenAndReadRefreshTime<PieceStoreUI>());
        Assert.StartsWith("01:02:0", OpenAndReadRefreshTime<PilotStoreUI>());
        // 90,005 seconds are 25 hours and five seconds. The five spare seconds keep the text from
        // dropping below one day and one hour while the window opens.
        SetRefreshCountdown(90_005);
        Assert.Equal("1 d 1 h", OpenAndReadRefreshTime<PilotStoreUI>());
    }

    [Fact]
    public void RulesHaveRoomForLongParagraphs()
    {
        var brief = OpenRulesAndMeasureHeight("Short.");
        // The same window is measured with one short paragraph and then with a long one between
        // two short ones, so the difference shows that the content grows with its text.
        Assert.True(OpenRulesAndMeasureHeight("Short.", string.Join(' ', Enumerable.Repeat("long", 100)), "Short.") > brief + 200);
    }

    private static int GetOwnedCount(int item) => UserItemControl.I.GetItemNum(item);

    /// <summary>
    /// Joins the rewards of the packs in their order into one text, so it can be compared directly
    /// with a mail's attachment. Packs with [1, 5] and [2, 3] are described as [1, 5, 2, 3].
    /// </summary>
    private static string DescribeAllRewards(IEnumerable<StorePack> packs) => EmailControl.GetItemString([.. packs.SelectMany(static pack => pack.Rewards)]);

    private static void UnlockScreen(UIEnum screen) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);

    private static void TakeAllPiecePacks()
    {
        foreach (var pack in PieceStoreControl.PackConfigs)
            PieceStoreControl.ObtainPiecePack(pack.id);
    }

    /// <summary>
    /// Replaces the running countdown with one that ends the given number of seconds from now.
    /// </summary>
    private static void SetRefreshCountdown(int seconds)
    {
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_TimeRefreshZero);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_TimeRefreshZero, CountdownManager.UnitTime + seconds, MyGlobalEventType.CD_TimeRefreshZero, []);
    }

    private string OpenAndReadRefreshTime<T>() where T : BaseUI, new()
    {
        UIModule.Show<T>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        var time = WindowActions.FindWindow<T>()!.Get<Text>("Txt_RewardRefresh").Content;
        WindowActions.FindWindow<T>()!.CloseSelf();
        // Waits until the window is gone, or the next call could find the old one and read its
        // outdated text.
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is null);
        return time;
    }

    private float OpenRulesAndMeasureHeight(params string[] paragraphs)
    {
        UIModule.Show<UniversalRuleUI>(paragraphs.ToList());
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRuleUI>() is not null);
        // Gives the layout two frames to settle before the height is read.
        player.Game.RunFrames(2);
        var height = WindowActions.FindWindow<UniversalRuleUI>()!.Get("Content").RectTransform.Height;
        player.Game.Press<UniversalRuleUI>("closeBtn");
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRuleUI>() is null);
        return height;
    }
}
