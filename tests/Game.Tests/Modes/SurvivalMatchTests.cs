/*
 * Plays survival matches in the real battle and checks who wins, what interferences do to the
 * ship, and how weekly rewards are paid. Most tests call StartBattle first, then set scores, falls
 * or offers directly on the match control and run frames until the game has reacted. What the
 * rival does comes in through ReceiveOpponentEvent or straight through the control's methods. Much
 * of the state is static, so GetDisturbableValues is compared before and after to show that
 * nothing is left behind.
 */
using CommonMobaBattleSystem;
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests survival matches against a robot, or against a player whose reports the test makes up.</summary>
public sealed class SurvivalMatchTests : IDisposable
{
    private const int MatchMissionId = 302;
    private const int BumperItemId = 103;
    /// <summary>
    /// This buff is put on the ship directly, so the leak can be tested without an interference
    /// around it.
    /// </summary>
    private const int SlowLeakBuffId = 708;

    private readonly PlayerRun player = new();

    /// <summary>
    /// The property shares the name of its type, so both static and instance members can be written
    /// after it. It looks up the current instance at each use.
    /// </summary>
    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    private static SurPvpMatchInfoUI MatchInfoWindow => WindowActions.FindWindow<SurPvpMatchInfoUI>()!;

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// A fall outweighs the score: in the fourth row the player leads by 700 to 500 and still
    /// loses. In the last one the player trails and wins. Only if no ship has fallen are the scores
    /// compared, and equal scores let both win.
    /// </summary>
    [Theory]
    [InlineData(500, 700, false, false, false, "Time is up")]
    [InlineData(700, 700, false, false, true, "Even: both of you win")]
    [InlineData(700, 700, true, false, false, "Your ship fell first")]
    [InlineData(700, 500, true, false, false, "Your ship fell first")]
    [InlineData(500, 700, false, true, true, "Your rival's ship fell first")]
    public void TheFirstShipToFallLosesAndOtherwiseTheScoreDecides(int mine, int others, bool hasFallen, bool hasOtherFallen, bool isWon, string reason)
    {
        StartBattle();
        (PvpMatchControl.CurScore, PvpMatchControl.EnemyScore) = (mine, others);
        if (hasFallen)
            Ship.OnKillSelf();
        else if (hasOtherFallen)
            PvpMatchControl.EnemyDie = true;
        // A rival's fall is announced and needs no clock. In the other cases the remaining time is
        // cut to 2 at most, and Math.Min keeps it from ever being made longer.
        if (hasOtherFallen)
            PvpMatchControl.SendEnemyDie();
        else
            StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, 2);
        player.Game.RunUntil(static () => WindowActions.FindWindow<SurPvpSettleUI>() is not null);
        // The control stores 1 for a win and 2 for a defeat; an even result counts as 1.
        Assert.Equal(isWon ? 1 : 2, PvpMatchControl.SurLastGameWinIsWin);
        Assert.Equal(isWon ? "Open it" : "Tides and rivals", WindowActions.FindWindow<SurPvpSettleUI>()!.Get<LocalisedText>("Text_next").Value);
        Assert.Equal(reason, WindowActions.FindWindow<SurPvpSettleUI>()!.Get<Text>("Txt_Reason").Content);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhenBothShipsFallInTheSameMomentBothHaveWon(bool isOwnFallTold)
    {
        StartBattle();
        Ship.OnKillSelf();
        // With true, the rival's report arrives after the game has noted the own loss; with false,
        // it arrives before a single frame has run. Both orders must end the same way.
        if (isOwnFallTold)
            player.Game.RunUntil(static () => PvpMatchControl.IsShipLost);
        ReceiveOpponentEvent(ClientEventType.DieInfo, """{"curScore":300}""");
        player.Game.RunUntil(static () => WindowActions.FindWindow<SurPvpSettleUI>() is not null);
        Assert.Equal((1, "Pvp_Even"), (PvpMatchControl.SurLastGameWinIsWin, PvpMatchControl.GetEndReasonKey()));
    }

