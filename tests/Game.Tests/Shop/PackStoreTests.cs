using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PackStoreTests : IDisposable
{
    private const int DaysPerCard = 7;

    private static readonly DateTime Noon = new(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Noon);

    private static PieceStoreControl PieceStore => PieceStoreControl.I;

    private static PilotStoreControl PilotStore => PilotStoreControl.I;

    private static UIModule UiModule => FerroxEntry.GetModule<UIModule>();

    private static IEnumerable<MailData> Mails => TempDataManager.Instance.GetUserMailData().Values;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AWeekCardGivesAllSevenDaysOfPacksDespiteAbsence()
    {
        UnlockScreen(UIEnum.PieceStoreUI);
        var price = ProductControl.I.GetPrice(PieceStore.WeekCardProductId)!.Value.Num;
        UserItemControl.I.AddItem(new UserItemData(Diamonds, price), ItemWayInfo.Default);
        var diamonds = GetOwnedCount(Diamonds);
        UiModule.Show<PieceStoreUI>();
        player.Game.Press<PieceStoreUI>("Btn_DailyReward");
        player.Game.TakeRewards();
        player.Game.Press<PieceStoreUI>("Btn_WeekCard");
        player.Game.TakeRewards();
        Assert.Equal((diamonds - price, true, false), (GetOwnedCount(Diamonds), PieceStore.CheckPieceWeekCardEnable(), PieceStore.CheckFreeRewardState()));

        var packs = PieceStore.PackConfigs;
        var held = packs.Select(static pack => GetOwnedCount(pack.Rewards[0])).ToArray();
        foreach (var cell in WindowActions.FindWindow<PieceStoreUI>()!.Cells<PiecePackItem>("Content", nameof(PiecePackItem)).Take(packs.Count - 1).ToArray())
        {
            var take = cell.Get("Btn_BuyPack");
            player.Game.RunUntil(() => TapHitTest.FindTapPosition(take) is not null);
            player.Game.Tap(take);
            player.Game.TakeRewards();
        }

        Assert.Equal(
            packs.Take(packs.Count - 1).Select((pack, i) => held[i] + pack.Rewards[1]),
            packs.Take(packs.Count - 1).Select(static pack => GetOwnedCount(pack.Rewards[0])));

        // Three mails have come: one with the pack that was left of the first day, and two with all packs of a day. The packs of the next four days can
        // still be taken in the store.
        player.CloseAndRestart(TimeSpan.FromDays(3));
        var all = DescribeAllRewards(packs);
        Assert.Equal([EmailControl.GetItemString(packs[^1].Rewards), all, all], Mails.Select(static mail => mail.attachment));
        Assert.Equal((3, true), (PlayDataControl.I.GetData(StrConst.PiecePackDay), PieceStore.CheckPieceWeekCardEnable()));

        // Now the card has ended. Its last four days were mailed, and the first three mails have expired.
        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.Equal(DaysPerCard - 3, Mails.Count());
        Assert.Equal((0, false), (PlayDataControl.I.GetData(StrConst.HasPiecePack), PieceStore.CheckPieceWeekCardEnable()));
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(DaysPerCard - 3, Mails.Count());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AWeekCardEndsWithItsSeventhDayAndCanBeBoughtAnew()
    {
        PieceStore.StartWeekCard();
        player.CloseAndRestart(TimeSpan.FromHours((24 * (DaysPerCard - 1)) + 11));
        Assert.Equal((true, 1), (PieceStore.CanClaimPacks, PieceStore.CardDaysLeft));
        player.CloseAndRestart(TimeSpan.FromHours(2));
        Assert.Equal((false, DaysPerCard), (PieceStore.CheckPieceWeekCardEnable(), Mails.Count()));
    }

    [Fact]
    public void UntakenWeekCardPacksAreMailedBeforeANewPurchase()
    {
        PieceStore.StartWeekCard();
        TakeAllPiecePacks();
        Assert.Equal(1, PlayDataControl.I.GetData(StrConst.PiecePackDay));
        PieceStore.StartWeekCard();
        Assert.Equal((DaysPerCard - 1, 0, true), (Mails.Count(), PlayDataControl.I.GetData(StrConst.PiecePackDay), PieceStore.CheckPiecePackState(1)));

        // The card ends before the player has taken anything of its last day.
        PlayDataControl.I.SetData(StrConst.PiecePackDay, DaysPerCard - 1);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PieceWeekCard);
        PieceStore.GiveBoughtPack(1);
        Assert.Equal((DaysPerCard, DescribeAllRewards(PieceStore.PackConfigs)), (Mails.Count(), Mails.Last().attachment));
        PieceStore.ResetPiecePackState();
        Assert.Equal(DaysPerCard, Mails.Count());
    }

    [Fact]
    public void TheStoreBadgeCountsRewardsWaitingInAnUnlockedStore()
    {
        Assert.Equal(0, PilotStore.CountClaimableRewards());
        UnlockScreen(UIEnum.PilotMainUI);
        Assert.Equal((1, 0), (PilotStore.CountClaimableRewards(), new RedDotTrigger_PilotStore().GetBadgeCount(null)));
        UnlockScreen(UIEnum.PilotShopUI);
        Assert.Equal(1, new RedDotTrigger_PilotStore().GetBadgeCount(null));
        PilotStore.ObtainFreeReward();
        Assert.Equal(0, PilotStore.CountClaimableRewards());
        PilotStore.StartWeekCard();
        Assert.Equal(PilotStore.PackConfigs.Count, PilotStore.CountClaimableRewards());

        // All days of the card are used up, so only some hours are left of it.
        PlayDataControl.I.SetData(StrConst.PilotPackDay, DaysPerCard);
        PilotStore.ObtainPilotPack(1);
        Assert.Equal((true, 0), (PilotStore.CheckPilotPackState(1), PilotStore.CountClaimableRewards()));
    }

    [Fact]
    public void ShipPartPacksAreMailedBeforePilotPacksAtMidnight()
    {
        PilotStore.StartWeekCard();
        PieceStore.StartWeekCard();
        PilotStore.ObtainFreeReward();
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal([DescribeAllRewards(PieceStore.PackConfigs), DescribeAllRewards(PilotStore.PackConfigs)], Mails.Select(static mail => mail.attachment));
        Assert.True(PilotStore.CheckFreeRewardState());
    }

    [Fact]
    public void TheStoreStateIsSeparateForEachPlayer()
    {
        PieceStore.StartWeekCard();
        PieceStore.ObtainFreeReward();
        var packs = PieceStore.PackConfigs;
        CloudSaveManager.Instance.LoadSaveDataStr("");
        PavikMainControl.ChangePlayer();
        Assert.Equal((false, true), (PieceStore.CheckPieceWeekCardEnable(), PieceStore.CheckFreeRewardState()));
        Assert.Same(packs, PieceStore.PackConfigs);
    }

    [Fact]
    public void AnInvalidPackIsLoggedOnceAndNotOffered()
    {
        PiecePackConfigDictionary.GetParam(1)!.pId = 999;
        PiecePackConfigDictionary.GetParam(3)!.Rewards = [99, 1];
        PieceStore.OnDispose();
        PieceStore.InitAfterLogin();
        Assert.Equal([2], PieceStore.PackConfigs.Select(static pack => pack.id));
        Assert.Equal(2, player.Game.Errors.Count);
    }

    [Fact]
    public void TheStoreShowsTheTimeUntilTheNextGift()
    {
        // The next gift comes at midnight.
        Assert.Equal("12:00:00", ReadRefreshTime<PilotStoreUI>());
        SetRefreshCountdown(3725);
        Assert.Contains("01:02:0", ReadRefreshTime<PieceStoreUI>());
        Assert.StartsWith("01:02:0", ReadRefreshTime<PilotStoreUI>());
        SetRefreshCountdown(90_005);
        Assert.Equal("1 d 1 h", ReadRefreshTime<PilotStoreUI>());
    }

    [Fact]
    public void RulesHaveRoomForLongParagraphs()
    {
        var brief = MeasureRulesHeight("Short.");
        Assert.True(MeasureRulesHeight("Short.", string.Join(' ', Enumerable.Repeat("long", 100)), "Short.") > brief + 200);
    }

    private static int GetOwnedCount(int item) => UserItemControl.I.GetItemNum(item);

    private static string DescribeAllRewards(IEnumerable<StorePack> packs) => EmailControl.GetItemString([.. packs.SelectMany(static pack => pack.Rewards)]);

    private static void UnlockScreen(UIEnum screen) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);

    private static void TakeAllPiecePacks()
    {
        foreach (var pack in PieceStore.PackConfigs)
            PieceStore.ObtainPiecePack(pack.id);
    }

    private static void SetRefreshCountdown(int seconds)
    {
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_TimeRefreshZero);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_TimeRefreshZero, CountdownManager.UnitTime + seconds, MyGlobalEventType.CD_TimeRefreshZero, []);
    }

    private string ReadRefreshTime<T>() where T : BaseUI, new()
    {
        UiModule.Show<T>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        var time = WindowActions.FindWindow<T>()!.Get<Text>("Txt_RewardRefresh").Content;
        WindowActions.FindWindow<T>()!.CloseSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is null);
        return time;
    }

    private float MeasureRulesHeight(params string[] paragraphs)
    {
        UiModule.Show<UniversalRuleUI>(paragraphs.ToList());
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRuleUI>() is not null);
        player.Game.RunFrames(2);
        var height = WindowActions.FindWindow<UniversalRuleUI>()!.Get("Content").RectTransform.Height;
        player.Game.Press<UniversalRuleUI>("closeBtn");
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRuleUI>() is null);
        return height;
    }
}
