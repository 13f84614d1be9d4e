/*
 * Checks the ladder from its entry in the menu to its rewards: levels won in a row, the pass,
 * badges, the autopilot, the rules of the levels, rankings and weekly payments. Most tests set the
 * progress directly on NewInfinityControl, open a window and read what it shows. WinLevel lets a
 * bot fight a real battle instead. Ranking answers are sent as messages by ReceiveRankPages,
 * without a server. Windows need some frames before they can be read, so the order of showing,
 * running frames and checking matters.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the ladder through its windows, as players use them.</summary>
public sealed class LadderTests : IDisposable
{
    private const int UnlockMissionId = 3010;
    private const int ThirdLevelId = 190003;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Passes the missions up to 3010 directly and not by battles, so the change has to be
    /// announced afterwards for windows that are already open.
    /// </summary>
    public LadderTests()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static row => row.M == 1 && row.id <= UnlockMissionId))
            PlayDataManager.Instance.SetMissionPass(mission);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    /// <summary>
    /// Needs the fog object to exist, so it is read only after a battle has begun.
    /// </summary>
    private static bool IsFogShown => GlobalConstData.SpriteFog!.ActiveSelf;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TwoLevelsCanBeWonInARowAndAPassRewardTaken()
    {
        NewInfinityControl.PassNIMission(2);
        // On the endless lane, a box still waits for the player.
        SetDataManager.Instance.SetData("EndlessLevelID_", 200012);
        // Switches the autopilot off, and the question about it. The autopilot never dodges, so it would need more power to win.
        (NewInfinityControl.NeedShow, NewInfinityControl.AutoMissionBattle) = (false, false);
        // Two levels count as passed, so the menu must lead to the third, 190003. WinLevel gets
        // this path as its way into the battle, and the next level is entered from the result
        // window instead.
        WinLevel(ThirdLevelId, () =>
        {
            player.Game.Press<HomeMenuUI>("HomeMenuChallenge");
            player.Game.Press<ChallengeUI>("btn_endless");
            player.Game.Press<NIMissionUI>("Btn_Fight");
            player.Game.Press<FightPrepareUI>("fightBtn");
        });
        var ship = StageDataManager.RuntimePlayer!;
        WinLevel(ThirdLevelId + 1, () => player.Game.Press<InfinityWinUI>("btnlingqu"));
        // The ship of the last level must be gone. Otherwise its buffs would go on, and so would enemies that were left over.
        Assert.True(ship.IsDie());
        player.Game.Press<InfinityWinUI>("Btn_Quit");

        player.Game.RunUntil(static () => WindowActions.FindWindow<NIMissionUI>() is not null);
        Assert.Single(TempDataManager.Instance.GetUserMailData());
        // Two levels passed at the start and two won here make the fifth the current one. The
        // second value says that the first pass reward waits, and it must turn false once the
        // reward is taken.
        Assert.Equal((5, true), (NewInfinityControl.GetNICurLevel(), NewInfinityControl.CheckPassRewardState(1)));
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        player.Game.Press<NIMissionUI>("Btn_Pass");
        player.Game.Press<NIPassRewardUI>("btn_GetAll");
        player.Game.TakeRewards();
        Assert.Equal((diamonds + 20, false), (UserItemControl.I.GetItemNum(Diamonds), NewInfinityControl.CheckPassRewardState(1)));
        player.Game.Press<NIPassRewardUI>("Btn_Back");
        player.Game.Press<NIMissionUI>("Btn_Fight");
        player.Game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ThePassOpensAtATierWithWaitingRewards()
    {
        var paying = NewInfinityPassDictionary.GetParamList().Find(static step => step.sortType == 2)!;
        NewInfinityControl.SetNIMaxLevel(paying.passLv);
        // Gives a waiting reward to one step of the second tier. The window must therefore open
        // with the second of its two toggles on.
        NewInfinityControl.SetPassRewardState(paying.id, state: 1, isFree: true);
        FerroxEntry.GetModule<UIModule>().Show<NIPassRewardUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<NIPassRewardUI>() is not null);
        Assert.Equal([false, true], WindowActions.FindWindow<NIPassRewardUI>()!.Cells<Toggle>("Panel_Mode").Select(static tier => tier.IsOn));
    }

    [Fact]
    public void TheFirstPassTierShowsTheBonusEvenIfTheSecondIsOpen()
    {
        // Reaches the same level as the test before, but with PassNIMission instead of
        // SetNIMaxLevel. Here the window must open at the first tier, although the second is open
        // too.
        NewInfinityControl.PassNIMission(NewInfinityPassDictionary.GetParamList().Find(static step => step.sortType == 2)!.passLv);
        FerroxEntry.GetModule<UIModule>().Show<NIPassRewardUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<NIPassRewardUI>() is not null);
        var window = WindowActions.FindWindow<NIPassRewardUI>()!;
        Assert.True(window.Cells<Toggle>("Panel_Mode")[0].IsOn);
        Assert.Equal($"+{NewInfinityControl.GetCurNIPassBonus()!.AtkAdd}%", window.Get<Text>("Txt_AtkAdd").Content);
    }

    [Fact]
    public void AWonLadderCompletesAllLevelAchievements()
    {
        NewInfinityControl.SetNIMaxLevel(NewInfinityConfigDictionary.GetParamList().Count);
        // The level was set behind the back of the achievements, so the game starts again before
        // their states are read.
        player.CloseAndRestart();
        var honours = AchievementDictionary.GetParamList().FindAll(static row => row.JumpId == (int)UIEnum.EndlessMainUI + 1);
        // Assert.All also passes for an empty list, so the count makes sure that the filter still
        // finds the achievements.
        Assert.Equal(5, honours.Count);
        Assert.All(honours, static level => Assert.Equal(TaskState.Reached, TasksControl.GetAchievementState(level)));
    }

    [Theory]
    [InlineData(0, "!")]
    [InlineData(1, "")]
    public void TheLadderHasABadgeUntilItIsOpenedOrALevelWon(int won, string told)
    {
        NewInfinityControl.SetNIMaxLevel(won);
        player.CloseAndRestart();
        player.Game.Press<HomeMenuUI>("HomeMenuChallenge");
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeUI>() is not null);
        Assert.Equal((told, told), (ReadBadge<HomeMenuUI>("HomeMenuChallenge"), ReadBadge<ChallengeUI>("btn_endless")));
        player.Game.Press<ChallengeUI>("btn_endless");
        player.Game.RunUntil(static () => WindowActions.FindWindow<NIMissionUI>() is not null);
        // Opening the ladder removes the badge even though no level has been won, which is the
        // case with 0.
        Assert.Equal("", ReadBadge<HomeMenuUI>("HomeMenuChallenge"));
    }

    [Fact]
    public void TheAutopilotFliesOnlyLevelsThatStartedAutomatically()
    {
        NewInfinityControl.AutoMissionBattle = false;
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock)!);
        PowerBoost.RaisePowerTo(MissionDictionary.GetParam(ThirdLevelId)!.Recpower);
        // Set once, before both battles. The first uses it up and flies by itself, and the second,
        // entered in the same way, must not. AutoMissionBattle is off, so it cannot switch the
        // autopilot on in the second.
        NewInfinityControl.AutoBattleNext = true;
        foreach (var fliesByItself in (bool[])[true, false])
        {
            BattleStarter.Enter(MissionDictionary.GetParam(ThirdLevelId)!);
            player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
            Assert.Equal(fliesByItself, StageConstData.AutoBattle);
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);
            player.Game.RunUntilHome();
        }
    }

    /// <summary>
    /// The list counts from 0, so rules[10] belongs to level 11. Each chunk of ten must hold a
    /// single rule. The last count includes the null of the first ten levels, so 6 means five real
    /// rules.
    /// </summary>
    [Fact]
    public void EveryTenLevelsHaveTheirOwnRuleAfterTheFirstTen()
    {
        var rules = NewInfinityConfigDictionary.GetParamList().ConvertAll(NewInfinityControl.FindLevelTrick);
        Assert.All(rules[..10], static rule => Assert.Null(rule));
        Assert.All(rules[10..], static rule => Assert.Equal(20, rule!.Value.Seconds));
        Assert.All(rules.Chunk(10), static ten => Assert.Single(ten.Distinct()));
        Assert.Equal(6, rules.Distinct().Count());
    }

    /// <summary>
    /// The rule shown is that of the next level. After 9 wins this is level 10, which has none.
    /// After 10 it is level 11, where a rule begins and is new. After 11 it is level 12, with the
    /// same rule but no announcement. After 60 there is none to show.
    /// </summary>
    [Theory]
    [InlineData(9, false, false)]
    [InlineData(10, true, true)]
    [InlineData(11, true, false)]
    [InlineData(60, false, false)]
    public void ANewLadderRuleIsAnnouncedAtItsFirstLevel(int won, bool hasRule, bool isNew)
    {
        NewInfinityControl.PassNIMission(won);
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Show<NIMissionUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<NIMissionUI>() is not null);
        var rule = WindowActions.FindWindow<NIMissionUI>()!.Get("Rule");
        Assert.Equal((hasRule, isNew), (rule.ActiveSelf, rule.ActiveSelf && rule.Transform.Find("New")!.SceneObject.ActiveSelf));
        // The next level can begin directly from this window, so it announces the new rule as well.
        windows.Show<InfinityWinUI>(new List<UserTempPackage>());
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityWinUI>() is not null);
        // The ladder window shows a rule at every level that has one, but the result window only
        // when it is new. After 11 wins the two therefore differ.
        Assert.Equal(isNew, WindowActions.FindWindow<InfinityWinUI>()!.Get("Rule").ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ATrickComesBackEveryTwentySecondsAndEndsWithItsBattle()
    {
        const int FoggyLevel = 190031;
        StartFoggyLevel();
        var began = new List<float>();
        // Three appearances give the two intervals that are checked below. After the third, the
        // loop does not wait for the fog to go, so the battle is left while it is still shown.
        // Only then does the last check prove that a trick ends with its battle.
        for (var time = 0; time < 3; time++)
        {
            player.Game.RunUntil(static () => IsFogShown);
            began.Add(StageConstData.StartTime);
            player.Game.RunFrames();
            var window = WindowActions.FindWindow<BuffShowUI>()!;
            Assert.Equal((true, LangText.GetText("Trick_harbourFog")), (window.Get("Trick").ActiveInHierarchy, window.Get<Text>("TrickWords").Content));
            if (time < 2)
                player.Game.RunUntil(static () => !IsFogShown);
        }

        // Pairs each start with the next one. Starts at 20.01, 40.02 and 60.02 would give 20 and
        // 20, because rounding takes away the small shifts that whole frames cause.
        Assert.Equal([20, 20], began.Zip(began.Skip(1), static (one, next) => MathF.Round(next - one)));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);
        player.Game.RunUntilHome();
        StartFoggyLevel();
        Assert.False(IsFogShown);

        void StartFoggyLevel()
        {
            BattleStarter.Enter(MissionDictionary.GetParam(FoggyLevel)!);
            player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
            // Keeps the player alive while the test waits for the fog without fighting.
            StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
        }
    }

    [Fact]
    public void TheRankingLoadsFurtherPagesAtBothEnds()
    {
        // Four pages hold the places 1 to 80. The list opens on page 2, with the places 41 to 60,
        // where 51 is the eleventh row. Scrolling to the top adds page 1, and scrolling to the
        // last row adds page 3, so the rows go from 20 to 40 to 60.
        ReceiveRankPages(score: 60, 0, 1, 2, 3);
        FerroxEntry.GetModule<UIModule>().Show<NewInfinityRankListUI>(2, 51);
        player.Game.RunUntil(static () => WindowActions.FindWindow<NewInfinityRankListUI>() is not null);
        var list = WindowActions.FindWindow<NewInfinityRankListUI>()!.Get<DynamicList>("dynamicList");
        player.Game.RunFrames(5);
        Assert.InRange(11, list.ShowMinIdx, list.ShowMaxIdx);
        Assert.Equal(20, CountRows());

        list.CenteredWithIndex(0, 0);
        player.Game.RunFrames(5);
        Assert.Equal(40, CountRows());
        list.CenteredWithIndex(39, 0);
        player.Game.RunFrames(5);
        Assert.Equal(60, CountRows());
        Assert.Empty(player.Game.Errors);

        // Derives the number of rows from the height, because the list need not keep an object for
        // rows out of view. At 136 for each row and 16 in addition, 20 rows are 2736 high.
        int CountRows() => (int)MathF.Round((list.SceneObject.RectTransform.Height - 16) / 136);
    }

    [Fact]
    public void OpenRankingWindowsShowNewRankings()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        ReceiveRankPages(score: 1050, 0, 2);
        windows.Show<NewInfinityRankUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<NewInfinityRankUI>() is not null);
        windows.Show<NewInfinityRankListUI>(2, 51);
        player.Game.RunUntil(static () => WindowActions.FindWindow<NewInfinityRankListUI>() is not null);
        player.Game.RunFrames(5);
        Assert.Equal((true, true), (IsScoreShown<NewInfinityRankUI>("1050"), IsScoreShown<NewInfinityRankListUI>("1050")));
        // Both windows stay open and are not shown again, so the new score can reach them only
        // through the messages.
        ReceiveRankPages(score: 1051, 0, 2);
        player.Game.RunFrames(5);
        Assert.Equal((true, true), (IsScoreShown<NewInfinityRankUI>("1051"), IsScoreShown<NewInfinityRankListUI>("1051")));

        // In a new week the open windows ask the service again, and show nobody because the player is not logged in.
        UIOrderManager.Instance.WakeTopWindow();
        player.Game.RunFrames(5);
        Assert.False(IsScoreShown<NewInfinityRankListUI>("1051"));
        Assert.Empty(player.Game.Errors);

        // Looks only at texts that are visible, because a hidden one may still hold an old score.
        static bool IsScoreShown<TWindow>(string score) where TWindow : BaseUI
            => WindowActions.FindWindow<TWindow>()!.gameObject.GetComponentsInChildren<Text>()
                .Exists(text => text.SceneObject.ActiveInHierarchy && text.Content == score);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WeeksThatEndOfflineArePaidOnceWithTheNextLogin(int weeks)
    {
        // Chooses a server on another machine, because only that needs a network.
        IpConfig.Google.Login!.Address = "login.example";
        IpConfig.ChooseServer("google");
        Runtime.Current.Device.Reachability = Reachability.None;
        // Each message stands for the end of one week. Without a network no mail may come yet, but
        // the weeks must be remembered, each on its own.
        for (var week = 0; week < weeks; week++)
            MsgDispatcher.SendMessage(MyGlobalEventType.CD_NIRankReward);
        player.Game.RunFrames(5);
        Assert.Empty(TempDataManager.Instance.GetUserMailData());
        // The next start has a network again.
        player.CloseAndRestart();
        // The first restart pays the weeks that were missed. The second must add nothing, or there
        // would be more mails than weeks.
        player.CloseAndRestart();
        Assert.Equal(weeks, TempDataManager.Instance.GetUserMailData().Count);
    }

    /// <summary>
    /// Enters the level with the given action and lets the bot play until PlayFrame returns false.
    /// Afterwards the result window is still open, so callers can go on from there.
    /// </summary>
    private void WinLevel(int level, Action enter)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(level)!, seed: 1, enter: enter);
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input))) { }
        Assert.True(battle.Report.IsWon, $"{battle.Report}");
        Assert.True(StageDataManager.GetPlayerLevel() > 1, "no power-up came");
    }

    /// <summary>
    /// Finds the badge even while it is hidden, so an entry without news gives its content and not
    /// a null.
    /// </summary>
    private static string ReadBadge<TWindow>(string entry) where TWindow : BaseUI
        => WindowActions.FindWindow<TWindow>()!.Get(entry).GetComponentInChildren<KitBadge>(includeInactive: true)!.Content;

    /// <summary>
    /// Stands in for the ranking service with one message for each page. Pages count from 0 and
    /// have 20 places, so page 2 begins at place 41. All rows get the same score, so any visible
    /// row shows which answer it came from.
    /// </summary>
    private static void ReceiveRankPages(int score, params int[] pages)
    {
        foreach (var page in pages)
            MsgDispatcher.SendMessage(MyGlobalEventType.GetRankResponse, new GetRankResponseData
            {
                data = new GetRankData
                {
                    page = page,
                    list = [.. Enumerable.Range(page * 20 + 1, 20).Select(place => new RankStruct { no = place, score = score })],
                },
            });
    }
}