    [Fact]
    public void AShipThatFallsAsTimeRunsOutAlsoLosesToARobot()
    {
        StartBattle();
        PvpMatchControl.IsRobot = true;
        // The score would win this match, so a defeat can only come from the fall.
        PvpMatchControl.CurScore = 700;
        PvpMatchControl.EnemyScore = 500;
        Ship.OnKillSelf();
        StageConstData.DeadTime = 0.1f;
        player.Game.RunUntil(static () => WindowActions.FindWindow<SurPvpSettleUI>() is not null);
        Assert.Equal((2, "SurFall_Own"), (PvpMatchControl.SurLastGameWinIsWin, PvpMatchControl.GetEndReasonKey()));
    }

    [Fact]
    public void ARevivedShipDoesNotCountAsFallen()
    {
        StartBattle();
        StageConstData.Life = 1;
        Ship.OnKillSelf();
        player.Game.RunFrames(30);
        // After 30 frames the spare life is already spent but the ship is still down. In this gap
        // the match must not yet take the ship for lost.
        Assert.Equal((true, 0, false), (Ship.IsDie(), StageConstData.Life, PvpMatchControl.IsShipLost));
        player.Game.RunUntil(static () => !Ship.IsDie());
        Assert.True(PvpMatchControl.IsOnGaming);
    }

