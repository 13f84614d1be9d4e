/*
 * Plays a mission of the game frame by frame and compares the events, rewards and state that come
 * out of it. The constructor registers listeners, enters the battle and returns once it has
 * started, so the test bodies begin in a running battle. The listeners fill two lists for the
 * whole test: the names of milestone events and the numbers of started waves. The tests then
 * destroy ships, set static state or send messages, and run the game until a condition holds.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests whole missions, from the home screen back to the home screen, with the game's own content.</summary>
public sealed class MissionBattleTests : IDisposable
{
    private const int MissionId = 1001;
    private const int SurpriseItemId = 108;

    private readonly PlayerRun player = new();
    private readonly List<string> recordedEvents = [];
    private readonly List<int> startedWaveNumbers = [];

    /// <summary>
    /// The listeners must be in place before EnterBattle. Otherwise the start event could be
    /// missed, and the wait below would have nothing to find.
    /// </summary>
    public MissionBattleTests()
    {
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_NewWave, args => startedWaveNumbers.Add((int)args![0]!));
        foreach (var name in new[]
        {
            MyGlobalEventType.OnModel_Start, MyGlobalEventType.OnModel_Finish, MyGlobalEventType.OnModel_Pass, MyGlobalEventType.OnModel_Fail,
            MyGlobalEventType.OnModel_Settle, MyGlobalEventType.EnterHome,
        })
            MsgDispatcher.AddEventListener(name, _ => recordedEvents.Add(name));
        HomeControl.I.EnterBattle(MissionId, [], BattleMode.LevelMode);
        AwaitEvent(MyGlobalEventType.OnModel_Start);
    }

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AMissionThatIsWonPaysOnceAndOpensTheNext()
    {
        var gold = UserItemControl.I.GetItemNum(Gold);
        WinBattle();
        player.Game.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
        Assert.Null(WindowActions.FindWindow<BattlePlayerStateUI>());
        player.Game.Press<WinUI>("btnlingqu");
        player.Game.RunUntilHome();

        // The list starts with -1 and then counts from 0: a mission of 8 waves gives -1, 0, 1 and
        // so on up to 7.
        Assert.Equal([-1, .. Enumerable.Range(0, StageDictionary.GetParam(MissionId)!.waveCount)], startedWaveNumbers);
        Assert.Equal(["OnModel_Start", "OnModel_Finish", "OnModel_Pass", "OnModel_Settle", "LoadHome"], recordedEvents);
        Assert.Equal(200, UserItemControl.I.GetItemNum(Gold) - gold);
        Assert.InRange(RankingControl.I.GetCurRanknum(), 9500, 9700);
        Assert.Equal(MissionFinishState.Unlock, PlayDataManager.Instance.GetMissionFinishState(MissionId + 1));
        Assert.True(PlayDataManager.Instance.GetStarCount(MissionDictionary.GetParam(MissionId)!) > 0);
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BattlesPlayTheMusicOfTheirPlaceAndOfBosses()
    {
        AwaitMusic("Battle");
        // The messages change the music without a fight through the waves: wave 1 of 8 with a last
        // argument of 0 brings the music of the place, wave 7 with a 1 that of the bosses.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 1, 8, 0);
        AwaitMusic("EmberHarbour");
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 7, 8, 1);
        AwaitMusic("Bosses");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ThePlayerLosesIfTheShipDiesTogetherWithTheLastEnemy()
    {
        StageConstData.WatchAD = 0;
        // Waits for the last team of the last wave.
        var stage = StageConstData.C_Stage!;
        // The part of the progress that one team of the last wave is worth. With 8 waves and 2
        // teams it is 1 / 8 / 2 = 0.0625, and the limit below is about 0.906: the last team starts
        // at 0.9375 and passes it, the team before starts at 0.875 and doesn't.
        var share = 1f / stage.waveCount / stage.enemyTeamIDs[^1].ChildWaves.Length;
        player.Game.RunUntil(() =>
        {
            // Returns before the enemies are killed, so that the last team is still alive when the
            // ship is destroyed.
            if (Model1Control.I.GetProgress() > 1 - (1.5f * share) && Stage_EnemyControl.GetAliveEnemy().Count > 0)
                return true;
            KillAllEnemies();
            return false;
        });
        Ship.OnKillSelf();
        // The ship is down already, and now the last enemies go too. Progress reaches 1, yet the
        // mission must fail, without OnModel_Finish or OnModel_Pass.
        player.Game.RunUntil(() =>
        {
            KillAllEnemies();
            return recordedEvents.Contains(MyGlobalEventType.OnModel_Fail);
        });
        Assert.Equal(1, Model1Control.I.GetProgress());
        player.Game.Press<DefeatUI>("btnlingqu");
        AwaitEvent(MyGlobalEventType.EnterHome);
        Assert.Equal(["OnModel_Start", "OnModel_Fail", "OnModel_Settle", "LoadHome"], recordedEvents);
        Assert.Equal(0, PlayDataManager.Instance.GetMissionPassTime(MissionId));
    }

    [Fact]
    public void AShipWithALifeLeftRevivesWithALowerWeaponLevel()
    {
        StageConstData.Life = 1;
        StageDataManager.SetLevel(10);
        Ship.OnKillSelf();
        Assert.True(Ship.IsDie());
        player.Game.RunUntil(static () => !Ship.IsDie());
        Assert.Equal((0, 7), (StageConstData.Life, StageDataManager.GetPlayerLevel()));
        Assert.Equal(100, Ship.GetHPPer());
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, recordedEvents);
    }

    // The buffs of two power-ups: one lets the ship shoot with full power, the other adds a mirror image of the ship.
    [Theory]
    [InlineData(118)]
    [InlineData(111)]
    public void PowerUpsLostWithTheShipCanBeGainedAgain(int buff)
    {
        StageConstData.Life = 1;
        Ship.AddBuff(buff);
        Assert.True(HasPowerBoost());
        Ship.OnKillSelf();
        player.Game.RunUntil(static () => !Ship.IsDie());
        Assert.False(HasPowerBoost());
        Ship.AddBuff(buff);
        Assert.True(HasPowerBoost());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADeadlyHitUsesUpOnlyOneRescueBuff(bool isOtherWayRound)
    {
        var rescues = HighActionDictionary.GetParamList()
            .Where(static row => row.TriggerTime == EventEnum.OnHPZero && Array.Exists(row.BaseActions, static action => action.name == ActionKey.BA_AddHPPer))
            .Select(static row => row.id).Order().ToList();
        if (isOtherWayRound)
            rescues.Reverse();
        rescues.ForEach(static rescue => Ship.AddBuff(rescue));
        // Makes one hit more than there are rescue buffs: with 3 of them, left runs through 3, 2,
        // 1 and 0. Each round checks the state before its hit, so the first three hits may cost
        // one buff each, and the hit at 0 destroys the ship.
        for (var left = rescues.Count; left >= 0; left--)
        {
            Assert.Equal((left, false), (rescues.Count(Ship.HasBuff), Ship.IsDie()));
            Ship.LoseHP(Ship.GetHP());
        }

        Assert.True(rescues.Count > 1 && Ship.IsDie());
    }

    [Fact]
    public void ASurprisePickupWithoutFreeBuffsOffersARepair()
    {
        ItemDropManager.Instance.DropEffects.Clear();
        ItemDropManager.Instance.InsBattleItem(new ItemDropInfo(SurpriseItemId, 1, 0), new Vector3(0, 60, 0));
        var pickup = ItemDropManager.Instance.SceneObject.GetComponentsInChildren<AutoMove>().Single();
        player.Game.RunFrames(30);
        Assert.Equal((true, "pickup_surprise"), (pickup.spriteRenderer!.Enabled, pickup.spriteRenderer.Sprite?.Name));
        Assert.Equal(ActionKey.BA_AddHPPer, pickup.sTRItem!.BaseActions[0].name);
    }

    [Fact]
    public void SwitchingShipsAlsoSwitchesTheirSkills()
    {
        var own = StageDataManager.PlayerShipID;
        var before = DescribeSkill();
        foreach (var other in PlayerShipDictionary.GetParamList().Where(row => row.Star == 1 && row.id != own).ToArray())
        {
            StageDataManager.Instance.Player_SwitchShip(other.id);
            Assert.NotEqual(before, DescribeSkill());
            StageDataManager.Instance.Player_SwitchShip(own);
            Assert.Equal(before, DescribeSkill());
        }

        static string DescribeSkill()
            => $"{string.Join(' ', Ship.FixTimeBuffDic.Keys.Order())}: "
                + $"{Ship.ATKSpeedPlus!.GetValueMax()} {Ship.CritPer.GetValueMax()} {Ship.ImpactPlus.GetValueMax()}";
    }

    [Fact]
    public void ABuffOfferWaitsUntilADestroyedShipIsBack()
    {
        bool? hadShip = null;
        // Only the first pause counts: ??= keeps its answer even if a later pause finds the ship
        // in another state.
        MsgDispatcher.AddEventListener(MyGlobalEventType.PauseBattle, _ => hadShip ??= !Ship.IsDie());
        player.Game.RunUntil(() => startedWaveNumbers[^1] == 0);
        (StageConstData.Life, StageConstData.BFStage) = (1, true);
        Ship.OnKillSelf();
        // Reports each team of wave 0 as finished while the ship is down, so that the buff offer
        // becomes due before the revival is over.
        foreach (var _ in StageConstData.C_Stage!.enemyTeamIDs[0].ChildWaves)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_LittleWaveFinish);
        player.Game.RunUntil(() => hadShip is not null);
        Assert.True(hadShip);
    }

    [Fact]
    public void WavesWithoutEnemiesEndAtOnce()
    {
        var stage = StageDictionary.GetNewParam(MissionId)!;
        // One empty entry for wave 0 and one team ID of -5 for each other wave keep the number of
        // entries equal to waveCount. Nothing in this test kills enemies, so the mission passes
        // only if such waves end by themselves.
        stage.enemyTeamIDs = [new(), .. Enumerable.Repeat(new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = -5 }] }, stage.waveCount - 1)];
        StageConstData.C_Stage = stage;
        AwaitEvent(MyGlobalEventType.OnModel_Pass);
        Assert.Equal(Enumerable.Range(-1, stage.waveCount + 1), startedWaveNumbers);
    }

    [Fact]
    public void LeavingBetweenVictoryAndResultStillCountsAsAWin()
    {
        WinBattle();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);
        AwaitEvent(MyGlobalEventType.EnterHome);
        // Five more seconds, at 60 frames each, give a late result the chance to send the player
        // home a second time.
        player.Game.RunFrames(300);
        Assert.Equal(1, PlayDataManager.Instance.GetMissionPassTime(MissionId));
        Assert.Equal(1, recordedEvents.Count(static name => name == MyGlobalEventType.EnterHome));
        Assert.Null(StageDataManager.RuntimePlayer);
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
    }

    private void AwaitMusic(string name) => player.Game.RunUntil(() => GameRun.IsSoundPlaying(name));

    private static bool HasPowerBoost() => Ship.IsInfinitePower() || Runtime.Current.Scenes.FindComponents<BattleMirrorShip>().Any();

    private static void KillAllEnemies()
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
    }

    /// <summary>
    /// Kills again at each check, because later waves bring new enemies until the mission is
    /// passed.
    /// </summary>
    private void WinBattle() => player.Game.RunUntil(() =>
    {
        KillAllEnemies();
        return recordedEvents.Contains(MyGlobalEventType.OnModel_Pass);
    });

    /// <summary>
    /// The list is never cleared, so an event heard earlier in the test counts too. Only names that
    /// the constructor records can be awaited.
    /// </summary>
    private void AwaitEvent(string name) => player.Game.RunUntil(() => recordedEvents.Contains(name));
}
