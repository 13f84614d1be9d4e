using System.Globalization;
using System.Reflection;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>
/// Lets the player's ship and wingman fight two enemies that can't be destroyed, each time with the same random numbers. So whatever has an effect
/// changes the result.
/// </summary>
internal sealed class Skirmish : IDisposable
{
    private const int EnemyId = 999101, BossId = 999102;
    private const int WeaponId = 999101;
    private const int FightFrameCount = 240, FramesBetweenHits = 30;
    private const int HitCount = 2000;
    private const int HitDamage = 3000;

    private static readonly Vector3 ShipPosition = new(0, -40, 0);

    private readonly PlayerRun player = new();

    public Skirmish()
    {
        TestRows.AddRows(WeaponDictionary.Instance, $$"""
            {"id":{{WeaponId}},"Prefab":"Aimed","bulletName":"EnemyOrb","param":[0.15,1,0],"bulletNum":"3","Speed":"60","Angel":180,
             "AttackRate":"1","DecayRate":"1","EffectID":"0","Frequency":"0.5","AutoShot":true,"Loop":true,"bulletTriggerTime":"1","releaseTime":4}
            """);
        foreach (var (id, isBoss) in new[] { (EnemyId, 0), (BossId, 1) })
            TestRows.AddRows(EnemyConfigDictionary.Instance,
                $$"""
                {"id":{{id}},"Prefab":"Tug","Scale":1,"HP":1000000000,"Attack":100,"ImpactSelfInjury":10,
                 "IsBoss":{{isBoss}},"Targetable":1,"WeaponInfos":[{"id":{{WeaponId}}}]}
                """);
        // In the test mode no enemy comes unless one is chosen.
        HomeControl.I.EnterBattle(1001, [], BattleMode.TestMode);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        var models = from ship in PlayerShipWeaponDictionary.GetParamList() select "Ship_Player/" + ship.Prefab;
        foreach (var model in models.Append("Ship_Enemy/Tug").Distinct())
            AssetLoader.Instance.AsyncAddPrefabToDic(model, null);
        player.Game.RunFrames(60);
    }

    /// <summary>The id of the ship's row in <see cref="PlayerShip"/>.</summary>
    public int ShipId { get; set; } = StageDataManager.GetCurrentUseShip()[0];

    /// <summary>The id of the wingman's row in <see cref="WingmanStarPro"/>.</summary>
    public int WingmanId { get; set; } = 10001;

    public List<string> Errors => player.Game.Errors;

    private static Stage_WingmanControl StageWingmanControl => StageSingleControl.Instance.Stage_WingmanControl;

    public void Dispose() => player.Dispose();

    /// <summary>Runs a fight whose result doesn't count: in the first fight of a new ship or wingman, some objects are still being loaded.</summary>
    public void WarmUp() => Fight();

    /// <param name="begin">Called before the first shot, with the player's ship and an enemy.</param>
    public string Fight(Action<RunTimeShip_P, RunTimeShipData>? begin = null)
    {
        Clear();
        ResetRandomness();
        PlayerPropertiesManager.Instance.GetAll(force: true);
        StageDataManager.SetShipData(ShipId);
        StageWingmanControl.InitCtr(WingmanId);
        var ship = StageHelper.InsPlayer(ShipId, ShipPosition)!;
        StageDataManager.SetRunTimeShip(ship);
        ship.AddEnterEffect();
        StageWingmanControl.CheckAllAliveWingman();
        var (enemy, boss) = (SpawnEnemy(EnemyId, new Vector3(0, -20, 0)), SpawnEnemy(BossId, new Vector3(-15, 60, 0)));
        player.Game.RunFrames(2);
        var results = new List<long> { ship.HP.GetValueMax() };
        ship.AddHP(-ship.GetHP() / 2);
        begin?.Invoke(ship, enemy.runTimeShip!);

        for (var frame = 0; frame < FightFrameCount; frame++)
        {
            if (frame % FramesBetweenHits == 0)
                ship.BeAttack(new BulletAttackInfo(null, 100));
            player.Game.RunFrames();
        }

        results.AddRange([ship.GetHP(), GetLostHealth(enemy), GetLostHealth(boss)]);
        enemy.m_moveEnemy!.Transform.Position = ship.GetPos();
        enemy.DestroyAllWeapon();
        player.Game.RunFrames(2);
        results.Add(GetLostHealth(enemy));
        results.AddRange([MeasureDamageDealt(ship, enemy), MeasureDamageDealt(ship, boss), MeasureDamageTaken(ship)]);
        results.AddRange(ItemDropManager.Instance.CalSettlementItem(100).Where(static item => item.ID == Currency.Gold).Select(static item => (long)item.Num));
        return string.Join(' ', results.Select(static result => result.ToString(CultureInfo.InvariantCulture)));
    }

    private static long GetLostHealth(ShipView_Enemy enemy) => enemy.runTimeShip!.HP.GetValueMax() - enemy.runTimeShip.GetHP();

    private static ShipView_Enemy SpawnEnemy(int row, Vector3 place) => Stage_EnemyControl.InsEnemyShip(row, place, null, null)!.View!;

    private static long MeasureDamageDealt(RunTimeShip_P ship, ShipView_Enemy enemy)
    {
        var before = enemy.runTimeShip!.GetHP();
        for (var i = 0; i < HitCount; i++)
            enemy.runTimeShip.BeAttack(ship.GetBulletAttackInfo());
        return before - enemy.runTimeShip.GetHP();
    }

    private static long MeasureDamageTaken(RunTimeShip_P ship)
    {
        var lost = 0L;
        for (var i = 0; i < HitCount; i++)
        {
            ship.AddHP(ship.HP.GetValueMax());
            var before = ship.GetHP();
            ship.BeAttack(new BulletAttackInfo(null, HitDamage));
            lost += before - ship.GetHP();
        }

        return lost;
    }

    private void Clear()
    {
        Stage_EnemyControl.ClearAllEnemy();
        StageDataManager.Instance.ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
        (StageDataManager.isTrialShip, StageDataManager.LastShipID) = (false, 0);
        if (StageDataManager.RuntimePlayer is { } old)
        {
            old.Clear();
            old.GetShipView().SceneObject.Destroy();
        }

        player.Game.RunFrames(2);
    }

    // The game draws chances from a generator of its own, which takes a new random seed after some uses. Here it must not, so that every fight is the same.
    private static void ResetRandomness()
    {
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        Randomness.Shared = new SeededRandom(1);
        var kind = typeof(Utils_Random).GetNestedType("SharedGenerator", BindingFlags.NonPublic)!;
        var generator = typeof(PerRun<>).MakeGenericType(kind).GetProperty("Instance")!.GetValue(null);
        kind.GetField("usesLeft", Hidden)!.SetValue(generator, int.MaxValue);
        ((SeededRandom)kind.GetField("seededRandom", Hidden)!.GetValue(generator)!).Reseed(1);
    }
}
