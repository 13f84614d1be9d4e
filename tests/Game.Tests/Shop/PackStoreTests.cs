using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PackStoreTests : IDisposable
{
    private const int DaysOfCard = 7;

    private static readonly DateTime Noon = new(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Noon);

    private static PieceStoreControl Pieces => PieceStoreControl.I;

    private static PilotStoreControl Pilots => PilotStoreControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static IEnumerable<MailData> Mails => TempDataManager.Instance.GetUserMailData().Values;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AWeekCardGivesAllSevenDaysOfPacksDespiteAbsence()
    {
        Open(UIEnum.PieceStoreUI);
        var price = ProductControl.I.GetPrice(Pieces.WeekCardProductId)!.Value.Num;
        UserItemControl.I.AddItem(new UserItemData(Diamonds, price), ItemWayInfo.Default);
        var diamonds = Held(Diamonds);
        Windows.Show<PieceStoreUI>();
        player.Game.Press<PieceStoreUI>("Btn_DailyReward");
        player.Game.TakeRewards();
        player.Game.Press<PieceStoreUI>("Btn_WeekCard");
        player.Game.TakeRewards();
        Assert.Equal((diamonds - price, true, false), (Held(Diamonds), Pieces.CheckPieceWeekCardEnable(), Pieces.CheckFreeRewardState()));

        var packs = Pieces.PackConfigs;
        var held = packs.Select(static pack => Held(pack.Rewards[0])).ToArray();
        foreach (var cell in WindowHands.Find<PieceStoreUI>()!.Cells<PiecePackItem>("Content", nameof(PiecePackItem)).Take(packs.Count - 1).ToArray())
        {
            var take = cell.Get("Btn_BuyPack");
            player.Game.FrameUntil(() => Finger.FindTapPosition(take) is not null);
            player.Game.Tap(take);
            player.Game.TakeRewards();
        }

        Assert.Equal(
            packs.Take(packs.Count - 1).Select((pack, i) => held[i] + pack.Rewards[1]),
            packs.Take(packs.Count - 1).Select(static pack => Held(pack.Rewards[0])));

        // Three mails have come: one with the pack that was left of the first day, and two with all packs of a day. The packs of the next four days can
        // still be taken in the store.
        player.Return(TimeSpan.FromDays(3));
        var all = AllPacks(packs);
        Assert.Equal([EmailControl.GetItemString(packs[^1].Rewards), all, all], Mails.Select(static mail => mail.attachment));
        Assert.Equal((3, true), (PlayDataControl.I.GetData(StrConst.PiecePackDay), Pieces.CheckPieceWeekCardEnable()));

        // Now the card has ended. Its last four days were mailed, and the first three mails have expired.
        player.Return(TimeSpan.FromDays(30));
        Assert.Equal(DaysOfCard - 3, Mails.Count());
        Assert.Equal((0, false), (PlayDataControl.I.GetData(StrConst.HasPiecePack), Pieces.CheckPieceWeekCardEnable()));
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal(DaysOfCard - 3, Mails.Count());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AWeekCardEndsWithItsSeventhDayAndCanBeBoughtAnew()
    {
        Pieces.BeginWeekCard();
        player.Return(TimeSpan.FromHours((24 * (DaysOfCard - 1)) + 11));
        Assert.Equal((true, 1), (Pieces.CanTakePacks, Pieces.CardDaysLeft));
        player.Return(TimeSpan.FromHours(2));
        Assert.Equal((false, DaysOfCard), (Pieces.CheckPieceWeekCardEnable(), Mails.Count()));
    }

    [Fact]
    public void UntakenWeekCardPacksAreMailedBeforeANewPurchase()
    {
        Pieces.BeginWeekCard();
        TakeAll();
        Assert.Equal(1, PlayDataControl.I.GetData(StrConst.PiecePackDay));
        Pieces.BeginWeekCard();
        Assert.Equal((DaysOfCard - 1, 0, true), (Mails.Count(), PlayDataControl.I.GetData(StrConst.PiecePackDay), Pieces.CheckPiecePackState(1)));

        // The card ends before the player has taken anything of its last day.
        PlayDataControl.I.SetData(StrConst.PiecePackDay, DaysOfCard - 1);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PieceWeekCard);
        Pieces.GiveBoughtPack(1);
        Assert.Equal((DaysOfCard, AllPacks(Pieces.PackConfigs)), (Mails.Count(), Mails.Last().attachment));
        Pieces.ResetPiecePackState();
        Assert.Equal(DaysOfCard, Mails.Count());
    }

    [Fact]
    public void TheStoreBadgeCountsRewardsWaitingInAnUnlockedStore()
    {
        Assert.Equal(0, Pilots.CountClaimableRewards());
        Open(UIEnum.PilotMainUI);
        Assert.Equal((1, 0), (Pilots.CountClaimableRewards(), new RedDotTrigger_PilotStore().GetBadgeCount(null)));
        Open(UIEnum.PilotShopUI);
        Assert.Equal(1, new RedDotTrigger_PilotStore().GetBadgeCount(null));
        Pilots.ObtainFreeReward();
        Assert.Equal(0, Pilots.CountClaimableRewards());
        Pilots.BeginWeekCard();
        Assert.Equal(Pilots.PackConfigs.Count, Pilots.CountClaimableRewards());

        // All days of the card are used up, so only some hours are left of it.
        PlayDataControl.I.SetData(StrConst.PilotPackDay, DaysOfCard);
        Pilots.ObtainPilotPack(1);
        Assert.Equal((true, 0), (Pilots.CheckPilotPackState(1), Pilots.CountClaimableRewards()));
    }

    [Fact]
    public void ShipPartPacksAreMailedBeforePilotPacksAtMidnight()
    {
        Pilots.BeginWeekCard();
        Pieces.BeginWeekCard();
        Pilots.ObtainFreeReward();
        player.Return(TimeSpan.FromDays(1));
        Assert.Equal([AllPacks(Pieces.PackConfigs), AllPacks(Pilots.PackConfigs)], Mails.Select(static mail => mail.attachment));
        Assert.True(Pilots.CheckFreeRewardState());
    }

    [Fact]
    public void TheStoreStateIsSeparateForEachPlayer()
    {
        Pieces.BeginWeekCard();
        Pieces.ObtainFreeReward();
        var packs = Pieces.PackConfigs;
        CloudSaveManager.Instance.LoadSaveDataStr("");
        PavikMainControl.ChangePlayer();
        Assert.Equal((false, true), (Pieces.CheckPieceWeekCardEnable(), Pieces.CheckFreeRewardState()));
        Assert.Same(packs, Pieces.PackConfigs);
    }

    [Fact]
    public void AnInvalidPackIsLoggedOnceAndNotOffered()
    {
        PiecePackConfigDictionary.GetParam(1)!.pId = 999;
        PiecePackConfigDictionary.GetParam(3)!.Rewards = [99, 1];
        Pieces.OnDispose();
        Pieces.InitAfterLogin();
        Assert.Equal([2], Pieces.PackConfigs.Select(static pack => pack.id));
        Assert.Equal(2, player.Game.Errors.Count);
    }

    [Fact]
    public void TheStoreShowsTheTimeUntilTheNextGift()
    {
        // The next gift comes at midnight.
        Assert.Equal("12:00:00", ReadTime<PilotStoreUI>());
        SetRefresh(3725);
        Assert.Contains("01:02:0", ReadTime<PieceStoreUI>());
        Assert.StartsWith("01:02:0", ReadTime<PilotStoreUI>());
        SetRefresh(90_005);
        Assert.Equal("1 d 1 h", ReadTime<PilotStoreUI>());
    }

    [Fact]
    public void RulesHaveRoomForLongParagraphs()
    {
        var brief = ShowRules("Short.");
        Assert.True(ShowRules("Short.", string.Join(' ', Enumerable.Repeat("long", 100)), "Short.") > brief + 200);
    }

    private static int Held(int item) => UserItemControl.I.GetItemNum(item);

    private static string AllPacks(IEnumerable<StorePack> packs) => EmailControl.GetItemString([.. packs.SelectMany(static pack => pack.Rewards)]);

    private static void Open(UIEnum screen) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);

    private static void TakeAll()
    {
        foreach (var pack in Pieces.PackConfigs)
            Pieces.ObtainPiecePack(pack.id);
    }

    private static void SetRefresh(int seconds)
    {
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_TimeRefreshZero);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_TimeRefreshZero, CountdownManager.UnitTime + seconds, MyGlobalEventType.CD_TimeRefreshZero, []);
    }

    private string ReadTime<T>() where T : BaseUI, new()
    {
        Windows.Show<T>();
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is not null);
        var time = WindowHands.Find<T>()!.Get<Text>("Txt_RewardRefresh").Content;
        WindowHands.Find<T>()!.CloseSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is null);
        return time;
    }

    private float ShowRules(params string[] paragraphs)
    {
        Windows.Show<UniversalRuleUI>(paragraphs.ToList());
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRuleUI>() is not null);
        player.Game.Frame(2);
        var height = WindowHands.Find<UniversalRuleUI>()!.Get("Content").RectTransform.Height;
        player.Game.Press<UniversalRuleUI>("closeBtn");
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRuleUI>() is null);
        return height;
    }
}
