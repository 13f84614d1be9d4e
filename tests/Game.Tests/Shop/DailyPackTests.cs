/*
 * Checks the daily and weekly packs, the step rewards for videos and purchases, the purchase days
 * and the paid privilege, mostly by moving the clock between visits. The run starts at a fixed
 * time, and CloseAndRestart adds hours to it, so the expected values depend on the sum of all
 * earlier restarts in a test. Some tests press buttons in DailyPackUI through OpenWindow and
 * PressAndTakeRewards, while others call DailyPackControl directly. Rewards taken by direct calls
 * are held in TempDataManager, so those tests call ObtainSaveData before they count items.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class DailyPackTests : IDisposable
{
    private const int VideoTicketItemId = 1004;
    private const int FreePackId = 101;
    private const int WeekPackId = 111;
    private const int PlansPackId = 1;
    private const int KestrelPlansItemId = 5002;
    /// <summary>
    /// The hour and the weekday both matter: tests add hours to 10:00 to land just before or after
    /// a daily change, and count on from Tuesday to reach a new week.
    /// </summary>
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(Morning, static () =>
    {
        // The player field is still being initialised here, so the platform has to be reached
        // through NativeBridge.Current.
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public DailyPackTests()
    {
        // Passes missions up to 2010, which unlocks what the tests need. A test about unlocking
        // has to lock missions again.
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= 2010))
            PlayDataManager.Instance.SetMissionPass(mission);
        ReachedGoals.MarkRewardsAsTaken();
        Diamonds.GiveToPlayer(10_000);
    }

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void BothDailyPacksCanBeTakenOnceUntilTheNextMorning(bool isWithoutVideos)
    {
        // Replaces the answer given at the start. With videos, the two packs take two presses, one
        // on each button; without them, a single press on ADBuyBtn takes both, and the count goes
        // from 2 to 0.
        player.Game.Platform.Answers["getRemoveAdsState"] = isWithoutVideos ? 1 : 0;
        VideoTicketItemId.GiveToPlayer(1);
        Assert.Equal((2, true, true), GetFreePackState());
        OpenWindow(1);
        if (!isWithoutVideos)
        {
            PressAndTakeRewards<DailyPackItem>("ADScroll", "BuyBtn");
            Assert.Equal((1, false, true), GetFreePackState());
        }

        PressAndTakeRewards<DailyPackItem>("ADScroll", "ADBuyBtn");
        // Two gifts fill a step, whose reward the badge now counts.
        Assert.Equal("1", WindowActions.FindWindow<DailyPackUI>()!.Get("BankBtn").GetComponentInChildren<KitBadge>()?.Content);
        Assert.Equal((0, false, true), GetFreePackState());
        // From 10:00, 17.5 hours lead to 03:30 on the next day, when the packs are still used up.
        // One more hour leads to 04:30, when both are back, so the packs do not change at
        // midnight.
        player.CloseAndRestart(TimeSpan.FromHours(17.5));
        Assert.Equal((0, false, true), GetFreePackState());
        player.CloseAndRestart(TimeSpan.FromHours(1));
        Assert.Equal((2, true, true), GetFreePackState());

        // Returns the packs left, whether one is free, and whether the badge for daily packs is
        // on. The last value stays true here even when no pack is left.
        static (int, bool, bool) GetFreePackState() => (
            DailyPackControl.GetCurPackRemainCount(FreePackId),
            DailyPackControl.CheckDailyPackFreeCount(FreePackId),
            DailyPackControl.CheckPackEnable(DailyPackControl.DailyPackType));
    }

    [Fact]
    public void VideosOnThreeDaysEarnAWeeklyPackOnce()
    {
        for (var day = 0; day < 4; day++)
        {
            // The badge is shown as long as a video still counts for the weekly pack.
            Assert.Equal(day < 3, DailyPackControl.CheckPackEnable(DailyPackControl.WeeklyPackType));
            // Three videos a day are reported for each pack, yet the pack is earned on the third
            // day and no sooner. More videos on one day must not speed it up, and those on the
            // fourth day must not pay again.
            for (var i = 0; i < 3; i++)
                foreach (var pack in DailyPackControl.GetADWeekLst())
                    DailyPackControl.OnPackVideoWatched(DailyPackDictionary.GetParam(pack)!);
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(day < 2 ? (0, 1) : (2, 0), (UserItemControl.I.GetItemNum(KestrelPlansItemId), DailyPackControl.GetCurPackRemainCount(WeekPackId)));
            player.CloseAndRestart(TimeSpan.FromDays(1));
        }

        // The test began on a Tuesday, and all days until now belonged to the same week. Now a new week has begun.
        player.CloseAndRestart(TimeSpan.FromDays(2));
        // Four restarts lead from Tuesday to Saturday, and two more days to Monday. The pack can
        // be earned again, and its badge is back.
        Assert.Equal((1, true), (DailyPackControl.GetCurPackRemainCount(WeekPackId), DailyPackControl.CheckPackEnable(DailyPackControl.WeeklyPackType)));
    }

    [Fact]
    public void APressCountsOnlyTheVideosAWeeklyPackStillNeeds()
    {
        // Stores four counted videos for this pack, so that a single one completes it.
        DailyDataControl.I.SetData(StrConst.ADWeekPackHeapCount + WeekPackId, 4);
        OpenWindow(2);
        PressAndTakeRewards<WeeklyAdItem>("ADWeekScroll", "Unlock");
        // Without videos to watch, one press could count for several. It must report just the one
        // that was missing, since the number of watched videos also feeds other rewards.
        Assert.Equal((2, 1), (UserItemControl.I.GetItemNum(KestrelPlansItemId), DailyDataControl.I.GetDailyQuestCount(nameof(PlayEvent.A_AD_Watch))));
    }

    [Fact]
    public void TheStarBankOpensOnATabWithAClaimableReward()
    {
        // Fills both purchase counters, so that a purchase reward is ready whichever currency is
        // used. The window is asked for the video track, which has nothing to take, and must
        // switch to the purchase tab.
        PlayDataControl.I.AddData(StrConst.PurchaseCount, 1000);
        PlayDataControl.I.AddData(StrConst.PurchaseCountUSA, 100_000);
        FerroxEntry.GetModule<UIModule>().Show<StellarBank>(DailyPackControl.VideoRewardTrack);
        player.Game.RunUntil(static () => WindowActions.FindWindow<StellarBank>() is not null);
        Assert.True(WindowActions.FindWindow<StellarBank>()!.Get<Toggle>("T_Purchase").IsOn);
    }

    [Fact]
    public void StepRewardsNeedTheDaysVideosAndAreTakenOnce()
    {
        var first = DailyPackControl.GetPackStep(DailyPackControl.VideoRewardTrack)!;
        // One video short of the step, so the claim below must change nothing and the same step
        // must still be current.
        ReportWatchedVideos(first.progress - 1);
        DailyPackControl.ClaimStepReward(first);
        Assert.Equal(
            (first, false),
            (DailyPackControl.GetPackStep(DailyPackControl.VideoRewardTrack), DailyPackControl.CheckHasAbleObtain(DailyPackControl.VideoRewardTrack)));

        ReportWatchedVideos(1);
        Assert.True(DailyPackControl.CheckHasAbleObtain(DailyPackControl.VideoRewardTrack));
        // Claims the same step twice. The item count below equals a single payment, and the track
        // has moved on by one step.
        for (var i = 0; i < 2; i++)
            DailyPackControl.ClaimStepReward(first);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(
            (first.nextID, first.reward[1]),
            (DailyPackControl.GetPackStep(DailyPackControl.VideoRewardTrack)!.id, UserItemControl.I.GetItemNum(first.reward[0])));

        player.CloseAndRestart(TimeSpan.FromDays(1));
        first = DailyPackControl.GetPackStep(DailyPackControl.VideoRewardTrack)!;
        // Tuple elements are evaluated from left to right, so the text is already set by the call
        // when it is read as the last element.
        Assert.Equal((1, 0f, $"0/{first.progress}"), (first.id, DailyPackControl.GetCurStepProgress(first, out var text, out _), text));

        // Half past midnight and the morning after it belong to the same day.
        player.CloseAndRestart(TimeSpan.FromHours(14.5));
        ReportWatchedVideos(first.progress);
        DailyPackControl.ClaimStepReward(first);
        player.CloseAndRestart(TimeSpan.FromHours(4));
        // The clock now shows 04:30. Daily packs change between 03:30 and 04:30, but a step taken
        // after midnight must still count as taken.
        Assert.Equal((true, false), (DailyPackControl.IsGetPackStepRwd(first.id), DailyPackControl.CheckHasAbleObtain(DailyPackControl.VideoRewardTrack)));
    }

    [Theory]
    [InlineData(2004, 0, false)]
    [InlineData(2005, 2, false)]
    [InlineData(2007, 2, false)]
    [InlineData(2008, 2, true)]
    public void StepRewardsShowABadgeWhenDailyPacksAreUnlocked(int won, int waiting, bool hasBank)
    {
        // The constructor passed all missions up to 2010, so those after the last one won are
        // locked again. The values of a row are that mission, the number on the badge and whether
        // the bank button shows: rewards count from 2005 on, the button from 2008 on.
        for (var mission = won + 1; mission <= 2010; mission++)
            PlayDataManager.Instance.SetData(StrConst.P_M2 + mission, (int)MissionFinishState.IsLock);
        ReportWatchedVideos(DailyPackControl.GetPackStep(DailyPackControl.VideoRewardTrack)!.progress);
        PlayDataControl.I.SetData(StrConst.PurchaseCountUSA, DailyPackControl.GetPackStep(DailyPackControl.PurchaseRewardTrack)!.progressUSA);
        Assert.Equal(waiting, GetNumberOnBadge());
        OpenWindow(1);
        var window = WindowActions.FindWindow<DailyPackUI>()!;
        Assert.Equal(hasBank, window.Get("BankBtn").ActiveSelf);

        // Both rewards can be taken in this window.
        foreach (var tab in (string[])["ADTog", "PayTog"])
        {
            // This runs in all four cases, so even with 2004, where the badge shows 0, the window
            // itself must hand out both rewards.
            player.Game.Tap(window.Get(tab));
            player.Game.Press(() => window.Get("TopContent").GetComponentsInChildren<KitButton>()
                .Find(static button => button.Look == ButtonLook.Take)?.SceneObject);
            player.Game.TakeRewards();
        }

        Assert.Equal(0, GetNumberOnBadge());

        static int GetNumberOnBadge() => RedDotCtr.I.GetBadge([RedDotType.StellarBank_AD, RedDotType.StellarBank_Daily]).Count;
    }

    /// <summary>
    /// The USA counter holds hundredths, so 12345 reads as 123.45, and 300 - 123.45 leaves 176.55.
    /// An amount of 0.50 is raised to 1.00. If that counter is empty, the other total is converted,
    /// 60 to 10.00. Only if both are zero does the text show a plain 0.
    /// </summary>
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
        // The expected progress comes from the missing amount, so the bar, the text and the rest
        // must agree with each other.
        Assert.Equal(1 - missing / step.progress, DailyPackControl.GetCurStepProgress(step, out var shown, out var remaining), 0.0001f);
        Assert.Equal((text, missing), (shown, remaining));
    }

    [Fact]
    public void EachPurchaseDayCountsOnceAndTheTrackRestartsAfterSeven()
    {
        for (var day = 1; day <= 7; day++)
        {
            Assert.Equal((day - 1, false), (DailyDataControl.I.GetData(StrConst.RechargeDay), DailyPackControl.CheckPaidRedDot()));
            // Buys twice on the same day, but the day must count once.
            for (var i = 0; i < 2; i++)
                PurchaseSimulator.Buy(PlansPackId);
            // State 1 means that the day's reward is ready, and state 2 that it has been taken.
            // The badge check at the top of the loop relies on the reward being taken each day.
            Assert.Equal((day, 1), (DailyDataControl.I.GetData(StrConst.RechargeDay), DailyPackControl.GetRechargeRewardState(day)));
            DailyPackControl.ObtainRechargeRewards(day);
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(2, DailyPackControl.GetRechargeRewardState(day));
            player.CloseAndRestart(TimeSpan.FromDays(1));
        }

        // The restart after the seventh day has begun a new track, so no day is counted.
        Assert.Equal(0, DailyDataControl.I.GetData(StrConst.RechargeDay));
    }

    [Fact]
    public void ThePrivilegePaysAtOnceAndOnEachRemainingDay()
    {
        var privilege = DailyPackControl.Privilege!;
        Assert.Equal(-1, DailyPackControl.GetPlatinumPrivilegeState());
        PurchaseSimulator.Buy(privilege.pID);
        // The player comes a little later each day, so that the last reward is taken long after the hour of the purchase.
        for (var left = privilege.day; left >= 0; left--)
        {
            // State 1 means a reward is ready, 0 that today's is taken, and -1 that no privilege
            // runs. The countdown includes day 0, so there is one reward more than the value of
            // day.
            Assert.Equal((1, left), (DailyPackControl.GetPlatinumPrivilegeState(), DailyPackControl.GetPlatinumPrivilegeLeftDay()));
            DailyPackControl.ObtainPlatinumPrivilege(privilege);
            Assert.Equal(0, DailyPackControl.GetPlatinumPrivilegeState());
            // Each visit comes 0.9 hours later than the one before. The last, shorter step has to
            // cross midnight, because the privilege lasts to the end of its final day.
            player.CloseAndRestart(TimeSpan.FromHours(left > 0 ? 24.9 : 2));
        }

        Assert.Equal(-1, DailyPackControl.GetPlatinumPrivilegeState());
    }

    /// <summary>
    /// The first value is the number of rewards in total: 15 for one purchase, 29 if a second one
    /// on the last day adds 14 more. Gaps of 48 hours skip every other day, and 960 hours skip the
    /// whole term, yet the total must stay the same.
    /// </summary>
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
        PurchaseSimulator.Buy(privilege.pID);
        var held = UserItemControl.I.GetItemNum(item);
        // Runs until the privilege has ended. The visit number also picks the next gap, so the
        // list 72, -48, 24 moves the clock back on every third restart.
        for (var visit = 0; DailyPackControl.GetPlatinumPrivilegeState() >= 0; visit++)
        {
            if (takes && DailyPackControl.GetPlatinumPrivilegeState() == 1)
                DailyPackControl.ObtainPlatinumPrivilege(privilege);
            if (isProlonged && DailyPackControl.GetPlatinumPrivilegeLeftDay() == 0)
            {
                // Buys again on the last day, when none are left. Clearing the flag keeps this to
                // one purchase.
                PurchaseSimulator.Buy(privilege.pID);
                isProlonged = false;
            }

            // The older version did not count the rewards that are left.
            if (isOfOlderVersion && visit == 0)
                PlayDataControl.I.SetData(StrConst.PrivilegeRewardsLeft, 0);
            TakeMailRewards();
            player.CloseAndRestart(TimeSpan.FromHours(hours[visit % hours.Length]));
        }

        TakeMailRewards();
        // Long after the end, nothing more may arrive, neither twice nor late.
        player.CloseAndRestart(TimeSpan.FromDays(40));
        TakeMailRewards();
        // Rewards taken by hand and those sent by mail go to the same item, so only their sum is
        // compared. The held amount was read after the first purchase and before the first reward.
        Assert.Equal(paidFor * privilege.rewards[1], UserItemControl.I.GetItemNum(item) - held);

        static void TakeMailRewards()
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
        // The stored end is 10:00 on the next day. After 30 hours it is 16:00 on that day, past
        // the stored end, yet the last reward is still ready. Nine more hours lead to 01:00, and
        // the privilege is over.
        player.CloseAndRestart(TimeSpan.FromHours(30));
        Assert.Equal((1, 0), (DailyPackControl.GetPlatinumPrivilegeState(), DailyPackControl.GetPlatinumPrivilegeLeftDay()));
        player.CloseAndRestart(TimeSpan.FromHours(9));
        Assert.Equal(-1, DailyPackControl.GetPlatinumPrivilegeState());
    }

    /// <summary>
    /// Reports videos without showing any, so only the listeners of this event see them.
    /// </summary>
    private static void ReportWatchedVideos(int videos)
        => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, videos, videos);

    private void OpenWindow(int tab)
    {
        FerroxEntry.GetModule<UIModule>().Show<DailyPackUI>(tab);
        player.Game.RunUntil(static () => WindowActions.FindWindow<DailyPackUI>() is not null);
        player.Game.RunFrames(40);
    }

    // Presses a button of the first pack in a list.
    private void PressAndTakeRewards<TPack>(string list, string button) where TPack : PackItem, new()
    {
        // The list must not be empty, so the window has to be open on the right tab.
        var pack = WindowActions.FindWindow<DailyPackUI>()!.Cells<TPack>(list)[0];
        // Waits until a tap can reach the button; before that, it could land on something that
        // covers it.
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(pack.Get(button)) is not null);
        player.Game.Tap(pack.Get(button));
        player.Game.TakeRewards();
    }
}
