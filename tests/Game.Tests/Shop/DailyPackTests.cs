using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class DailyPackTests : IDisposable
{
    private const int VideoTicket = 1004;
    private const int FreePack = 101;
    private const int WeekPack = 111;
    private const int PlansPack = 1;
    private const int KestrelPlans = 5002;
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(Morning, static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public DailyPackTests()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= 2010))
            PlayDataManager.Instance.SetMissionPass(mission);
        Goals.Settle();
        Diamonds.Hold(10_000);
    }

    private static DailyPackControl Packs => DailyPackControl.I;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void BothDailyPacksCanBeTakenOnceUntilTheNextMorning(bool isWithoutVideos)
    {
        player.Game.Platform.Answers["getRemoveAdsState"] = isWithoutVideos ? 1 : 0;
        VideoTicket.Hold(1);
        Assert.Equal((2, true, true), Stand());
        Open(1);
        if (!isWithoutVideos)
        {
            Press<DailyPackItem>("ADScroll", "BuyBtn");
            Assert.Equal((1, false, true), Stand());
        }

        Press<DailyPackItem>("ADScroll", "ADBuyBtn");
        // Two gifts fill a step, whose reward the badge now counts.
        Assert.Equal("1", WindowHands.Find<DailyPackUI>()!.Get("BankBtn").GetComponentInChildren<KitBadge>()?.Content);
        Assert.Equal((0, false, true), Stand());
        player.Return(TimeSpan.FromHours(17.5));
        Assert.Equal((0, false, true), Stand());
        player.Return(TimeSpan.FromHours(1));
        Assert.Equal((2, true, true), Stand());

        static (int, bool, bool) Stand()
            => (Packs.GetCurPackRemainCount(FreePack), Packs.CheckDailyPackFreeCount(FreePack), Packs.CheckPackEnable(DailyPackControl.PacksOfDay));
    }

    [Fact]
    public void VideosOnThreeDaysEarnAWeeklyPackOnce()
    {
        for (var day = 0; day < 4; day++)
        {
            // The badge is shown as long as a video still counts for the weekly pack.
            Assert.Equal(day < 3, Packs.CheckPackEnable(DailyPackControl.PacksOfWeek));
            for (var i = 0; i < 3; i++)
                foreach (var pack in Packs.GetADWeekLst())
                    Packs.TakeForVideo(DailyPackDictionary.GetParam(pack)!);
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(day < 2 ? (0, 1) : (2, 0), (UserItemControl.I.GetItemNum(KestrelPlans), Packs.GetCurPackRemainCount(WeekPack)));
            player.Return(TimeSpan.FromDays(1));
        }

        // The test began on a Tuesday, and all days until now belonged to the same week. Now a new week has begun.
        player.Return(TimeSpan.FromDays(2));
        Assert.Equal((1, true), (Packs.GetCurPackRemainCount(WeekPack), Packs.CheckPackEnable(DailyPackControl.PacksOfWeek)));
    }

    [Fact]
    public void APressCountsOnlyTheVideosAWeeklyPackStillNeeds()
    {
        DailyDataControl.I.SetData(StrConst.ADWeekPackHeapCount + WeekPack, 4);
        Open(2);
        Press<WeeklyAdItem>("ADWeekScroll", "Unlock");
        Assert.Equal((2, 1), (UserItemControl.I.GetItemNum(KestrelPlans), DailyDataControl.I.GetDailyQuestCount(nameof(PlayEvent.A_AD_Watch))));
    }

    [Fact]
    public void TheStarBankOpensOnATabWithAClaimableReward()
    {
        PlayDataControl.I.AddData(StrConst.PurchaseCount, 1000);
        PlayDataControl.I.AddData(StrConst.PurchaseCountUSA, 100_000);
        FerroxEntry.GetModule<UIModule>().Show<StellarBank>(DailyPackControl.VideoTrack);
        player.Game.FrameUntil(static () => WindowHands.Find<StellarBank>() is not null);
        Assert.True(WindowHands.Find<StellarBank>()!.Get<Toggle>("T_Purchase").IsOn);
    }

    [Fact]
    public void StepRewardsNeedTheDaysVideosAndAreTakenOnce()
    {
        var first = Packs.GetPackStep(DailyPackControl.VideoTrack)!;
        Watch(first.progress - 1);
        Packs.TakeStepReward(first);
        Assert.Equal((first, false), (Packs.GetPackStep(DailyPackControl.VideoTrack), Packs.CheckHasAbleObtain(DailyPackControl.VideoTrack)));

        Watch(1);
        Assert.True(Packs.CheckHasAbleObtain(DailyPackControl.VideoTrack));
        for (var i = 0; i < 2; i++)
            Packs.TakeStepReward(first);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((first.nextID, first.reward[1]), (Packs.GetPackStep(DailyPackControl.VideoTrack)!.id, UserItemControl.I.GetItemNum(first.reward[0])));

        player.Return(TimeSpan.FromDays(1));
        first = Packs.GetPackStep(DailyPackControl.VideoTrack)!;
        Assert.Equal((1, 0f, $"0/{first.progress}"), (first.id, Packs.GetCurStepProgress(first, out var text, out _), text));

        // Half past midnight and the morning after it belong to the same day.
        player.Return(TimeSpan.FromHours(14.5));
        Watch(first.progress);
        Packs.TakeStepReward(first);
        player.Return(TimeSpan.FromHours(4));
        Assert.Equal((true, false), (Packs.IsGetPackStepRwd(first.id), Packs.CheckHasAbleObtain(DailyPackControl.VideoTrack)));
    }

    [Theory]
    [InlineData(2004, 0, false)]
    [InlineData(2005, 2, false)]
    [InlineData(2007, 2, false)]
    [InlineData(2008, 2, true)]
    public void StepRewardsShowABadgeWhenDailyPacksAreUnlocked(int won, int waiting, bool hasBank)
    {
        for (var mission = won + 1; mission <= 2010; mission++)
            PlayDataManager.Instance.SetData(StrConst.P_M2 + mission, (int)MissionFinishState.IsLock);
        Watch(Packs.GetPackStep(DailyPackControl.VideoTrack)!.progress);
        PlayDataControl.I.SetData(StrConst.PurchaseCountUSA, Packs.GetPackStep(DailyPackControl.PurchaseTrack)!.progressUSA);
        Assert.Equal(waiting, Count());
        Open(1);
        var window = WindowHands.Find<DailyPackUI>()!;
        Assert.Equal(hasBank, window.Get("BankBtn").ActiveSelf);

        // Both rewards can be taken in this window.
        foreach (var tab in (string[])["ADTog", "PayTog"])
        {
            player.Game.Tap(window.Get(tab));
            player.Game.Press(() => window.Get("TopContent").GetComponentsInChildren<KitButton>()
                .Find(static button => button.Look == ButtonLook.Take)?.SceneObject);
            player.Game.TakeRewards();
        }

        Assert.Equal(0, Count());

        static int Count() => RedDotCtr.I.GetBadge([RedDotType.StellarBank_AD, RedDotType.StellarBank_Daily]).Count;
    }

    [Theory]
    [InlineData(ELangType.ZH_CN, 250, 25000, "250/300", 50)]
    [InlineData(ELangType.EN, 250, 12345, "123.45/300", 176.55f)]
    [InlineData(ELangType.EN, 0, 50, "1.00/300", 299)]
    [InlineData(ELangType.EN, 60, 0, "10.00/300", 290)]
    [InlineData(ELangType.EN, 0, 0, "0/300", 300)]
    public void PurchaseProgressUsesTheCurrencyOfTheLanguage(ELangType language, int total, int hundredths, string text, float missing)
    {
        FerroxEntry.GetModule<LangModule>().LangType = language;
        PlayDataControl.I.SetData(StrConst.PurchaseCount, total);
        PlayDataControl.I.SetData(StrConst.PurchaseCountUSA, hundredths);
        var step = PackStepRwdDictionary.GetParam(12)!;
        Assert.Equal(1 - missing / step.progress, Packs.GetCurStepProgress(step, out var shown, out var remaining), 0.0001f);
        Assert.Equal((text, missing), (shown, remaining));
    }

    [Fact]
    public void EachPurchaseDayCountsOnceAndTheTrackRestartsAfterSeven()
    {
        for (var day = 1; day <= 7; day++)
        {
            Assert.Equal((day - 1, false), (DailyDataControl.I.GetData(StrConst.RechargeDay), Packs.CheckPaidRedDot()));
            for (var i = 0; i < 2; i++)
                PriceButton.Press(PlansPack);
            Assert.Equal((day, 1), (DailyDataControl.I.GetData(StrConst.RechargeDay), Packs.GetRechargeRewardState(day)));
            Packs.ObtainRechargeRewards(day);
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(2, Packs.GetRechargeRewardState(day));
            player.Return(TimeSpan.FromDays(1));
        }

        Assert.Equal(0, DailyDataControl.I.GetData(StrConst.RechargeDay));
    }

    [Fact]
    public void ThePrivilegePaysAtOnceAndOnEachRemainingDay()
    {
        var privilege = DailyPackControl.Privilege!;
        Assert.Equal(-1, Packs.GetPlatinumPrivilegeState());
        PriceButton.Press(privilege.pID);
        // The player comes a little later each day, so that the last reward is taken long after the hour of the purchase.
        for (var left = privilege.day; left >= 0; left--)
        {
            Assert.Equal((1, left), (Packs.GetPlatinumPrivilegeState(), Packs.GetPlatinumPrivilegeLeftDay()));
            Packs.ObtainPlatinumPrivilege(privilege);
            Assert.Equal(0, Packs.GetPlatinumPrivilegeState());
            player.Return(TimeSpan.FromHours(left > 0 ? 24.9 : 2));
        }

        Assert.Equal(-1, Packs.GetPlatinumPrivilegeState());
    }

    [Theory]
    // The second value lists the hours between visits; the list begins again at its end.
    [InlineData(15, new[] { 24 })]
    [InlineData(15, new[] { 48 })]
    [InlineData(15, new[] { 960 })]
    // Here, the clock was ahead for a while.
    [InlineData(15, new[] { 72, -48, 24 })]
    [InlineData(15, new[] { 24 }, false)]
    [InlineData(29, new[] { 48 }, true, true)]
    [InlineData(15, new[] { 48 }, true, false, true)]
    public void ThePrivilegePaysAllRewardsRegardlessOfVisits(
        int paidFor, int[] hours, bool takes = true, bool isProlonged = false, bool isOfOlderVersion = false)
    {
        var privilege = DailyPackControl.Privilege!;
        var item = privilege.rewards[0];
        PriceButton.Press(privilege.pID);
        var held = UserItemControl.I.GetItemNum(item);
        for (var visit = 0; Packs.GetPlatinumPrivilegeState() >= 0; visit++)
        {
            if (takes && Packs.GetPlatinumPrivilegeState() == 1)
                Packs.ObtainPlatinumPrivilege(privilege);
            if (isProlonged && Packs.GetPlatinumPrivilegeLeftDay() == 0)
            {
                PriceButton.Press(privilege.pID);
                isProlonged = false;
            }

            // The older version did not count the rewards that are left.
            if (isOfOlderVersion && visit == 0)
                PlayDataControl.I.SetData(StrConst.PrivilegeRewardsLeft, 0);
            TakeMails();
            player.Return(TimeSpan.FromHours(hours[visit % hours.Length]));
        }

        TakeMails();
        player.Return(TimeSpan.FromDays(40));
        TakeMails();
        Assert.Equal(paidFor * privilege.rewards[1], UserItemControl.I.GetItemNum(item) - held);

        static void TakeMails()
        {
            EmailControl.I.TryGetAllAttachment();
            TempDataManager.Instance.ObtainSaveData();
        }
    }

    [Fact]
    public void APrivilegeFromAnEarlierVersionKeepsItsLastDay()
    {
        // In that version, the privilege ended in the middle of its last day, at the hour of its purchase.
        CountdownControl.I.RegisterCDData(
            MyGlobalEventType.CD_PlatinumPrivilegeTime,
            DateTools.GetNowZero(1, 10, 0, 0),
            MyGlobalEventType.CD_PlatinumPrivilegeTime,
            []);
        player.Return(TimeSpan.FromHours(30));
        Assert.Equal((1, 0), (Packs.GetPlatinumPrivilegeState(), Packs.GetPlatinumPrivilegeLeftDay()));
        player.Return(TimeSpan.FromHours(9));
        Assert.Equal(-1, Packs.GetPlatinumPrivilegeState());
    }

    private static void Watch(int videos) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, videos, videos);

    private void Open(int tab)
    {
        FerroxEntry.GetModule<UIModule>().Show<DailyPackUI>(tab);
        player.Game.FrameUntil(static () => WindowHands.Find<DailyPackUI>() is not null);
        player.Game.Frame(40);
    }

    // Presses a button of the first pack in a list.
    private void Press<TPack>(string list, string button) where TPack : PackItem, new()
    {
        var pack = WindowHands.Find<DailyPackUI>()!.Cells<TPack>(list)[0];
        player.Game.FrameUntil(() => Finger.FindTapPosition(pack.Get(button)) is not null);
        player.Game.Tap(pack.Get(button));
        player.Game.TakeRewards();
    }
}
