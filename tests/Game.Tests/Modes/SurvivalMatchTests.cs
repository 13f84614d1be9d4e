using CommonMobaBattleSystem;
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests survival matches against a robot, or against a player whose reports the test makes up.</summary>
public sealed class SurvivalMatchTests : IDisposable
{
    private const int Match = 302;
    private const int Bumper = 103;
    private const int SlowLeak = 708;

    private readonly PlayerRun player = new();

    private static PvpMatchControl Control => PvpMatchControl.I;

    private static SurPvpMatchInfoUI Info => WindowHands.Find<SurPvpMatchInfoUI>()!;

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(500, 700, false, false, false, "Time is up")]
    [InlineData(700, 700, false, false, true, "Even: both of you win")]
    [InlineData(700, 700, true, false, false, "Your ship fell first")]
    [InlineData(700, 500, true, false, false, "Your ship fell first")]
    [InlineData(500, 700, false, true, true, "Your rival's ship fell first")]
    public void TheFirstShipToFallLosesAndOtherwiseTheScoreDecides(int mine, int others, bool hasFallen, bool hasOtherFallen, bool isWon, string reason)
    {
        Begin();
        (Control.CurScore, Control.EnemyScore) = (mine, others);
        if (hasFallen)
            Ship.OnKillSelf();
        else if (hasOtherFallen)
            Control.EnemyDie = true;
        if (hasOtherFallen)
            Control.SendEnemyDie();
        else
            StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, 2);
        player.Game.FrameUntil(static () => WindowHands.Find<SurPvpSettleUI>() is not null);
        Assert.Equal(isWon ? 1 : 2, Control.SurLastGameWinIsWin);
        Assert.Equal(isWon ? "Open it" : "Tides and rivals", WindowHands.Find<SurPvpSettleUI>()!.Get<LocalisedText>("Text_next").Value);
        Assert.Equal(reason, WindowHands.Find<SurPvpSettleUI>()!.Get<Text>("Txt_Reason").Content);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhenBothShipsFallInTheSameMomentBothHaveWon(bool isOwnFallTold)
    {
        Begin();
        Ship.OnKillSelf();
        if (isOwnFallTold)
            player.Game.FrameUntil(static () => Control.IsShipLost);
        Hear(ClientEventType.DieInfo, """{"curScore":300}""");
        player.Game.FrameUntil(static () => WindowHands.Find<SurPvpSettleUI>() is not null);
        Assert.Equal((1, "Pvp_Even"), (Control.SurLastGameWinIsWin, Control.GetEndTipKey()));
    }

    [Fact]
    public void AShipThatFallsAsTimeRunsOutAlsoLosesToARobot()
    {
        Begin();
        Control.IsRobot = true;
        Control.CurScore = 700;
        Control.EnemyScore = 500;
        Ship.OnKillSelf();
        StageConstData.DeadTime = 0.1f;
        player.Game.FrameUntil(static () => WindowHands.Find<SurPvpSettleUI>() is not null);
        Assert.Equal((2, "SurFall_Own"), (Control.SurLastGameWinIsWin, Control.GetEndTipKey()));
    }

    [Fact]
    public void ARevivedShipDoesNotCountAsFallen()
    {
        Begin();
        StageConstData.Life = 1;
        Ship.OnKillSelf();
        player.Game.Frame(30);
        Assert.Equal((true, 0, false), (Ship.IsDie(), StageConstData.Life, Control.IsShipLost));
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.True(Control.IsOnGaming);
    }

    [Fact]
    public void EachInterferenceWearsOffAndCostsLittleHealth()
    {
        Begin();
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
        {
            Ship.SwitchDivineShield(true);
            Ship.AddHPPre(100);
            var before = Describe();
            Control.ShowEnemyInterpere(trick.id);
            Assert.True(Ship.HasBuff(trick.BuffEffect), trick.BuffName);
            player.Game.Frame(170);
            Assert.True(Ship.HasBuff(trick.BuffEffect), trick.BuffName);
            player.Game.FrameUntil(() => !Ship.HasBuff(trick.BuffEffect));
            Assert.Equal(before, Describe());
            Assert.InRange(Ship.GetHPPer(), 80, 100);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ALeakNeverTakesTheLastFifthOfHealth()
    {
        Begin();
        foreach (var hull in new[] { 30_000, 31_337, 99_999, 1_234_567 })
        {
            Ship.HP.AddBaseUp(hull - Ship.HP.GetValueMax());
            Assert.Equal(hull, Ship.HP.GetValueMax());
            for (var permille = 150; permille <= 1000; permille++)
            {
                var health = (hull * permille + 999L) / 1000;
                Ship.HP.UpdateValueCur(health - Ship.GetHP());
                Ship.AddBuff(SlowLeak);
                while (Ship.HasBuff(SlowLeak))
                    Ship.UpdateFixTimeBuff(1.01f);
                Assert.InRange(Ship.GetHP(), Math.Min(health, hull / 5), permille > 230 ? health - 1 : health);
            }
        }
    }

    [Fact]
    public void AnOpponentCausesAtMostOneInterferencePerWave()
    {
        Begin();
        Control.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
            Hear(ClientEventType.Interpere, $$"""{"value":{{trick.id}}}""");
        Assert.Single(InterpereBuffConfigDictionary.GetParamList(), static trick => Ship.HasBuff(trick.BuffEffect));
    }

    [Fact]
    public void NoInterferenceLastsLongerThanItsMatch()
    {
        Begin();
        var before = Describe();
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
            Control.ShowEnemyInterpere(trick.id);
        player.Game.Frame();
        Assert.NotEqual(before, Describe());
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        player.Game.ComeHome();
        Begin();
        Assert.Equal(before, Describe());
    }

    [Fact]
    public void EachInterferenceOfferIsAnsweredOnceByKeyOrTimeout()
    {
        Begin();
        Control.IsRobot = true;
        Control.RobotConfig = new PvpRobotConfig { ItemHitRate = 10000 };
        Control.EnemyCurHp = 30000;
        Control.GetInterpereItem();
        Control.GetInterpereItem();
        player.Game.Frame(5);
        var items = Info.Get("Content_Skill").GetComponentsInChildren<SurPvpSkillItem>();
        Assert.Equal(3, items.Select(static item => item.SkillId).Distinct().Count());
        Press("6");
        Press("7");
        player.Game.Frame(200);
        Assert.Equal(27000, Control.EnemyCurHp);
        Assert.True(Info.Get("Content_Skill").ActiveInHierarchy);

        // The second offer runs out. A tap right after that must not count as an answer.
        player.Game.FrameUntil(static () => !Info.Get("Time").ActiveSelf);
        items[1].Btn_Skill.OnSubmit();
        player.Game.Frame(200);
        Assert.Equal(24000, Control.EnemyCurHp);
        Assert.False(Info.Get("Content_Skill").ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(0, "1", 0)]
    [InlineData(4, "", 1)]
    public void EachBumperBlocksAQuarterOfAllInterferences(int bumpers, string disturbed, int face)
    {
        Begin();
        for (var i = 0; i < bumpers; i++)
            BattleActionInterpreter.InterpreterBaseActions(Ship, BattleItemDictionary.GetParam(Bumper)!.BaseActions);
        Assert.Equal(25 * bumpers, StageConstData.DefenseInterpere);
        Control.ShowEnemyInterpere(1);
        Assert.Equal(disturbed.Length > 0, Ship.HasBuff(InterpereBuffConfigDictionary.GetParam(1)!.BuffEffect));
        Assert.Equal(face == 1, Info.Get<Text>("TipSkill").Content == LangText.GetText("DefenseInterpere"));
        Assert.True(Info.Get("LeftEmoji").ActiveSelf);
        Control.ShowEnemyInterpere(999);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void UnclaimedWeeklyRewardsAreMailedWhenTheWeekEnds()
    {
        var rows = SurPvpRewardConfigDictionary.GetParamList();
        Control.SetSurPvpWinTime(rows[1].NeedTimes);
        Assert.True(Control.ObtainAllReward());
        Assert.Equal([1, 1, 0, 0, 0, 0], rows.Select(static row => Control.GetRewardState(row.id)));
        Assert.False(Control.ObtainAllReward());

        Control.SetSurPvpWinTime(rows[3].NeedTimes);
        DailyDataControl.I.SetData(StrConst.SurPvpShareTime, 2);
        var letters = EmailControl.I.GetAllMail().Count;
        Control.ResetSurPvpRewards();
        Assert.Equal(letters + 1, EmailControl.I.GetAllMail().Count);
        Assert.Equal(EmailControl.GetItemString([.. rows[2].Rewards, .. rows[3].Rewards]), EmailControl.I.GetAllMail().Values.Last().attachment);
        Assert.Equal(0, Control.GetSurPvpShareTime());
        Assert.All(rows, static row => Assert.Equal(0, Control.GetRewardState(row.id)));
    }

    [Theory]
    // The rewards for 1, 2, 4 and up to 10 wins stand along the bar. The second value is how far the bar is filled.
    [InlineData(0, 0, true)]
    [InlineData(1, 103, true)]
    [InlineData(3, 428, true)]
    [InlineData(10, 1213, true)]
    [InlineData(11, 1342, false)]
    public void TheWeeklyProgressBarIsFilledUpToTheWins(int wins, int fill, bool isOnTheWay)
    {
        Control.SetSurPvpWinTime(wins);
        FerroxEntry.GetModule<UIModule>().Show<SurPvpRewardUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<SurPvpRewardUI>() is not null);
        var window = WindowHands.Find<SurPvpRewardUI>()!;
        Assert.Equal((fill, isOnTheWay), (window.Get("Img_Progress").RectTransform.Width, window.Get("Img_Arrow").ActiveSelf));
    }

    private static (bool, bool, int, float, float, float) Describe() => (
        StageConstData.PlayerCanShoot, GlobalConstData.SpriteFog!.ActiveSelf, StageConstData.ItemAttractDis,
        Ship.AtkAddPlus.GetValueMax(), Ship.ATKSpeedPlus!.GetValueMax(), Ship.DefensePer.GetValueMax());

    private static void Hear(ClientEventType happened, string data) => Control.SurRoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
    {
        EventPacketDatas =
        {
            new PlayerClientEventPacketData
            {
                EntitiyId = 2,
                EventDatas = { new PlayerClientEventData { Id = (int)happened, Data = data } },
            },
        },
    });

    private void Press(string key)
    {
        player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: key));
        player.Game.Frame();
    }

    // The other player is a person and not a robot, but sends no messages.
    private void Begin()
    {
        BattleEntry.Enter(MissionDictionary.GetParam(Match)!);
        Control.Mode = SurvivalMode;
        Control.IsRobot = false;
        Control.EnemyPlayerData = new PvpPlayerData { nickName = "Tilda", BaseAtk = 1000 };
        Control.NotRecivedMsgCountdown = 1000;
        Control.NotSendMsgCountdown = 1000;
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }
}
