using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PassCheckTests : IDisposable
{
    private const int PassOpens = 1010;
    private const int Points = 1061;
    private static readonly DateTime FirstDay = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(FirstDay);

    public PassCheckTests() => Diamonds.Hold(10_000);

    private static PassCheckControl Pass => PassCheckControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachPassSeasonStartsAnewAndTheFirstFollowsTheLast()
    {
        foreach (var loop in (int[])[1, 2, 3, 4, 1])
        {
            Assert.Equal((loop, 0, 0, false), (Pass.LoopIndex, Pass.CurLv, Pass.GetRewardState(1), Pass.IsQualify));
            Assert.Equal(0, Pass.GetCurMissionProgress(Pass.missionDic[loop * 1000 + 1]));
            Assert.Equal(loop * 1000 + 1, Pass.GetRwdLst()[0].id);
            Pass.AddExp(100);
            PriceButton.Press(PassCheckControl.PaidTrackProductId);
            Assert.True(Pass.ReceiveReward(1, byVideo: false));
            PlayDataControl.I.AddData("P_M1Count", 5);
            player.Return(TimeSpan.FromDays(14));
        }
    }

    [Fact]
    public void TheOpenPassSwitchesToTheNewSeasonAtMidnight()
    {
        // Seasons change at midnight.
        player.Return(TimeSpan.FromDays(14) - FirstDay.TimeOfDay - TimeSpan.FromSeconds(20));
        Pass.AddExp(100);
        OpenPass();
        var end = Pass.EndTime;
        player.Game.FrameUntil(() => ServerControl.GetServerTimeLocal() >= end);
        Assert.Equal((2, 0, "Pass_Season2"), (Pass.LoopIndex, Pass.CurLv, WindowHands.Find<PassCheckUI>()!.Get<LocalisedText>("Season").Key));
        Pass.AddExp(100);
        PriceButton.Press(PassCheckControl.PaidTrackProductId);
        player.Return();
        Assert.Equal((2, 1, true), (Pass.LoopIndex, Pass.CurLv, Pass.IsQualify));
    }

    [Theory]
    [InlineData(typeof(BuyMedalUI))]
    [InlineData(typeof(BuyExpUI))]
    public void OpenPurchaseWindowsShowTheNewSeasonAsSoonAsItBegins(Type offer)
    {
        player.Return(TimeSpan.FromDays(14) - FirstDay.TimeOfDay - TimeSpan.FromSeconds(20));
        Pass.AddExp(500);
        OpenPass();
        var last = Read(Open());
        var end = Pass.EndTime;
        player.Game.FrameUntil(() => ServerControl.GetServerTimeLocal() >= end);
        player.Game.Frame(30);
        Assert.Equal("0", WindowHands.Find<PassCheckUI>()!.Get<MedalExpUI>("ExpPart").LevelTxt.Content);
        var next = Read(FerroxEntry.GetModule<UIModule>().GetUI(offer.Name)!);
        Assert.NotEqual(last, next);
        FerroxEntry.GetModule<UIModule>().GetUI(offer.Name)!.CloseSelf();
        player.Game.FrameUntil(() => FerroxEntry.GetModule<UIModule>().GetUI(offer.Name) is null);
        Assert.Equal(Read(Open()), next);

        BaseUI Open()
        {
            var window = FerroxEntry.GetModule<UIModule>().Open(offer.Namespace!, offer.Name)!;
            player.Game.FrameUntil(() => window.isInstance);
            player.Game.Frame(30);
            return window;
        }

        // Returns all texts of the window, and the names of its pictures.
        static string Read(BaseUI window) => string.Join('\n',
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
        WinUpTo(PassOpens - 1);
        if (hasTrack)
            PriceButton.Press(PassCheckControl.PaidTrackProductId);
        Pass.AddExp(350);
        Assert.All(Enumerable.Range(1, 5), static level => Assert.True(Pass.ReceiveReward(level, byVideo: false)));
        TempDataManager.Instance.ObtainSaveData();
        // The last battle before the end opens the pass and finishes a mission, which leads to the sixth level.
        WinUpTo(PassOpens);
        var row = Pass.GetRwdLst()[5];
        var (free, paid) = (Held(row.rewardIDLst), Held(row.advancedRewardLst));

        for (var visit = 0; visit < 2; visit++)
        {
            player.Return(TimeSpan.FromDays(visit == 0 ? days : 0));
            TempDataManager.Instance.ObtainSaveData();
            Assert.Equal(
                (0, free + row.rewardIDLst[1], paid + (hasTrack ? row.advancedRewardLst[1] : 0)),
                (Pass.CurLv, Held(row.rewardIDLst), Held(row.advancedRewardLst)));
        }
    }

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
        UserItemControl.I.AddItem(Points, points, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal((level, rest, 0), (Pass.CurLv, Pass.CurExp, UserItemControl.I.GetItemNum(Points)));
        player.Return();
        Assert.Equal((level, rest), (Pass.CurLv, Pass.CurExp));
    }

    [Fact]
    public void APassLevelPaysOnceAndOnceMoreWithThePaidTrack()
    {
        var row = Pass.GetRwdLst()[2];
        Pass.AddExp(500);
        Assert.Equal((true, 1), (Take(), Held(row.rewardIDLst)));
        Assert.Equal((false, 1, 0), (Take(), Held(row.rewardIDLst), Held(row.advancedRewardLst)));

        // Buys the paid track in its window, as players do.
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        OpenPass();
        player.Game.Press<PassCheckUI>("UnLockBtn");
        player.Game.FrameUntil(static () => WindowHands.Find<BuyMedalUI>() is not null);
        player.Game.Frame(40);
        player.Game.Press<BuyMedalUI>("BuyBtn");
        player.Game.FrameUntil(static () => WindowHands.Find<BuyMedalUI>() is null);
        Assert.Equal((diamonds - 800, true), (UserItemControl.I.GetItemNum(Diamonds), Pass.IsQualify));
        Assert.False(WindowHands.Find<PassCheckUI>()!.Get("UnLockBtn").ActiveSelf);
        for (var i = 0; i < 2; i++)
            Assert.Equal((true, 1, 1), (Take(), Held(row.rewardIDLst), Held(row.advancedRewardLst)));

        static bool Take()
        {
            var isTaken = Pass.ReceiveReward(3, byVideo: false);
            TempDataManager.Instance.ObtainSaveData();
            return isTaken;
        }
    }

    [Fact]
    public void ALevelWithoutARewardCannotBeClaimed()
    {
        Assert.False(Pass.ReceiveReward(31, byVideo: false));
        Assert.Equal(0, Pass.GetRewardState(31));
    }

    [Fact]
    public void FinishedMissionsPayAtHomeAndLeadToTheNext()
    {
        const int Ten = 1001;
        const int TwentyFive = 1002;
        Assert.DoesNotContain(TwentyFive, Pass.GetMissionLst());
        WinUpTo(PassOpens - 1);
        Assert.Equal(Ten, Pass.GetMissionLst()[0]);
        Pass.CheckMissionObtain();
        Assert.False(Pass.IsMissionGeted(Ten));
        WinUpTo(PassOpens);
        Assert.True(IsLit(RedDotType.PassCheckMission));
        for (var i = 0; i < 2; i++)
            Pass.CheckMissionObtain();
        Assert.Equal((true, 1, 40, false), (Pass.IsMissionGeted(Ten), Pass.CurLv, Pass.CurExp, IsLit(RedDotType.PassCheckMission)));
        Assert.True(IsLit(RedDotType.PassCheckRwd));
        Assert.Equal((TwentyFive, Ten), (Pass.GetMissionLst()[0], Pass.GetMissionLst()[^1]));
    }

    [Fact]
    public void MedalsFlyFromAClaimedMissionOnlyWhileThePassIsOpen()
    {
        OpenPass();
        Pass.UnLockAllMission();
        WindowHands.Find<PassCheckUI>()!.Get<Toggle>("missionTog").IsOn = true;
        player.Game.Frame(30);
        Take();
        Assert.InRange(Flying(), 5, 20);
        player.Game.Frame(90);
        Assert.Equal(0, Flying());

        Take();
        player.Game.Press<PassCheckUI>("ReturnBtn");
        player.Game.Frame(15);
        Assert.Equal(0, Flying());
        Assert.Empty(player.Game.Errors);

        void Take()
        {
            player.Game.Tap(WindowHands.Find<PassCheckUI>()!.Cells<MedalMissionItem>("MissionScroll")[0].Get("Btn_Available"));
            player.Game.Frame(25);
        }

        static int Flying() => NewObjectPoolMgr.Instance.ImagePool.GetPoolRoot().SceneObject.GetComponentsInChildren<BezierMove>().Count;
    }

    [Fact]
    public void TheMissionsOfEachPassSeasonBringTheSameTotalOfPoints()
        => Assert.All(
            MedalMissionDictionary.GetParamList().GroupBy(static mission => mission.id / 1000),
            static season => Assert.Equal(2400, season.Sum(static mission => mission.reward[1])));

    internal static void WinUpTo(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    internal static bool IsLit(RedDotType kind) => RedDotCtr.I.GetBadge([kind]).Calls;

    private static int Held(int[] reward) => UserItemControl.I.GetItemNum(reward[0]);

    private void OpenPass()
    {
        Pass.OpenPassCheckUI();
        player.Game.FrameUntil(static () => WindowHands.Find<PassCheckUI>() is not null);
    }
}
