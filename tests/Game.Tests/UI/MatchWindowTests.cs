using System.Globalization;
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests what the windows of ranked matches show, and when a search for an opponent ends.</summary>
public sealed class MatchWindowTests : IDisposable
{
    private readonly PlayerRun player = new();

    public MatchWindowTests()
    {
        (Match.Mode, Match.State) = (RankedMode, PLayerStateEnum.Matching);
        Match.MyPlayerData = new PvpPlayerData { nickName = "Pemberton", rankScore = 1160 };
        Match.EnemyPlayerData = new PvpPlayerData { nickName = "<b>Marlow</b>", avatar = -7, flag = "../nowhere", rankScore = 1108, shipIds = [0, -5] };
    }

    public void Dispose() => player.Dispose();

    private static PvpMatchControl Match => PvpMatchControl.I;

    [Theory]
    // The last payment, the visit, and whether a season has ended between them.
    [InlineData("2026-03-20 12:00", "2026-04-01 03:00", false)]
    [InlineData("2026-03-20 12:00", "2026-04-02 05:00", true)]
    [InlineData("2026-12-20 12:00", "2027-01-01 03:00", false)]
    [InlineData("2026-12-20 12:00", "2027-01-02 12:00", true)]
    [InlineData("2026-12-20 12:00", "2027-12-21 12:00", true)]
    [InlineData("2026-04-01 03:00", "2026-04-01 05:00", true)]
    public void SeasonsEndWithTheMonth(string paid, string visit, bool hasEnded)
        => Assert.Equal(hasEnded, PvpSeason.CalcSeasonEnd(Second(paid)) < PvpSeason.CalcSeasonEnd(Second(visit)));

