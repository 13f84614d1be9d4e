/*
 * Checks enemies with behaviour of their own: healing helpers, mines, saws, stones and walls. The
 * test framework makes a new instance for each test, so each one gets its own SandboxBattle. Spawn
 * registers a template and a table row and then creates the ship from them; the test damages ships
 * or moves the player, runs frames and reads the health back. The player's place and the living
 * enemies are reached through static members, so the player must be created before PlayerTrans is
 * used.
 */
using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SpecialEnemyTests : IDisposable
{
    private const int SpecialEnemyId = 301;

    private readonly SandboxBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void AHelperShipHealsADamagedEnemyWithinItsReach()
    {
        AddHealEffect();
        var beam = SceneObject.CreateTemplate("beam");
        beam.AddComponent<LaserRenderCtr>();
        var helper = Spawn<ShipView_E_Buff>(0, helper =>
        {
            helper.radius = 30;
            helper.interval = 0.5f;
            helper.buffID = 701;
            helper.IsNeedSwitchEnemyByHPFool = true;
            helper.effectPre = beam;
        });
        // The helper already has its own copy of the beam among its children, but switched off, so
        // the search must include inactive objects.
        var drawn = helper.GetComponentInChildren<LaserRenderCtr>(includeInactive: true)!;
        // The helper stands at 0 with a radius of 30, so the enemies at 10 and -20 are within its
        // reach and the one at 40 is not.
        var (whole, hurt, far) = (SpawnOrdinaryEnemy(10), SpawnOrdinaryEnemy(-20), SpawnOrdinaryEnemy(40));
        battle.Game.RunFrames();
        Assert.False(drawn.SceneObject.ActiveSelf);
        hurt.runTimeShip!.LoseHP(50);
        far.runTimeShip!.LoseHP(50);
        battle.Game.RunFrames(15);
        // The beam is stretched to the distance of its target, 20, and turned by 90 degrees to
        // point at x = -20. The undamaged enemy at 10 is nearer but gets no beam.
        Assert.Equal((true, 20), (drawn.SceneObject.ActiveSelf, drawn.Transform.LocalScale.Y));
        Assert.Equal(90, drawn.Transform.EulerAngles.Z, 0.01);
        battle.Game.RunFrames(75);
        // Two heals of 25 bring the hurt enemy from 50 back to 100. Then nobody within reach needs
        // healing, so the beam goes off although the far enemy still has only 50.
        Assert.Equal((100, 100, 50, false), (whole.runTimeShip!.GetHP(), hurt.runTimeShip.GetHP(), far.runTimeShip.GetHP(), drawn.SceneObject.ActiveSelf));
    }

    [Fact]
    public void AGroupHelperHealsAllEnemiesWithinItsReachAtOnce()
    {
        AddHealEffect();
        Spawn<ShipView_E_Buff>(0, static helper =>
        {
            helper.radius = 30;
            helper.interval = 0.5f;
            helper.buffID = 701;
            helper.IsMultiple = true;
        });
        var others = new[] { 10, -20, 40 }.Select(SpawnOrdinaryEnemy).ToArray();
        foreach (var other in others)
            other.runTimeShip!.LoseHP(50);
        // 35 frames leave time for just one heal, from 50 to 75. A longer run would add a second
        // one and break the numbers below.
        battle.Game.RunFrames(35);
        Assert.Equal([75, 75, 50], others.Select(static other => other.runTimeShip!.GetHP()));
    }

    [Fact]
    public void AMineWaitsForThePlayerAndBlastsAllAround()
    {
        // Both coefficients count in thousandths: 2000 turns an enemy's health of 100 into 200,
        // and 500 turns the mine's attack of 20 into 10 against the player.
        StageConstData.SetStageData("EnemyHPCoe", 2000);
        StageConstData.SetStageData("EnemyATKCoe", 500);
        var player = PlayerShipFactory.Create();
        var mine = SpawnMine(0);
        var (near, far) = (SpawnOrdinaryEnemy(18), SpawnOrdinaryEnemy(20));
        StageDataManager.PlayerTrans!.Position = new Vector3(0, 15, 0);
        battle.Game.RunFrames(60);
        Assert.False(mine.isArmed);
        StageDataManager.PlayerTrans.Position = new Vector3(0, 9, 0);
        battle.Game.RunFrames(10);
        // Arming does no damage yet. A player at 15 left the mine asleep, and one at 9 wakes it.
        Assert.Equal((true, 1000), (mine.isArmed, player.GetHP()));
        // At 18 the player is too far away to arm a mine, but still within the blast, so moving
        // back this little doesn't help.
        StageDataManager.PlayerTrans.Position = new Vector3(0, 18, 0);
        battle.Game.RunUntil(() => mine.runTimeShip is null);

        // The mine's attack of 20 counts half against the player, and double against enemies, whose health is doubled as well.
        Assert.Equal((990, 160, 200), (player.GetHP(), near.runTimeShip!.GetHP(), far.runTimeShip!.GetHP()));
    }

    [Fact]
    public void MinesSetEachOtherOffAndEachExplodesOnce()
    {
        var ends = 0;
        // These columns replace the default ones, so the attack of 20 doesn't apply here. The
        // mines at 0 and 30 are too far apart to reach each other, so the chain must pass through
        // the one at 15.
        var mines = new[] { 0, 15, 30 }.Select(x => SpawnMine(x, ""","HP":1""", (_, _) => ends++)).ToArray();
        var bystander = SpawnOrdinaryEnemy(15);
        BattleActionInterpreter.InterpreterBaseActions(mines[0].runTimeShip, [new BaseAction(ActionKey.EA_BoomLaunch)]);
        Assert.True(mines[0].isArmed);
        battle.Game.RunFrames(70);
        // The bystander at 15 is hit by all three blasts and loses 1 health to each. A mine that
        // exploded twice would raise the count of ends or lower the 97.
        Assert.Equal((3, 97), (ends, bystander.runTimeShip!.GetHP()));
        Assert.Equal([bystander], Stage_EnemyControl.GetAliveEnemy());
        Assert.All(mines, static mine => Assert.True(mine.GetPoolState()));
    }

    [Fact]
    public void ASawHurtsThePlayerWithinItsReachAndCannotBeDamaged()
    {
        var player = PlayerShipFactory.Create();
        // The range of 5 times the scale of 2 gives 10, which lies between the two places of the
        // player, 12 and 9.
        var saw = Spawn<ShipView_E_Saw>(0, static saw => (saw.boxRange, saw.AttackRate) = (5, 2), ""","Scale":2,"Attack":10""");
        StageDataManager.PlayerTrans!.Position = new Vector3(12, 0, 0);
        battle.Game.RunFrames(30);
        Assert.Equal(1000, player.GetHP());
        StageDataManager.PlayerTrans.Position = new Vector3(9, 0, 0);
        battle.Game.RunFrames(30);
        saw.runTimeShip!.BeAttack(new BulletAttackInfo(player, 1000));
        Assert.Equal((900, 100), (player.GetHP(), saw.runTimeShip.GetHP()));
    }

    [Fact]
    public void StonesAndWallsSurviveAllHits()
    {
        var ends = new List<bool>();
        var player = PlayerShipFactory.Create();
        var stone = Spawn<ShipView_E_Stone>(0, static _ => { }, ""","Attack":10,"ImpactAttack":3""", (_, killed) => ends.Add(killed));
        SandboxBattle.AddEnemyTemplate<ShipView_E_Wall>("Wall");
        TestRows.AddRows(EnemyConfigDictionary.Instance, """{"id":302,"Prefab":"Wall","Scale":1,"HP":100}""");
        var wall = Stage_EnemyControl.InsEnemyShip(302, new Vector3(20, 0, 0), null, (_, killed) => ends.Add(killed))!.View!;
        // Three hits of 60 make 180, more than the 100 health of either ship.
        for (var i = 0; i < 3; i++)
        {
            stone.runTimeShip!.BeAttack(new BulletAttackInfo(player, 60));
            wall.runTimeShip!.BeAttack(new BulletAttackInfo(player, 60));
        }

        // The stone's health does sink to 0, yet its end isn't reported, while the wall loses
        // nothing at all.
        Assert.Equal((0, 100, 0), (stone.runTimeShip!.GetHP(), wall.runTimeShip!.GetHP(), ends.Count));
        Assert.Equal([stone], Stage_EnemyControl.GetAliveEnemy());
        Stage_EnemyControl.ClearAllEnemy();
        battle.Game.RunFrames();
        // Clearing ends only the stone, and reports it as not killed. The wall isn't in the list
        // of living enemies, so it stays.
        Assert.Equal([false], ends);
        Assert.Equal((false, true), (stone.IsAlive(), wall.IsAlive()));
    }

    private static void AddHealEffect()
        => TestRows.AddRows(HighActionDictionary.Instance, """{"id":701,"BaseActions":[{"name":"BA_AddHPPer","values":["25"]}]}""");

    private static ShipView_Enemy SpawnOrdinaryEnemy(int x) => Stage_EnemyControl.InsEnemyShip(SandboxBattle.EnemyId, new Vector3(x, 0, 0), null, null)!.View!;

    private static ShipView_E_Mine SpawnMine(int x, string columns = ""","Attack":20""", OnHeroZeroEvent? onDied = null)
        => Spawn<ShipView_E_Mine>(x, static mine =>
        {
            mine.AddComponent<Body2D>();
            mine.circle2D = mine.AddComponent<CircleCollider>();
            (mine.circle2D.Radius, mine.circle2D.IsTrigger) = (10, true);
        }, columns, onDied);

    /// <summary>
    /// The template is made once per type and named after it, so "set" is skipped if that template
    /// exists already. The row is written again for each ship, which lets the columns differ
    /// between calls. They are appended to a JSON row and must therefore start with a comma.
    /// </summary>
    private static T Spawn<T>(int x, Action<T> set, string columns = "", OnHeroZeroEvent? onDied = null) where T : ShipView_Enemy, new()
    {
        var name = typeof(T).Name;
        if (!AssetLoader.Instance.PrefabDic.ContainsKey("Ship_Enemy/" + name))
            set(SandboxBattle.AddEnemyTemplate<T>(name).GetComponent<T>()!);
        SandboxBattle.AddEnemyRow(SpecialEnemyId, name, columns);
        return (T)Stage_EnemyControl.InsEnemyShip(SpecialEnemyId, new Vector3(x, 0, 0), null, onDied)!.View!;
    }
}
