using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests whole missions, from the home screen back to the home screen, with the game's own content.</summary>
public sealed class MissionBattleTests : IDisposable
{
    private const int Mission = 1001;
    private const int Surprise = 108;

    private readonly PlayerRun player = new();
    private readonly List<string> heard = [];
    private readonly List<int> waves = [];

    public MissionBattleTests()
    {
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_NewWave, args => waves.Add((int)args![0]!));
        foreach (var name in new[]
        {
            MyGlobalEventType.OnModel_Start, MyGlobalEventType.OnModel_Finish, MyGlobalEventType.OnModel_Pass, MyGlobalEventType.OnModel_Fail,
            MyGlobalEventType.OnModel_Settle, MyGlobalEventType.EnterHome,
        })
            MsgDispatcher.AddEventListener(name, _ => heard.Add(name));
        HomeControl.I.EnterBattle(Mission, [], BattleMode.LevelMode);
        AwaitEvent(MyGlobalEventType.OnModel_Start);
    }

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AMissionThatIsWonPaysOnceAndOpensTheNext()
    {
        var gold = UserItemControl.I.GetItemNum(Gold);
        Win();
        player.Game.FrameUntil(static () => WindowHands.Find<WinUI>() is not null);
        Assert.Null(WindowHands.Find<BattlePlayerStateUI>());
        player.Game.Press<WinUI>("btnlingqu");
        player.Game.ComeHome();

        Assert.Equal([-1, .. Enumerable.Range(0, StageDictionary.GetParam(Mission)!.waveCount)], waves);
        Assert.Equal(["OnModel_Start", "OnModel_Finish", "OnModel_Pass", "OnModel_Settle", "LoadHome"], heard);
        Assert.Equal(200, UserItemControl.I.GetItemNum(Gold) - gold);
        Assert.InRange(RankingControl.I.GetCurRanknum(), 9500, 9700);
        Assert.Equal(MissionFinishState.Unlock, PlayDataManager.Instance.GetMissionFinishState(Mission + 1));
        Assert.True(PlayDataManager.Instance.GetStarCount(MissionDictionary.GetParam(Mission)!) > 0);
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BattlesPlayTheMusicOfTheirPlaceAndOfBosses()
    {
        AwaitMusic("Battle");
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
        var share = 1f / stage.waveCount / stage.enemyTeamIDs[^1].ChildWaves.Length;
        player.Game.FrameUntil(() =>
        {
            if (Model1Control.I.GetProgress() > 1 - (1.5f * share) && Stage_EnemyControl.GetAliveEnemy().Count > 0)
                return true;
            KillAll();
            return false;
        });
        Ship.OnKillSelf();
        player.Game.FrameUntil(() =>
        {
            KillAll();
            return heard.Contains(MyGlobalEventType.OnModel_Fail);
        });
        Assert.Equal(1, Model1Control.I.GetProgress());
        player.Game.Press<DefeatUI>("btnlingqu");
        AwaitEvent(MyGlobalEventType.EnterHome);
        Assert.Equal(["OnModel_Start", "OnModel_Fail", "OnModel_Settle", "LoadHome"], heard);
        Assert.Equal(0, PlayDataManager.Instance.GetMissionPassTime(Mission));
    }

    [Fact]
    public void AShipWithALifeLeftRevivesWithALowerWeaponLevel()
    {
        StageConstData.Life = 1;
        StageDataManager.SetLevel(10);
        Ship.OnKillSelf();
        Assert.True(Ship.IsDie());
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.Equal((0, 7), (StageConstData.Life, StageDataManager.GetPlayerLevel()));
        Assert.Equal(100, Ship.GetHPPer());
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, heard);
    }

    // The buffs of two power-ups: one lets the ship shoot with full power, the other adds a mirror image of the ship.
    [Theory]
    [InlineData(118)]
    [InlineData(111)]
    public void PowerUpsLostWithTheShipCanBeGainedAgain(int buff)
    {
        StageConstData.Life = 1;
        Ship.AddBuff(buff);
        Assert.True(IsStronger());
        Ship.OnKillSelf();
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.False(IsStronger());
        Ship.AddBuff(buff);
        Assert.True(IsStronger());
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
        ItemDropManager.Instance.InsBattleItem(new ItemDropInfo(Surprise, 1, 0), new Vector3(0, 60, 0));
        var pickup = ItemDropManager.Instance.SceneObject.GetComponentsInChildren<AutoMove>().Single();
        player.Game.Frame(30);
        Assert.Equal((true, "pickup_surprise"), (pickup.spriteRenderer!.Enabled, pickup.spriteRenderer.Sprite?.Name));
        Assert.Equal(ActionKey.BA_AddHPPer, pickup.sTRItem!.BaseActions[0].name);
    }

    [Fact]
    public void SwitchingShipsAlsoSwitchesTheirSkills()
    {
        var own = StageDataManager.PlayerShipID;
        var before = TellSkill();
        foreach (var other in PlayerShipDictionary.GetParamList().Where(row => row.Star == 1 && row.id != own).ToArray())
        {
            StageDataManager.Instance.Player_SwitchShip(other.id);
            Assert.NotEqual(before, TellSkill());
            StageDataManager.Instance.Player_SwitchShip(own);
            Assert.Equal(before, TellSkill());
        }

        static string TellSkill()
            => $"{string.Join(' ', Ship.FixTimeBuffDic.Keys.Order())}: "
                + $"{Ship.ATKSpeedPlus!.GetValueMax()} {Ship.CritPer.GetValueMax()} {Ship.ImpactPlus.GetValueMax()}";
    }

    [Fact]
    public void ABuffOfferWaitsUntilADestroyedShipIsBack()
    {
        bool? hadShip = null;
        MsgDispatcher.AddEventListener(MyGlobalEventType.PauseBattle, _ => hadShip ??= !Ship.IsDie());
        player.Game.FrameUntil(() => waves[^1] == 0);
        (StageConstData.Life, StageConstData.BFStage) = (1, true);
        Ship.OnKillSelf();
        foreach (var _ in StageConstData.C_Stage!.enemyTeamIDs[0].ChildWaves)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_LittleWaveFinish);
        player.Game.FrameUntil(() => hadShip is not null);
        Assert.True(hadShip);
    }

    [Fact]
    public void WavesWithoutEnemiesEndAtOnce()
    {
        var stage = StageDictionary.GetNewParam(Mission)!;
        stage.enemyTeamIDs = [new(), .. Enumerable.Repeat(new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = -5 }] }, stage.waveCount - 1)];
        StageConstData.C_Stage = stage;
        AwaitEvent(MyGlobalEventType.OnModel_Pass);
        Assert.Equal(Enumerable.Range(-1, stage.waveCount + 1), waves);
    }

    [Fact]
    public void LeavingBetweenVictoryAndResultStillCountsAsAWin()
    {
        Win();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);
        AwaitEvent(MyGlobalEventType.EnterHome);
        player.Game.Frame(300);
        Assert.Equal(1, PlayDataManager.Instance.GetMissionPassTime(Mission));
        Assert.Equal(1, heard.Count(static name => name == MyGlobalEventType.EnterHome));
        Assert.Null(StageDataManager.RuntimePlayer);
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
    }

    private void AwaitMusic(string name) => player.Game.FrameUntil(() => GameRun.IsHeard(name));

    private static bool IsStronger() => Ship.IsInfinitePower() || Runtime.Current.Scenes.FindComponents<BattleMirrorShip>().Any();

    private static void KillAll()
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
    }

    private void Win() => player.Game.FrameUntil(() =>
    {
        KillAll();
        return heard.Contains(MyGlobalEventType.OnModel_Pass);
    });

    private void AwaitEvent(string name) => player.Game.FrameUntil(() => heard.Contains(name));
}