    [Fact]
    public void TheLobbyPaysAFinishedSeasonOnlyOnce()
    {
        Open<PvpMainUI>().CloseSelf();
        Assert.Equal((1000, 0), (Match.GetPvpRankScore(), TempDataManager.Instance.GetMyTempPackages().Count));

        Match.ResetPvpRankScore(1500);
        Match.SetPvpSeasonRewardGet(ServerControl.GetServerTime() - 40 * 86400);
        Match.RiseRankMark = true;
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMainUI>() is null);
        var rank = GetRankConfigByScore(1500)!;
        var lobby = Open<PvpMainUI>();
        Assert.Equal((rank.SettleScore, 2), (Match.GetPvpRankScore(), TempDataManager.Instance.GetMyTempPackages().Count));
        Assert.Equal((true, false), (lobby.Get("StarPower").ActiveSelf, Match.RiseRankMark));
        Assert.False(WindowHands.Find<UserStateUI>()!.gameObject.ActiveSelf);
        player.Game.TakeRewards();
        player.Game.Press<PvpMainUI>("StarPower");
        Assert.True(WindowHands.Find<UserStateUI>()!.gameObject.ActiveSelf);
        PvpSeason.CheckSeason(ServerControl.GetServerTime());
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMatchWithoutEnoughDiamondsOpensTheMissingItemWindow()
    {
        DailyDataControl.I.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesPerDay);
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [Diamonds, UserItemControl.I.GetItemNum(Diamonds)], showLack: false);
        Open<PvpMainUI>();
        player.Game.Press<PvpMainUI>("Btn_play");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.False(Match.IsWaitMatchRsp);
    }

    [Theory]
    [InlineData(0, 0, 332, false, false)]
    [InlineData(50, 50, 332, false, false)]
    [InlineData(1, 99, 80, false, true)]
    [InlineData(12480, 8520, 395, true, false)]
    [InlineData(20000, 0, 664, true, false)]
    [InlineData(-1, 300, 80, false, true)]
    public void TheScoreBarShowsTheLeadingPlayer(int mine, int others, int width, bool isAhead, bool isBehind)
    {
        var window = Open<PvpMatchInfoUI>();
        (Match.CurScore, Match.EnemyScore) = (mine, others);
        window.UpdateMyScore(mine);
        window.UpdateEnemyScore(others);
        Assert.Equal((width, 744 - width), (window.Get("Img_scoreLeft").RectTransform.Width, window.Get("Img_scoreRight").RectTransform.Width));
        Assert.Equal((isAhead, isBehind), (window.Get("pavik_eff_pvp_jindu1").ActiveSelf, window.Get("pavik_eff_pvp_jindu2").ActiveSelf));
    }

    // The score of a robot is always known. The score of a player whose ship has fallen doesn't change any more, so it is known, too.
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    [InlineData(true, false, true)]
    public void TheLeadIsHiddenUntilTheOpponentsScoreIsKnown(bool isRobot, bool hasFallen, bool isKnown)
    {
        (Match.IsRobot, Match.EnemyDie) = (isRobot, hasFallen);
        var window = Open<PvpMatchInfoUI>();
        window.UpdateMyScore(Match.CurScore = 200);
        player.Game.Frame();
        Assert.Equal((isKnown, isKnown ? "+200" : ""), Told());
        // The effect on the leading player's side must be shown even while the size of the lead is unknown.
        Assert.True(window.Get("pavik_eff_pvp_jindu1").ActiveSelf);
        // Half a second later, the first report of the other player comes, with a score of 0.
        window.UpdateEnemyScore(0);
        player.Game.Frame();
        Assert.Equal((true, "+200"), Told());

        (bool IsLeadShown, string Number) Told() => (window.Get<MatchLead>("Lead").Group.Alpha > 0, window.Get<Text>("Text_lead").Content);
    }

    [Theory]
    [InlineData("8412907756123836", "Pilot 3836")]
    [InlineData("01234567890", "01234567890")]
    [InlineData("Pilot of 1234567890", "Pilot of 1234567890")]
    [InlineData("5000000000000001", "You")]
    // This long number is a name that the player has chosen, so it is shown in full.
    [InlineData("314159265358", "314159265358", "314159265358")]
    public void UnnamedPlayersAreShownWithTheLastDigitsOfTheirId(string told, string shown, string ownName = "5000000000000001")
    {
        LoginControl.I.useInfo.Uid = 5000000000000001;
        UserDataManager.Instance.UserNickName = ownName;
        Assert.Equal(shown, BotRankHelper.GetDisplayName(told));
    }

    [Fact]
    public void InvalidOpponentDataDoesNotBreakTheMatchWindow()
    {
        var window = Open<PvpMatchInfoUI>();
        window.UpdateEnemyShipHp(57.5f);
        window.UpdateMyFireLv(10);
        window.UpdateMyFireLv(11);
        Assert.Equal([1, 1, 0.875f, 0, 0], Enumerable.Range(1, 5).Select(place => window.Get<Image>($"Img_hpr{place}").FillAmount));
        Assert.Equal(("57.5%", "MAX"), (window.Get<Text>("Text_hpRight").Content, window.Get<Text>("Text_fireLeft").Content));
        Assert.Equal(("<b>Marlow</b>", false), (window.Get<Text>("Text_nameRight").Content, window.Get<Text>("Text_nameRight").SupportsRichText));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(true, "Victory")]
    [InlineData(false, "Defeat")]
    public void TheResultTuneStopsAndMusicStaysPausedAtTheMatchReward(bool isWon, string tune)
    {
        player.Game.FrameUntil(static () => GameRun.IsHeard("Home"));
        Match.TempPackages.Add(new UserTempPackage(Diamonds, 1));
        FerroxEntry.GetModule<UIModule>().Show<PvpSettlementUI>(isWon, 0, 0);
        player.Game.FrameUntil(() => GameRun.IsHeard(tune));
        player.Game.Press<PvpSettlementUI>("Btn_next");
        player.Game.FrameUntil(static () => WindowHands.Find<PvpSettleRewardUI>() is not null);
        player.Game.Frame(30);
        Assert.Equal((false, false), (GameRun.IsHeard("Home"), GameRun.IsHeard(tune)));
    }

    [Fact]
    public void AMatchSearchEndsWhenTheConnectionIsLost()
    {
        Open<PvpMainUI>();
        Match.State = PLayerStateEnum.Idle;
        Open<PvpMatchingUI>();
        Match.State = PLayerStateEnum.Matching;
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMatchingUI>() is null);
        Assert.Equal(PLayerStateEnum.Idle, Match.State);
        Assert.NotNull(WindowHands.Find<PvpMainUI>());
    }

    // If the player presses "Contents" right after "Fly", its window opens only when the search has already begun.
    [Fact]
    public void ASearchEndsWhenAnotherWindowTakesItsPlace()
    {
        Open<PvpMatchingUI>();
        Open<PvpRankRewardUI>();
        player.Game.FrameUntil(static () => Match.State == PLayerStateEnum.Idle);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMatchRoomIsLeftIfNoOpponentJoinsInTime()
    {
        var window = Open<PvpMatchingUI>();
        window.SuccessMatch();
        window.EnterRoom();
        Match.State = PLayerStateEnum.OutRoom;
        player.Game.Frame((ConfigMgr.Instance.constSettingConfig.PvpRoomWaitTime - 2) * 60);
        Assert.NotNull(WindowHands.Find<PvpMatchingUI>());
        player.Game.FrameUntil(static () => WindowHands.Find<PvpMatchingUI>() is null);
        // The player's own connection is lost, so the game says that it can't reach other players.
        player.Game.FrameUntil(static () => WindowHands.IsSaid("No connection to other players"));
        Assert.Empty(player.Game.Errors);
    }

    private static long Second(string time) => new DateTimeOffset(DateTime.Parse(time, CultureInfo.InvariantCulture), TimeSpan.Zero).ToUnixTimeSeconds();

    private T Open<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is not null);
        return WindowHands.Find<T>()!;
    }
}
