/*
 * Drives the windows through the shared PvpMatchControl, which the constructor puts into a ranked
 * search against an opponent with odd data. Tests change that state, open a window with
 * OpenWindow, press buttons or call the window's update methods, and read the components or the
 * control again. Windows, sounds and state changes need frames to take effect, so RunUntil waits
 * for them. Several tests finish by checking that the game recorded no errors.
 */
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
        (PvpMatchControl.Mode, PvpMatchControl.State) = (RankedMode, PLayerStateEnum.Matching);
        PvpMatchControl.MyPlayerData = new PvpPlayerData { nickName = "Pemberton", rankScore = 1160 };
        // The markup in the name, the negative avatar, the path as a flag and the ship ids 0 and
        // -5 are deliberately unusable. The windows have to cope with them.
        PvpMatchControl.EnemyPlayerData = new PvpPlayerData
        {
            nickName = "<b>Marlow</b>",
            avatar = -7,
            flag = "../nowhere",
            rankScore = 1108,
            shipIds = [0, -5],
        };
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The property has the name of its type. C# resolves PvpMatchControl.I to the static member
    /// and PvpMatchControl.State to the instance, so both forms work in this class.
    /// </summary>
    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    /// <summary>
    /// Two times belong to the same season if CalcSeasonEnd gives the same end for both. The rows
    /// put the border between 03:00 and 05:00 UTC on the first of the month, also at the turn of
    /// the year. The row with two Decembers would fail if just the months were compared.
    /// </summary>
    [Theory]
    // The last payment, the visit, and whether a season has ended between them.
    [InlineData("2026-03-20 12:00", "2026-04-01 03:00", false)]
    [InlineData("2026-03-20 12:00", "2026-04-02 05:00", true)]
    [InlineData("2026-12-20 12:00", "2027-01-01 03:00", false)]
    [InlineData("2026-12-20 12:00", "2027-01-02 12:00", true)]
    [InlineData("2026-12-20 12:00", "2027-12-21 12:00", true)]
    [InlineData("2026-04-01 03:00", "2026-04-01 05:00", true)]
    public void SeasonsEndWithTheMonth(string paid, string visit, bool hasEnded)
        => Assert.Equal(hasEnded, PvpSeason.CalcSeasonEnd(ParseUnixSeconds(paid)) < PvpSeason.CalcSeasonEnd(ParseUnixSeconds(visit)));

    [Fact]
    public void TheLobbyPaysAFinishedSeasonOnlyOnce()
    {
        // A first visit with nothing due leaves the score at 1000 and adds no packages.
        OpenWindow<PvpMainUI>().CloseSelf();
        Assert.Equal((1000, 0), (PvpMatchControl.GetPvpRankScore(), TempDataManager.Instance.GetMyTempPackages().Count));

        PvpMatchControl.ResetPvpRankScore(1500);
        // Forty days are longer than any month, so at least one season has ended since this
        // payment.
        PvpMatchControl.SetPvpSeasonRewardGet(ServerControl.GetServerTime() - 40 * 86400);
        PvpMatchControl.RiseRankMark = true;
        // The closed lobby must be gone first, or OpenWindow would find the old window and return
        // it.
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpMainUI>() is null);
        // The rank is looked up before the lobby opens, because the payout replaces the score of
        // 1500 with the rank's SettleScore.
        var rank = GetRankConfigByScore(1500)!;
        var lobby = OpenWindow<PvpMainUI>();
        Assert.Equal((rank.SettleScore, 2), (PvpMatchControl.GetPvpRankScore(), TempDataManager.Instance.GetMyTempPackages().Count));
        Assert.Equal((true, false), (lobby.Get("StarPower").ActiveSelf, PvpMatchControl.RiseRankMark));
        Assert.False(WindowActions.FindWindow<UserStateUI>()!.gameObject.ActiveSelf);
        player.Game.TakeRewards();
        player.Game.Press<PvpMainUI>("StarPower");
        Assert.True(WindowActions.FindWindow<UserStateUI>()!.gameObject.ActiveSelf);
        // The visit has already recorded the payment, so a second call at the same time must add
        // nothing to the emptied list.
        PvpSeason.GrantSeasonRewardIfDue(ServerControl.GetServerTime());
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMatchWithoutEnoughDiamondsOpensTheMissingItemWindow()
    {
        // With the free battles used up and the whole stock of diamonds spent, the match can't be
        // paid for.
        DailyDataControl.I.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesPerDay);
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [Diamonds, UserItemControl.I.GetItemNum(Diamonds)], showLack: false);
        OpenWindow<PvpMainUI>();
        player.Game.Press<PvpMainUI>("Btn_play");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        // The refused match must not leave the control waiting for an answer.
        Assert.False(PvpMatchControl.IsWaitMatchRsp);
    }

    /// <summary>
    /// The two sides share 744. The left one gets its share of the total score times 664, but at
    /// least 80: 12480 of 21000 gives 395, while 1 of 100 would give 7 and becomes 80. Equal
    /// scores, 0 to 0 included, give 332 and no effect on either side.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 332, false, false)]
    [InlineData(50, 50, 332, false, false)]
    [InlineData(1, 99, 80, false, true)]
    [InlineData(12480, 8520, 395, true, false)]
    [InlineData(20000, 0, 664, true, false)]
    [InlineData(-1, 300, 80, false, true)]
    public void TheScoreBarShowsTheLeadingPlayer(int mine, int others, int width, bool isAhead, bool isBehind)
    {
        var window = OpenWindow<PvpMatchInfoUI>();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (mine, others);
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
        (PvpMatchControl.IsRobot, PvpMatchControl.EnemyDie) = (isRobot, hasFallen);
        // The other player hasn't reported yet, so a lead of 200 is known just for a robot or a
        // fallen ship.
        var window = OpenWindow<PvpMatchInfoUI>();
        window.UpdateMyScore(PvpMatchControl.CurScore = 200);
        player.Game.RunFrames();
        Assert.Equal((isKnown, isKnown ? "+200" : ""), GetShownLead());
        // The effect on the leading player's side must be shown even while the size of the lead is unknown.
        Assert.True(window.Get("pavik_eff_pvp_jindu1").ActiveSelf);
        // Half a second later, the first report of the other player comes, with a score of 0.
        window.UpdateEnemyScore(0);
        player.Game.RunFrames();
        // A reported 0 differs from no report: the number is the same, but now it may be shown.
        Assert.Equal((true, "+200"), GetShownLead());

        (bool IsLeadShown, string Number) GetShownLead() => (window.Get<MatchLeadView>("Lead").Group.Alpha > 0, window.Get<Text>("Text_lead").Content);
    }

    /// <summary>
    /// A 16-digit id is cut to its last four digits, and the player's own id becomes "You". The
    /// 11-digit text with a leading zero and the text that merely contains digits stay as they are.
    /// </summary>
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
        var window = OpenWindow<PvpMatchInfoUI>();
        window.UpdateEnemyShipHp(57.5f);
        // Level 11 follows level 10 to check that going one further still shows "MAX".
        window.UpdateMyFireLv(10);
        window.UpdateMyFireLv(11);
        // Each of the five bars stands for 20%. At 57.5%, two are full, the third shows 17.5 / 20
        // = 0.875, and the rest are empty.
        Assert.Equal([1, 1, 0.875f, 0, 0], Enumerable.Range(1, 5).Select(place => window.Get<Image>($"Img_hpr{place}").FillAmount));
        Assert.Equal(("57.5%", "MAX"), (window.Get<Text>("Text_hpRight").Content, window.Get<Text>("Text_fireLeft").Content));
        // The tags are kept as plain characters. With rich text off, a name can't change how the
        // label looks.
        Assert.Equal(("<b>Marlow</b>", false), (window.Get<Text>("Text_nameRight").Content, window.Get<Text>("Text_nameRight").SupportsRichText));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(true, "Victory")]
    [InlineData(false, "Defeat")]
    public void TheResultTuneStopsAndMusicStaysPausedAtTheMatchReward(bool isWon, string tune)
    {
        // The music has to be heard first, otherwise the final check for silence would prove
        // nothing. The same holds for the tune below.
        player.Game.RunUntil(static () => GameRun.IsSoundPlaying("Home"));
        PvpMatchControl.TempPackages.Add(new UserTempPackage(Diamonds, 1));
        FerroxEntry.GetModule<UIModule>().Show<PvpSettlementUI>(isWon, 0, 0);
        player.Game.RunUntil(() => GameRun.IsSoundPlaying(tune));
        player.Game.Press<PvpSettlementUI>("Btn_next");
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpSettleRewardUI>() is not null);
        player.Game.RunFrames(30);
        Assert.Equal((false, false), (GameRun.IsSoundPlaying("Home"), GameRun.IsSoundPlaying(tune)));
    }

    [Fact]
    public void AMatchSearchEndsWhenTheConnectionIsLost()
    {
        OpenWindow<PvpMainUI>();
        // The constructor left the state at Matching. It is idle while the window opens, so the
        // search starts at a known point, two lines below.
        PvpMatchControl.State = PLayerStateEnum.Idle;
        OpenWindow<PvpMatchingUI>();
        PvpMatchControl.State = PLayerStateEnum.Matching;
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpMatchingUI>() is null);
        Assert.Equal(PLayerStateEnum.Idle, PvpMatchControl.State);
        Assert.NotNull(WindowActions.FindWindow<PvpMainUI>());
    }

    // If the player presses "Contents" right after "Fly", its window opens only when the search has already begun.
    [Fact]
    public void ASearchEndsWhenAnotherWindowTakesItsPlace()
    {
        OpenWindow<PvpMatchingUI>();
        OpenWindow<PvpRankRewardUI>();
        // The search is still marked as running here. RunUntil is the actual check, as it returns
        // once the state is idle.
        player.Game.RunUntil(static () => PvpMatchControl.State == PLayerStateEnum.Idle);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMatchRoomIsLeftIfNoOpponentJoinsInTime()
    {
        var window = OpenWindow<PvpMatchingUI>();
        window.SuccessMatch();
        window.EnterRoom();
        PvpMatchControl.State = PLayerStateEnum.OutRoom;
        // At 60 frames per second this stops two seconds before the limit: a wait time of 10 would
        // give 480 frames. The window must still be open then and close by itself afterwards.
        player.Game.RunFrames((ConfigMgr.Instance.constSettingConfig.PvpRoomWaitTime - 2) * 60);
        Assert.NotNull(WindowActions.FindWindow<PvpMatchingUI>());
        player.Game.RunUntil(static () => WindowActions.FindWindow<PvpMatchingUI>() is null);
        // The player's own connection is lost, so the game says that it can't reach other players.
        player.Game.RunUntil(static () => WindowActions.IsMessageShown("No connection to other players"));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The text has no time zone. The zero offset makes it UTC, so the result doesn't depend on the
    /// computer's settings.
    /// </summary>
    private static long ParseUnixSeconds(string time)
        => new DateTimeOffset(DateTime.Parse(time, CultureInfo.InvariantCulture), TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>
    /// Show doesn't guarantee that the window is there at once, so frames run until it can be
    /// found. A window of the same type that is still closing would be found as well.
    /// </summary>
    private T OpenWindow<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        return WindowActions.FindWindow<T>()!;
    }
}
