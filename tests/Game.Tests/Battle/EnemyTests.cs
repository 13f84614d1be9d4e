/*
 * Checks single enemies and bosses in a sandbox battle: how they are targeted, hurt, killed,
 * cleared and pooled, how a boss changes phase, and how a kill streak is scored. Each test first
 * adds the table rows that it needs, then spawns enemies through Stage_EnemyControl, attacks them
 * or runs frames, and reads health, callbacks or the list of living enemies. Rows must exist
 * before the spawn that uses their id. The tables and controls are global, while the sandbox is
 * made and disposed for each case.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class EnemyTests : IDisposable
{
    private readonly SandboxBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void WeaponsAndTheAutopilotFindTheirTargets()
    {
        SandboxBattle.AddEnemyRow(201, "Mote", ""","Risk":4""");
        SandboxBattle.AddEnemyRow(202, "Mote", ""","Risk":100""");
        var (mild, fierce, far) = (Spawn(SandboxBattle.EnemyId, 10), Spawn(201, 5), Spawn(201, 60));
        Spawn(202, 0);
        // Within 20 units are the enemies at 10, at 5 with Risk 4, and at 0 with Risk 100. The
        // farthest of them wins, so distance alone does not decide. With range 6 the one at 5 is
        // chosen, and the enemy with Risk 100 is passed over even when it is the only one in
        // range.
        Assert.Same(mild, Stage_EnemyControl.GetAutoBattleTarget(20, Vector2.Zero));
        Assert.Same(fierce, Stage_EnemyControl.GetAutoBattleTarget(6, Vector2.Zero));
        Assert.Null(Stage_EnemyControl.GetAutoBattleTarget(1, Vector2.Zero));
        // An enemy was spawned exactly at this point, yet null is expected, so being within the
        // range is not enough to be chosen.
        Assert.Null(Stage_EnemyControl.GetRandomAliveEnemyShipByRange(5, new Vector2(60, 0)));
        // Four enemies are alive, and four calls in a row must not repeat a result.
        Assert.Equal(4, Enumerable.Range(0, 4).Select(static _ => Stage_EnemyControl.GetDifRandomAliveEnemyShip()).Distinct().Count());

        Stage_EnemyControl.ClearAllEnemy();
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
        Assert.True(far.GetPoolState());
    }

    [Fact]
    public void AnEnemyTakesDamageOnlyAfterItsInvincibleTime()
    {
        SandboxBattle.AddEnemyRow(204, "Mote", ""","InvincibleTime":0.5""");
        var ends = new List<bool>();
        var ship = Stage_EnemyControl.InsEnemyShip(204, Vector3.Zero, null, (_, killed) => ends.Add(killed))!.View!.runTimeShip!;
        // The invincible time of 0.5 seconds lasts 30 frames. The hit after 15 frames is ignored
        // and the one after 45 counts, which leaves 100 - 60 = 40 health.
        battle.Game.RunFrames(15);
        ship.BeAttack(new BulletAttackInfo(null, 60));
        battle.Game.RunFrames(30);
        ship.BeAttack(new BulletAttackInfo(null, 60));
        Assert.Equal(40, ship.GetHP());
        ship.BeAttack(new BulletAttackInfo(null, 60));
        // This hit reaches a ship that is already dead and must not report a second end.
        ship.BeAttack(new BulletAttackInfo(null, 60));
        Assert.Equal([true], ends);
    }

    /// <summary>
    /// The damage is 25 * (1 + bonus) from 100 health, so a bonus of 2 takes 75 and leaves 25. The
    /// exact values also require that one contact hurts only once within the two frames.
    /// </summary>
    [Theory]
    [InlineData(0, 75)]
    [InlineData(1, 50)]
    [InlineData(2, 25)]
    public void RammingDamageToEnemiesGrowsWithTheShipsBonus(int bonus, int left)
    {
        var player = PlayerShipFactory.Create();
        player.GetShipView().GetComponent<CircleCollider>()!.IsTrigger = false;
        player.ImpactPlus.AddBaseUp(bonus);
        SandboxBattle.AddEnemyTemplate<ShipView_Enemy>("Rammed").AddComponent<CircleCollider>();
        SandboxBattle.AddEnemyRow(205, "Rammed", ""","ImpactSelfInjury":25""");
        var enemy = Spawn(205, 0);
        battle.Game.RunFrames(2);
        Assert.Equal(left, enemy.runTimeShip!.GetHP());
    }

    [Fact]
    public void AnEnemyWithMinimalHealthCanStillBeKilled()
    {
        // Set before the spawn, so that the ship gets its health under this value. One point of
        // damage must then be enough to kill it.
        StageConstData.SetStageData("EnemyHPCoe", 1);
        var ship = Spawn(SandboxBattle.EnemyId, 0).runTimeShip!;
        battle.Game.RunFrames();
        ship.BeAttack(new BulletAttackInfo(null, 1));
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
    }

    [Fact]
    public void AKilledEnemyDiesOnceAndIsPooledAfterItsDeathAnimation()
    {
        SandboxBattle.AddEnemyRow(203, "Mote", ""","PlayTime":1""");
        var ends = 0;
        var place = Stage_EnemyControl.InsEnemyShip(203, Vector3.Zero, null, (_, _) => ends++)!;
        var ship = place.View!;
        var data = (RunTimeShip_E)ship.runTimeShip!;
        // Three ways to end a ship are called in a row. Only the first may reach the callback, and
        // the ship stays out of the pool while its death animation plays.
        data.OnHPZero();
        data.ForceClear();
        data.OnKillSelf();
        Assert.Equal((1, true, false), (ends, data.IsDie(), ship.GetPoolState()));
        // The ship must outlast its place: with a PlayTime of 1 second it is still unpooled after
        // 50 frames and pooled after 65.
        place.SceneObject.Destroy();
        battle.Game.RunFrames(50);
        Assert.False(ship.GetPoolState());
        battle.Game.RunFrames(15);
        Assert.True(ship.GetPoolState());
    }

    [Fact]
    public void AClearedEnemyWithoutATeamAlsoRemovesItsPlace()
    {
        var place = Stage_EnemyControl.InsEnemyShip(SandboxBattle.EnemyId, new Vector3(10, 0, 0), null, null)!;
        var ship = place.View!;
        // The freeze is still running when the ship is cleared. The 60 frames below outlast it, so
        // a leftover freeze or the old place would show by moving the reused ship away from x =
        // 40.
        ship.Freeze(0.5f);
        Stage_EnemyControl.ClearAllEnemy();

        // The next enemy reuses the ship of the cleared one.
        Assert.Same(ship, Spawn(SandboxBattle.EnemyId, 40));
        battle.Game.RunFrames(60);
        Assert.Equal((40f, false), (ship.GetPos().X, place.IsAlive()));
    }

    [Fact]
    public void ABossGoesThroughItsPhases()
    {
        TestRows.AddRows(BossWeaponDictionary.Instance, """
            {"id":901,
             "BossSkill1":{"HealthPrecen":100,"weaponInsDelay":0.5,"weaponInfos":[{"id":1}],"MoveActionRefIDs":[1]},
             "BossSkill2":{"HealthPrecen":60,"weaponInsDelay":0.5,"weaponInfos":[{"id":2}],"MoveActionRefIDs":[2]},
             "BossSkill3":{"HealthPrecen":30,"weaponInsDelay":0.5,"weaponInfos":[{"id":3}],"MoveActionRefIDs":[3]}}
            """);
        var log = new List<string>();
        // A null weapon list is logged as "weapon " without a number, which marks the moment when
        // a phase takes the old weapons away.
        var boss = new BossControl(901, weapons => log.Add("weapon " + weapons?[0].id), moves => log.Add("move " + moves[0]));
        boss.OnHealthChange(100);
        battle.Game.RunFrames(40);
        // 70 is still above the second threshold of 60, so nothing starts. 20 is below both 60 and
        // 30, so phases 2 and 3 start one after the other. Step 7 does not exist and adds nothing
        // to the log.
        boss.OnHealthChange(70);
        boss.OnHealthChange(20);
        boss.SwitchStep(7);
        battle.Game.RunFrames(40);
        // "weapon 2" is missing because phase 3 begins before the 0.5 seconds of delay in phase 2
        // are over.
        Assert.Equal(["move 1", "weapon ", "weapon 1", "move 2", "weapon ", "move 3", "weapon ", "weapon 3"], log);
    }

    [Fact]
    public void ADamagedBossChangesPhaseAndItsChildTeamEndsWithIt()
    {
        TestRows.AddRows(MoveActionRefDictionary.Instance,
            """{"id":1,"moveActionType":102,"MoveTime":0.5,"values":[0,50,0]}""",
            """{"id":2,"moveActionType":102,"MoveTime":0.5,"values":[30,50,0]}""");
        // The id must equal that of the enemy row below, since this is how the boss finds its
        // phases.
        TestRows.AddRows(BossWeaponDictionary.Instance,
            """{"id":902,"BossSkill1":{"HealthPrecen":100,"MoveActionRefIDs":[1]},"BossSkill2":{"HealthPrecen":50,"MoveActionRefIDs":[2]}}""");
        TestRows.AddRows(EnemyTeamDictionary.Instance, """{"id":4,"enemyIDs":[902]}""", $$"""{"id":5,"enemyIDs":[{{SandboxBattle.EnemyId}}]}""");
        SandboxBattle.AddEnemyTemplate<ShipView_Separator>("Boss").AddComponent<BossViewControl>();
        SandboxBattle.AddEnemyRow(902, "Boss", ""","IsBoss":1""");
        var boss = Stage_EnemyControl.InsEnemyTeam(4).GetComponent<EnemyTeamControl>()!.AliveEnemy[0].View!;
        battle.Game.RunFrames(50);
        Assert.Equal(new Vector3(0, 50, 0), boss.GetPos());
        Stage_EnemyControl.InsEnemyTeam_Temp(false, 5, boss.bvc, null, Vector3.Zero);
        boss.runTimeShip!.BeAttack(new BulletAttackInfo(null, 50));
        battle.Game.RunFrames(50);
        // Half of the boss's 100 health is gone, which starts the second phase and its move to x =
        // 30. The child has no moves of its own and is carried along.
        Assert.Equal([new Vector3(30, 50, 0), new Vector3(30, 50, 0)], Stage_EnemyControl.GetAliveEnemy().Select(static enemy => enemy.GetPos()));

        boss.runTimeShip.BeAttack(new BulletAttackInfo(null, 50));
        battle.Game.RunFrames();
        Assert.Empty(Stage_EnemyControl.GetAllEnemyTeamControl());
        // Both teams are gone, but only one end is counted.
        Assert.Equal(1, battle.EndedTeamCount);
    }

    [Fact]
    public void AKillStreakRisesStageByStage()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        constants.MultiKill_1 = 10;
        constants.MultiKill_2 = 20;
        constants.MultiKill_3 = 30;
        constants.MultiKillEffCD = 1000;
        TestRows.AddRows(PvpMonsterConfigDictionary.Instance, """{"id":1,"Score":4}""");
        TestRows.AddRows(KillStageInfoDictionary.Instance, """{"id":1,"stageTime":2000}""");
        StageConstData.ShowMultiKill = true;
        var shown = new List<(int Kill, int Stage)>();
        // Declared outside the loop because the listener reads it to record which kill triggered
        // the effect.
        var kills = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.ShowKillEffect, args => shown.Add((kills, (int)args![0]!)));
        for (kills = 1; kills <= 9; kills++)
        {
            MultiKillEffectControl.I.AddMultiKillScore(1);
            MultiKillEffectControl.I.TryShowMultiKillEffect(StageConstData.MultiKillScore);
        }

        // Each kill scores 4, so the totals are 12 at kill 3, 20 at kill 5 and 32 at kill 8. A
        // total equal to the limit is enough, as kill 5 shows.
        Assert.Equal([(3, 1), (5, 2), (8, 3)], shown);
        MultiKillEffectControl.I.CheckTimeOut();
        // After a streak ends, kills do not count for MultiKillEffCD milliseconds. The 70 frames
        // below last longer than 1000, so the next kill starts a new streak with the stageTime of
        // 2000 as 2 seconds.
        MultiKillEffectControl.I.AddMultiKillScore(1);
        Assert.Equal(0, StageConstData.MultiKillCount);
        battle.Game.RunFrames(70);
        MultiKillEffectControl.I.AddMultiKillScore(1);
        Assert.Equal((1, 2f), (StageConstData.MultiKillCount, StageConstData.MultiKillTimer));
    }

    /// <summary>
    /// Spawns an enemy that has no team and no end callback. The id needs a row and a usable
    /// prefab, or the missing place or ship makes the test fail.
    /// </summary>
    private static ShipView_Enemy Spawn(int id, float x) => Stage_EnemyControl.InsEnemyShip(id, new Vector3(x, 0, 0), null, null)!.View!;
}
