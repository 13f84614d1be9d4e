/*
 * Sets up 20 beams of the player below a block of 60 enemies, between walls on both sides, and
 * returns a delegate that runs one more frame of it. Prepare first sets the battle's process-wide
 * state, then places walls and enemies, and only then fires the beams through AddBeam. Each beam
 * is fired just once, so its settings must keep it alive through the warm-up and all measured
 * frames.
 */
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures beams of all kinds that sweep over a crowd, without pictures.</summary>
internal static class BeamBenchmark
{
    private const int BeamCount = 20;
    private const int EnemyCount = 60;
    /// <summary>
    /// One second, five times the 0.2 seconds that the sweeping beams grow, so they have their full
    /// width when the measurement begins.
    /// </summary>
    private const int WarmUpFrames = 60;

    // The settings of a beam: the seconds between two hits, the seconds that it grows, its width, and then one sweep without end.
    private static readonly float[] SweepingBeamParams = [0.1f, 0.2f, 12, 0, 0, 1e6f, -30, 1e6f];
    /// <summary>
    /// Nine values where the sweeping beams take eight, so the two lists can't be exchanged. Each
    /// list is a single array passed to several beams; a write to it would reach all of them.
    /// </summary>
    private static readonly float[] ReflectedBeamParams = [0.1f, 0, 5, 4, 4, 0, 1e6f, 20, 1e6f];

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        MyAudioInfoDictionary.Instance.TempInit("""{ "id": 1 }""");
        StageSingleControl.Instance.ReInitAll();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        StageConstData.PlayerCanShoot = true;
        StageConstData.EnemyCanShoot = true;
        foreach (var side in (int[])[-1, 1])
        {
            // A wall is 10 wide and centred on its x, so the inner faces lie at -54 and 54 here,
            // and at -105 and 105 for the outer pair.
            AddWall(BattleLayers.SideWalls, side * 59);
            AddWall(BattleLayers.DestroyArea, side * 110);
        }

        for (var i = 0; i < EnemyCount; i++)
            AddEnemy(new Vector3(i % 12 * 8 - 44, i / 12 * 12 + 20, 0));
        for (var i = 0; i < BeamCount; i++)
        {
            // Beams start 5 apart from x = -50 to 45, below the enemies, whose rows begin at y =
            // 20. The kinds alternate, five beams of each.
            var place = new Vector3(i * 5 - 50, -60, 0);
            switch (i % 4)
            {
                case 0: AddBeam<VlyNewLaserShot>(place, SweepingBeamParams); break;
                case 1: AddBeam<VlyEnhanceLaserShot>(place, SweepingBeamParams); break;
                case 2: AddBeam<VlyPenetrateLaserShot>(place, SweepingBeamParams); break;
                default: AddBeam<VlyRefractLaserShot>(place, ReflectedBeamParams); break;
            }
        }

        for (var i = 0; i < WarmUpFrames; i++)
            runtime.RunFrame([]);
        return () => runtime.RunFrame([]);
    }

    /// <summary>
    /// The weapon is inactive while the beam is added, so that the beam becomes active only once
    /// its hit effect is set. The bullet info comes before InitLaser, and Shot comes last.
    /// StartShotRoutine isn't used: the beam is fired directly, a single time.
    /// </summary>
    private static void AddBeam<T>(Vector3 place, float[] param) where T : LaserShot, new()
    {
        var weapon = new SceneObject("weapon").AddComponent<VlyShotCtrl>();
        weapon.Transform.Position = place;
        weapon.isPlayer = true;
        weapon.SceneObject.SetActive(false);
        var beam = new SceneObject("beam", weapon.Transform).AddComponent<T>();
        if (beam is LineLaser line)
            line.M_HitEffect = "";
        weapon.SceneObject.SetActive(true);
        beam.m_BulletInfo = new BulletInfo(new RunTimeShipData(), 1, 1, 0, []);
        beam.InitLaser(GlobalConst.EnemyLayerLayerMask, param);
        beam.Shot();
    }

    private static void AddEnemy(Vector3 place)
    {
        var ship = new SceneObject("ship") { Layer = GlobalConst.EnemyLayer, Tag = GlobalConst.EnemyTag };
        ship.Transform.Position = place;
        ship.AddComponent<CircleCollider>().Radius = 3;
        ship.AddComponent<BulletTriggerAgency>().SetBulletTrigger(ship.AddComponent<BulletTrigger>());
    }

    private static void AddWall(int layer, float x)
    {
        var wall = new SceneObject("wall") { Layer = layer };
        wall.Transform.Position = new Vector3(x, 0, 0);
        wall.AddComponent<BoxCollider>().Size = new Vector2(10, 600);
    }
}