    [Fact]
    public void EachInterferenceWearsOffAndCostsLittleHealth()
    {
        StartBattle();
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
        {
            // The shield and full health are renewed for each interference, so that a loss
            // measured at the end comes from this one and not from enemy fire or the one before.
            Ship.SwitchDivineShield(true);
            Ship.AddHPPre(100);
            var before = GetDisturbableValues();
            PvpMatchControl.ShowEnemyInterpere(trick.id);
            Assert.True(Ship.HasBuff(trick.BuffEffect), trick.BuffName);
            // The effect must still be there after 170 frames, so one that ends too early fails
            // too.
            player.Game.RunFrames(170);
            Assert.True(Ship.HasBuff(trick.BuffEffect), trick.BuffName);
            player.Game.RunUntil(() => !Ship.HasBuff(trick.BuffEffect));
            Assert.Equal(before, GetDisturbableValues());
            Assert.InRange(Ship.GetHPPer(), 80, 100);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ALeakNeverTakesTheLastFifthOfHealth()
    {
        StartBattle();
        foreach (var hull in new[] { 30_000, 31_337, 99_999, 1_234_567 })
        {
            // AddBaseUp adds to the maximum, so the difference is passed and the result checked
            // before it is relied on.
            Ship.HP.AddBaseUp(hull - Ship.HP.GetValueMax());
            Assert.Equal(hull, Ship.HP.GetValueMax());
            for (var permille = 150; permille <= 1000; permille++)
            {
                // Rounds up: a hull of 31337 at 150 permille is 4700.55 and gives 4701. The
                // product is an int before 999L is added, so a hull above about 2.1 million would
                // overflow at 1000 permille.
                var health = (hull * permille + 999L) / 1000;
                Ship.HP.UpdateValueCur(health - Ship.GetHP());
                Ship.AddBuff(SlowLeakBuffId);
                // Moves the buff's time on by hand; running frames for more than 3000 cases would
                // take far longer.
                while (Ship.HasBuff(SlowLeakBuffId))
                    Ship.UpdateFixTimeBuff(1.01f);
                // Below a fifth both limits equal the starting health, so the leak may take
                // nothing. Above 230 permille it must take at least 1, which proves that it works
                // at all. In between, either is accepted.
                Assert.InRange(Ship.GetHP(), Math.Min(health, hull / 5), permille > 230 ? health - 1 : health);
            }
        }
    }

    [Fact]
    public void AnOpponentCausesAtMostOneInterferencePerWave()
    {
        StartBattle();
        PvpMatchControl.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        // All reports arrive without a frame in between. Exactly one effect may take hold, so both
        // none and two would fail.
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
            ReceiveOpponentEvent(ClientEventType.Interpere, $$"""{"value":{{trick.id}}}""");
        Assert.Single(InterpereBuffConfigDictionary.GetParamList(), static trick => Ship.HasBuff(trick.BuffEffect));
    }

    [Fact]
    public void NoInterferenceLastsLongerThanItsMatch()
    {
        StartBattle();
        var before = GetDisturbableValues();
        // Calling the control directly gets round the limit of one per wave, so that all effects
        // are active together.
        foreach (var trick in InterpereBuffConfigDictionary.GetParamList())
            PvpMatchControl.ShowEnemyInterpere(trick.id);
        player.Game.RunFrames();
        // Without this check the test would also pass if the interferences had changed nothing.
        Assert.NotEqual(before, GetDisturbableValues());
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        player.Game.RunUntilHome();
        StartBattle();
        Assert.Equal(before, GetDisturbableValues());
    }

    [Fact]
    public void EachInterferenceOfferIsAnsweredOnceByKeyOrTimeout()
    {
        StartBattle();
        PvpMatchControl.IsRobot = true;
        PvpMatchControl.RobotConfig = new PvpRobotConfig { ItemHitRate = 10000 };
        PvpMatchControl.EnemyCurHp = 30000;
        PvpMatchControl.GetInterpereItem();
        // Two offers are asked for at once; the second has to wait until the first is answered.
        PvpMatchControl.GetInterpereItem();
        player.Game.RunFrames(5);
        var items = MatchInfoWindow.Get("Content_Skill").GetComponentsInChildren<SurPvpSkillItem>();
        Assert.Equal(3, items.Select(static item => item.SkillId).Distinct().Count());
        PressKey("6");
        // The first offer is already answered by 6, so this key must not use up the second. Health
        // falls by 3000 once, to 27000, and the window stays open for the second offer.
        PressKey("7");
        player.Game.RunFrames(200);
        Assert.Equal(27000, PvpMatchControl.EnemyCurHp);
        Assert.True(MatchInfoWindow.Get("Content_Skill").ActiveInHierarchy);

        // The second offer runs out. A tap right after that must not count as an answer.
        player.Game.RunUntil(static () => !MatchInfoWindow.Get("Time").ActiveSelf);
        items[1].Btn_Skill.OnSubmit();
        player.Game.RunFrames(200);
        // The timeout itself counts as an answer and takes another 3000. Had the late tap counted
        // too, less than 24000 would be left.
        Assert.Equal(24000, PvpMatchControl.EnemyCurHp);
        Assert.False(MatchInfoWindow.Get("Content_Skill").ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// No bumper and four bumpers give 0 and 100 percent, the two cases in which chance plays no
    /// part. A text that is not empty means that the effect is expected; a face of 1 means that the
    /// blocking message is.
    /// </summary>
    [Theory]
    [InlineData(0, "1", 0)]
    [InlineData(4, "", 1)]
    public void EachBumperBlocksAQuarterOfAllInterferences(int bumpers, string disturbed, int face)
    {
        StartBattle();
        for (var i = 0; i < bumpers; i++)
            BattleActionInterpreter.InterpreterBaseActions(Ship, BattleItemDictionary.GetParam(BumperItemId)!.BaseActions);
        Assert.Equal(25 * bumpers, StageConstData.DefenseInterpere);
        PvpMatchControl.ShowEnemyInterpere(1);
        Assert.Equal(disturbed.Length > 0, Ship.HasBuff(InterpereBuffConfigDictionary.GetParam(1)!.BuffEffect));
        Assert.Equal(face == 1, MatchInfoWindow.Get<Text>("TipSkill").Content == LangText.GetText("DefenseInterpere"));
        Assert.True(MatchInfoWindow.Get("LeftEmoji").ActiveSelf);
        PvpMatchControl.ShowEnemyInterpere(999);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void UnclaimedWeeklyRewardsAreMailedWhenTheWeekEnds()
    {
        var rows = SurPvpRewardConfigDictionary.GetParamList();
        // The wins are set to exactly what the second reward needs, so the first two can be taken
        // and the third cannot. State 1 means taken.
        PvpMatchControl.SetSurPvpWinTime(rows[1].NeedTimes);
        Assert.True(PvpMatchControl.ObtainAllReward());
        Assert.Equal([1, 1, 0, 0, 0, 0], rows.Select(static row => PvpMatchControl.GetRewardState(row.id)));
        Assert.False(PvpMatchControl.ObtainAllReward());

        // Now the third and fourth rewards are earned but not taken. The reset must put just these
        // two into a single letter, without the two already paid.
        PvpMatchControl.SetSurPvpWinTime(rows[3].NeedTimes);
        DailyDataControl.I.SetData(StrConst.SurPvpShareTime, 2);
        var letters = EmailControl.I.GetAllMail().Count;
        PvpMatchControl.ResetSurPvpRewards();
        Assert.Equal(letters + 1, EmailControl.I.GetAllMail().Count);
        Assert.Equal(EmailControl.GetItemString([.. rows[2].Rewards, .. rows[3].Rewards]), EmailControl.I.GetAllMail().Values.Last().attachment);
        Assert.Equal(0, PvpMatchControl.GetSurPvpShareTime());
        Assert.All(rows, static row => Assert.Equal(0, PvpMatchControl.GetRewardState(row.id)));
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
        PvpMatchControl.SetSurPvpWinTime(wins);
        FerroxEntry.GetModule<UIModule>().Show<SurPvpRewardUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<SurPvpRewardUI>() is not null);
        var window = WindowActions.FindWindow<SurPvpRewardUI>()!;
        // Three wins lie between the rewards for 2 and 4, so that row checks a fill between two
        // marks. The arrow is still shown at 10 wins, the last reward, and gone at 11.
        Assert.Equal((fill, isOnTheWay), (window.Get("Img_Progress").RectTransform.Width, window.Get("Img_Arrow").ActiveSelf));
    }

    /// <summary>
    /// Values that interferences change, as one tuple that compares by content. An interference
    /// that changes something else goes unnoticed until that value is added here. The ship and the
    /// fog must exist, so a battle has to be running.
    /// </summary>
    private static (bool, bool, int, float, float, float) GetDisturbableValues() => (
        StageConstData.PlayerCanShoot, GlobalConstData.SpriteFog!.ActiveSelf, StageConstData.ItemAttractDis,
        Ship.AtkAddPlus.GetValueMax(), Ship.ATKSpeedPlus!.GetValueMax(), Ship.DefensePer.GetValueMax());

    /// <summary>
    /// Hands the message to the handler directly, as if the server had passed it on from the player
    /// with entity id 2.
    /// </summary>
    private static void ReceiveOpponentEvent(ClientEventType happened, string data)
        => PvpMatchControl.SurRoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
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

    /// <summary>
    /// Sends the key in one frame and then runs on, so that the game has reacted when the caller
    /// looks.
    /// </summary>
    private void PressKey(string key)
    {
        player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: key));
        player.Game.RunFrames();
    }

    // The other player is a person and not a robot, but sends no messages.
    private void StartBattle()
    {
        // Waits at the end until the battle has really begun, because the tests use the ship right
        // away. The high countdowns keep the rival's silence from mattering during a test.
        BattleStarter.Enter(MissionDictionary.GetParam(MatchMissionId)!);
        PvpMatchControl.Mode = SurvivalMode;
        PvpMatchControl.IsRobot = false;
        PvpMatchControl.EnemyPlayerData = new PvpPlayerData { nickName = "Tilda", BaseAtk = 1000 };
        PvpMatchControl.NotRecivedMsgCountdown = 1000;
        PvpMatchControl.NotSendMsgCountdown = 1000;
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }
}
