/*
 * Tests a pass whose seasons last 14 days: levels gained from points, a free and a paid reward
 * track, missions, and the windows that show them. xUnit builds a new instance for each test case,
 * so a case starts with its own PlayerRun at FirstDay and 10,000 diamonds. The tests change state
 * through the game's singletons and read it back, often after CloseAndRestart, which can also move
 * the clock on. Claimed rewards wait in TempDataManager until ObtainSaveData hands them over, so
 * owned items are counted after that call. PassFundTests uses two of the static helpers, too.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PassCheckTests : IDisposable
{
    private const int UnlockMissionId = 1010;
    private const int PointsItemId = 1061;
    private static readonly DateTime FirstDay = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(FirstDay);

    public PassCheckTests() => Diamonds.GiveToPlayer(10_000);

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachPassSeasonStartsAnewAndTheFirstFollowsTheLast()
    {
        // Season 1 comes again after season 4. A round ends with points, the paid track, a claimed
        // level and a raised counter, so the zeros checked at the start of the next round show
        // that nothing is carried over.
        foreach (var loop in (int[])[1, 2, 3, 4, 1])
        {
            Assert.Equal(
                (loop, 0, 0, false),
                (PassCheckControl.LoopIndex, PassCheckControl.CurLv, PassCheckControl.GetRewardState(1), PassCheckControl.IsQualify));
            // Mission ids are the season times 1000 plus a place, such as 3001 for the first
            // mission of season 3. Its progress must be 0 although P_M1Count was raised by 5 in
            // the round before.
            Assert.Equal(0, PassCheckControl.GetCurMissionProgress(PassCheckControl.missionDic[loop * 1000 + 1]));
            Assert.Equal(loop * 1000 + 1, PassCheckControl.GetRwdLst()[0].id);
            PassCheckControl.AddExp(100);
            PurchaseSimulator.Buy(PassCheckControl.PaidTrackProductId);
            Assert.True(PassCheckControl.ReceiveReward(1, byVideo: false));
            PlayDataControl.I.AddData("P_M1Count", 5);
            player.CloseAndRestart(TimeSpan.FromDays(14));
        }
    }

    [Fact]
    public void TheOpenPassSwitchesToTheNewSeasonAtMidnight()
    {
        // Seasons change at midnight.
        player.CloseAndRestart(TimeSpan.FromDays(14) - FirstDay.TimeOfDay - TimeSpan.FromSeconds(20));
        PassCheckControl.AddExp(100);
        OpenPass();
        // The end is read once before the wait, so the condition compares the clock with a fixed
        // moment and not with a property that depends on the current season.
        var end = PassCheckControl.EndTime;
        player.Game.RunUntil(() => ServerControl.GetServerTimeLocal() >= end);
        Assert.Equal(
            (2, 0, "Pass_Season2"),
            (PassCheckControl.LoopIndex, PassCheckControl.CurLv, WindowActions.FindWindow<PassCheckUI>()!.Get<LocalisedText>("Season").Key));
        // Points and a purchase made right after the switch must be saved under season 2. The
        // restart moves no time on, so it tests the saved data alone.
        PassCheckControl.AddExp(100);
        PurchaseSimulator.Buy(PassCheckControl.PaidTrackProductId);
        player.CloseAndRestart();
        Assert.Equal((2, 1, true), (PassCheckControl.LoopIndex, PassCheckControl.CurLv, PassCheckControl.IsQualify));
    }

    [Theory]
    [InlineData(typeof(BuyMedalUI))]
    [InlineData(typeof(BuyExpUI))]
    public void OpenPurchaseWindowsShowTheNewSeasonAsSoonAsItBegins(Type offer)
    {
        // From 10:00 on the first day, 14 days less 10 hours and 20 seconds lead to 23:59:40 on
        // the fourteenth day. The windows can thus be opened in the old season and are still open
        // when it ends.
        player.CloseAndRestart(TimeSpan.FromDays(14) - FirstDay.TimeOfDay - TimeSpan.FromSeconds(20));
        PassCheckControl.AddExp(500);
        OpenPass();
        var last = ReadContents(OpenPurchaseWindow());
        var end = PassCheckControl.EndTime;
        player.Game.RunUntil(() => ServerControl.GetServerTimeLocal() >= end);
        player.Game.RunFrames(30);
        Assert.Equal("0", WindowActions.FindWindow<PassCheckUI>()!.Get<MedalExpUI>("ExpPart").LevelTxt.Content);
        // The window must still be open here, because the change of season has to update it and
        // not close it.
        var next = ReadContents(FerroxEntry.GetModule<UIModule>().GetUI(offer.Name)!);
        Assert.NotEqual(last, next);
        // A window opened after the change serves as the model: the one that stayed open must show
        // the same texts and pictures. The wait makes sure that the old window is gone before the
        // new one is opened.
        FerroxEntry.GetModule<UIModule>().GetUI(offer.Name)!.CloseSelf();
        player.Game.RunUntil(() => FerroxEntry.GetModule<UIModule>().GetUI(offer.Name) is null);
        Assert.Equal(ReadContents(OpenPurchaseWindow()), next);

        BaseUI OpenPurchaseWindow()
        {
            var window = FerroxEntry.GetModule<UIModule>().Open(offer.Namespace!, offer.Name)!;
            player.Game.RunUntil(() => window.isInstance);
            player.Game.RunFrames(30);
            return window;
        }

        // Returns all texts of the window, and the names of its pictures.
        static string ReadContents(BaseUI window) => string.Join('\n',
            window.gameObject.GetComponentsInChildren<Text>()
                .Select(static text => text.Content)
                .Concat(window.gameObject.GetComponentsInChildren<Image>().Select(static image => image.Sprite?.Name)));
    }

    /// <param name="days">How many days pass until the player comes back.</param>
    [Theory]
    [InlineData(14, false)]
    [InlineData(60, true)]
    public void UnclaimedSeasonRewardsAreGivenAtHomeAfterTheSeason(int days, bool hasTrack)
    {
        WinMissionsUpTo(UnlockMissionId - 1);
        if (hasTrack)
            PurchaseSimulator.Buy(PassCheckControl.PaidTrackProductId);
        PassCheckControl.AddExp(350);
        // Takes the first five levels, so that the sixth is the one left unclaimed when the season
        // ends.
        Assert.All(Enumerable.Range(1, 5), static level => Assert.True(PassCheckControl.ReceiveReward(level, byVideo: false)));
        TempDataManager.Instance.ObtainSaveData();
        // The last battle before the end opens the pass and finishes a mission, which leads to the sixth level.
        WinMissionsUpTo(UnlockMissionId);
        var row = PassCheckControl.GetRwdLst()[5];
        var (free, paid) = (GetOwnedCount(row.rewardIDLst), GetOwnedCount(row.advancedRewardLst));

        // The second visit passes no time and expects the same counts, so a reward paid twice
        // would fail. Four seasons take 56 days, so after 60 days season 1 runs again, and the
        // season's number alone cannot tell old progress from new.
        for (var visit = 0; visit < 2; visit++)
        {
            player.CloseAndRestart(TimeSpan.FromDays(visit == 0 ? days : 0));
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(
                (0, free + row.rewardIDLst[1], paid + (hasTrack ? row.advancedRewardLst[1] : 0)),
                (PassCheckControl.CurLv, GetOwnedCount(row.rewardIDLst), GetOwnedCount(row.advancedRewardLst)));
        }
    }

    /// <summary>
    /// Level 1 takes 60 points. With 150 points, 26 are left at level 2, so that level takes 64.
    /// The last level is reached at 2780, and points beyond it are dropped: 9999 also ends at level
    /// 30 with a rest of 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(59, 0, 59)]
    [InlineData(60, 1, 0)]
    [InlineData(150, 2, 26)]
    [InlineData(2779, 29, 99)]
    [InlineData(2780, 30, 0)]
    [InlineData(9999, 30, 0)]
    public void PointsBringLevels(int points, int level, int rest)
    {
        // With autoConsume the points become pass progress at once, so none of the item may remain
        // in the player's stock.
        UserItemControl.I.AddItem(PointsItemId, points, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal((level, rest, 0), (PassCheckControl.CurLv, PassCheckControl.CurExp, UserItemControl.I.GetItemNum(PointsItemId)));
        player.CloseAndRestart();
        Assert.Equal((level, rest), (PassCheckControl.CurLv, PassCheckControl.CurExp));
    }

    [Fact]
    public void APassLevelPaysOnceAndOnceMoreWithThePaidTrack()
    {
        var row = PassCheckControl.GetRwdLst()[2];
        PassCheckControl.AddExp(500);
        // Tuple parts are evaluated from left to right, so the claim is made before the items are
        // counted.
        Assert.Equal((true, 1), (TryTakeReward(), GetOwnedCount(row.rewardIDLst)));
        Assert.Equal((false, 1, 0), (TryTakeReward(), GetOwnedCount(row.rewardIDLst), GetOwnedCount(row.advancedRewardLst)));

        // Buys the paid track in its window, as players do.
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        OpenPass();
        player.Game.Press<PassCheckUI>("UnLockBtn");
        player.Game.RunUntil(static () => WindowActions.FindWindow<BuyMedalUI>() is not null);
        player.Game.RunFrames(40);
        player.Game.Press<BuyMedalUI>("BuyBtn");
        player.Game.RunUntil(static () => WindowActions.FindWindow<BuyMedalUI>() is null);
        Assert.Equal((diamonds - 800, true), (UserItemControl.I.GetItemNum(Diamonds), PassCheckControl.IsQualify));
        Assert.False(WindowActions.FindWindow<PassCheckUI>()!.Get("UnLockBtn").ActiveSelf);
        // The first round pays the paid track's part and leaves the free part at 1. The second
        // round also returns true but pays nothing, so the counts, and not the result, prove that
        // a reward is paid once.
        for (var i = 0; i < 2; i++)
            Assert.Equal((true, 1, 1), (TryTakeReward(), GetOwnedCount(row.rewardIDLst), GetOwnedCount(row.advancedRewardLst)));

        static bool TryTakeReward()
        {
            var isTaken = PassCheckControl.ReceiveReward(3, byVideo: false);
            TempDataManager.Instance.ObtainSaveData();
            return isTaken;
        }
    }

    [Fact]
    public void ALevelWithoutARewardCannotBeClaimed()
    {
        // The pass ends at level 30, so 31 is the first level without a row of rewards.
        Assert.False(PassCheckControl.ReceiveReward(31, byVideo: false));
        Assert.Equal(0, PassCheckControl.GetRewardState(31));
    }

    [Fact]
    public void FinishedMissionsPayAtHomeAndLeadToTheNext()
    {
        const int Ten = 1001;
        const int TwentyFive = 1002;
        Assert.DoesNotContain(TwentyFive, PassCheckControl.GetMissionLst());
        WinMissionsUpTo(UnlockMissionId - 1);
        Assert.Equal(Ten, PassCheckControl.GetMissionLst()[0]);
        // One mission short of the unlock, this call must claim nothing.
        PassCheckControl.CheckMissionObtain();
        Assert.False(PassCheckControl.IsMissionGeted(Ten));
        WinMissionsUpTo(UnlockMissionId);
        Assert.True(NeedsAttention(RedDotType.PassCheckMission));
        for (var i = 0; i < 2; i++)
            PassCheckControl.CheckMissionObtain();
        // The mission pays 100 points once, although it was claimed twice: 60 go into level 1 and
        // 40 remain.
        Assert.Equal(
            (true, 1, 40, false),
            (PassCheckControl.IsMissionGeted(Ten), PassCheckControl.CurLv, PassCheckControl.CurExp, NeedsAttention(RedDotType.PassCheckMission)));
        Assert.True(NeedsAttention(RedDotType.PassCheckRwd));
        // A claimed mission moves to the end of the list, and the one that follows it takes the
        // first place.
        Assert.Equal((TwentyFive, Ten), (PassCheckControl.GetMissionLst()[0], PassCheckControl.GetMissionLst()[^1]));
    }

    [Fact]
    public void MedalsFlyFromAClaimedMissionOnlyWhileThePassIsOpen()
    {
        OpenPass();
        PassCheckControl.UnLockAllMission();
        WindowActions.FindWindow<PassCheckUI>()!.Get<Toggle>("missionTog").IsOn = true;
        player.Game.RunFrames(30);
        TapReward();
        Assert.InRange(CountFlyingIcons(), 5, 20);
        player.Game.RunFrames(90);
        Assert.Equal(0, CountFlyingIcons());

        TapReward();
        // The pass closes 25 frames after the tap, when icons were still flying in the first try.
        // They must vanish with the window and cause no errors.
        player.Game.Press<PassCheckUI>("ReturnBtn");
        player.Game.RunFrames(15);
        Assert.Equal(0, CountFlyingIcons());
        Assert.Empty(player.Game.Errors);

        void TapReward()
        {
            player.Game.Tap(WindowActions.FindWindow<PassCheckUI>()!.Cells<MedalMissionItem>("MissionScroll")[0].Get("Btn_Available"));
            player.Game.RunFrames(25);
        }

        // Looks under the root of the image pool and not in the window, so icons left over after
        // the pass has closed would still be counted.
        static int CountFlyingIcons() => NewObjectPoolMgr.Instance.ImagePool.GetPoolRoot().SceneObject.GetComponentsInChildren<BezierMove>().Count;
    }

    /// <summary>
    /// Dividing an id by 1000 gives its season, so 1001 and 1002 fall into group 1. The 2400 points
    /// of a season's missions are 380 fewer than level 30 takes.
    /// </summary>
    [Fact]
    public void TheMissionsOfEachPassSeasonBringTheSameTotalOfPoints()
        => Assert.All(
            MedalMissionDictionary.GetParamList().GroupBy(static mission => mission.id / 1000),
            static season => Assert.Equal(2400, season.Sum(static mission => mission.reward[1])));

    /// <summary>
    /// Goes through the normal missions from the start on every call, so a second call with a
    /// higher id also passes the earlier ones again.
    /// </summary>
    internal static void WinMissionsUpTo(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMissionMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    internal static bool NeedsAttention(RedDotType kind) => RedDotCtr.I.GetBadge([kind]).NeedsAttention;

    /// <summary>
    /// A reward is a pair of item id and amount; this counts what the player owns of that item,
    /// whatever its source.
    /// </summary>
    private static int GetOwnedCount(int[] reward) => UserItemControl.I.GetItemNum(reward[0]);

    private void OpenPass()
    {
        PassCheckControl.OpenPassCheckUI();
        player.Game.RunUntil(static () => WindowActions.FindWindow<PassCheckUI>() is not null);
    }
}
