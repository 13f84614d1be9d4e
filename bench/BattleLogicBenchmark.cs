/*
 * Builds a fight in full swing and returns a delegate that advances it by one frame, which is the
 * work to be timed. Prepare makes the runtime first, then sets the battle's process-wide state,
 * then builds the player, the bullet templates and 60 armed enemies with CreateShip,
 * CreateBulletTemplate and AddWeapon. It runs the warm-up itself, so the first call of the
 * delegate already meets a full field. The delegate holds on to the same runtime, so later calls
 * carry the fight on instead of starting it anew.
 */
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures the fight itself, without pictures: the clock, weapons, bullets of all kinds, contacts and hits.</summary>
internal static class BattleLogicBenchmark
{
    private const int EnemyCount = 60;
    /// <summary>
    /// Handed to each shot as m_autoReleaseTime. At 60 frames a second it is 300 frames, so the
    /// 1,800 frames of the warm-up span six lifetimes.
    /// </summary>
    private const float BulletLifetimeSeconds = 5;

    // The frames before the measurement begins. Until then the number of bullets still rises, and the lists that hold them grow.
    private const int WarmUpFrames = 1800;

    // Each of the 60 enemies fires about 16 bullets a second, and each bullet lives for 5 seconds: 5,000 bullets at a time.
    private const int BulletsPerShot = 8;
    private const float ShotDelaySeconds = 0.48f;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        // Gives the table of sounds one row, so that it counts as loaded, as in the game. The fight itself is silent.
        MyAudioInfoDictionary.Instance.TempInit("""{ "id": 1 }""");
        StageSingleControl.Instance.ReInitAll();
        // The status and the two flags for shooting come after ReInitAll, so that the reset can't
        // undo them.
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        GlobalConstData.MoveRectSize = new Vector2(54, 96);
        StageConstData.PlayerCanShoot = true;
        StageConstData.EnemyCanShoot = true;

        var field = new SceneObject("field").Transform;
        var player = CreateShip(field, new Vector3(0, -60, 0), GlobalConst.PlayerLayer);
        var playerBullet = CreateBulletTemplate<VlyBullet__CustomBase>(GlobalConst.PlayerbulletLayer);
        // Reckoned like the enemies' bullets, 8 every 0.1 seconds for 5 seconds are at most 400 on
        // top of their 5,000.
        AddWeapon<VlyNLinearShot>(player, playerBullet, 0.1f, shot => shot.m_wayNum = BulletsPerShot, []);
        var plain = CreateBulletTemplate<VlyBullet__CustomBase>();
        var bouncing = CreateBulletTemplate<VlyBullet_Bounce>();
        var growing = CreateBulletTemplate<VlyBullet_Scale>();
        var circling = CreateBulletTemplate<VlyBullet_Around>();
        for (var i = 0; i < EnemyCount; i++)
        {
            // Twelve ships to a row, 8 apart: x runs from -44 to 44 and y from 40 to 72. Enemy 13,
            // for example, stands at (-36, 48).
            var enemy = CreateShip(field, new Vector3(i % 12 * 8 - 44, i / 12 * 8 + 40, 0), GlobalConst.EnemyLayer);
            // Ten enemies get each kind of weapon. A row holds 12 ships, a multiple of 6, so a
            // column shares one kind: enemies 1, 13 and 25 all take case 1.
            switch (i % 6)
            {
                case 0:
                    AddWeapon<VlyNwayShot>(enemy, plain, ShotDelaySeconds, shot => (shot.m_wayNum, shot.m_accelerationTurn) = (BulletsPerShot, 10), []);
                    break;
                case 1:
                    AddWeapon<VlyHomingShot>(enemy, plain, ShotDelaySeconds, shot => shot.m_betweenDelay = 0.02f, []);
                    break;
                case 2:
                    AddWeapon<VlySinWaveBulletNwayShot>(enemy, plain, ShotDelaySeconds, shot => shot.m_wayNum = BulletsPerShot, []);
                    break;
                case 3:
                    AddWeapon<VlySpiralNwayShot>(enemy, bouncing, ShotDelaySeconds, shot => (shot.m_wayNum, shot.TriggerTime) = (BulletsPerShot, 9), [1]);
                    break;
                case 4:
                    AddWeapon<VlyRandomShot>(
                        enemy, growing, ShotDelaySeconds, shot => (shot.m_randomSpeedMin, shot.m_randomSpeedMax) = (10, 30), [1, 1, 0.5f, 2]);
                    break;
                default:
                    AddWeapon<VlyCircleShot>(enemy, circling, ShotDelaySeconds, _ => { }, [0, 12, 60]);
                    break;
            }
        }

        for (var i = 0; i < WarmUpFrames; i++)
            runtime.RunFrame([]);
        return () => runtime.RunFrame([]);
    }

    /// <summary>
    /// Hangs a weapon and its shot under the ship. The callback runs after the common values, so
    /// that it can replace them, and before StartShotRoutine, so that the first shot already has
    /// its own settings.
    /// </summary>
    private static void AddWeapon<T>(Transform ship, SceneObject bullet, float delay, Action<T> set, float[] bulletParam) where T : VlyBaseShot, new()
    {
        var weapon = new SceneObject("weapon", ship).AddComponent<VlyShotCtrl>();
        var shot = new SceneObject("shot", weapon.Transform).AddComponent<T>();
        shot.m_bulletPrefab = bullet;
        shot.m_bulletNum = BulletsPerShot;
        shot.m_bulletSpeed = 20;
        shot.soundID = 0;
        shot.m_useAutoRelease = true;
        shot.m_autoReleaseTime = BulletLifetimeSeconds;
        shot.m_BulletInfo = new BulletInfo(new RunTimeShipData(), 1, 1, 0, bulletParam);
        set(shot);
        weapon.m_shotInfo = new VlyShotCtrl.ShotInfo { m_shotObj = shot, m_afterDelay = delay, Finial_afterDelay = delay };
        // A random start within one delay spreads the enemies' weapons over about 29 frames (0.48
        // × 60). With equal starts, all 60 would come due in the same frame, and the frame times
        // would swing between bursts and pauses.
        weapon.m_startOnAwakeDelay = Randomness.Shared.Range(0, delay);
        // The side is read from the ship's layer, so the ship must have its layer before it gets a
        // weapon.
        weapon.isPlayer = ship.SceneObject.Layer == GlobalConst.PlayerLayer;
        weapon.StartShotRoutine();
    }

    /// <summary>
    /// The layer alone decides the side: PlayerLayer gives the player's tag and a radius of 1.5,
    /// and any other layer gives the enemy's tag and a radius of 3.
    /// </summary>
    private static Transform CreateShip(Transform field, Vector3 place, int layer)
    {
        var ship = new SceneObject("ship", field) { Layer = layer, Tag = layer == GlobalConst.PlayerLayer ? GlobalConst.PlayerTag : GlobalConst.EnemyTag };
        ship.Transform.Position = place;
        ship.AddComponent<CircleCollider>().Radius = layer == GlobalConst.PlayerLayer ? 1.5f : 3;
        ship.AddComponent<BulletTriggerAgency>().SetBulletTrigger(ship.AddComponent<BulletTrigger>());
        return ship.Transform;
    }

    /// <summary>
    /// The body and the bullet component sit on the root, the trigger on a child. Both objects get
    /// the layer, and the bullet is told of its collider through m_collider2ds. Only the player's
    /// template passes a layer; the others rely on the default.
    /// </summary>
    private static SceneObject CreateBulletTemplate<T>(int layer = GlobalConst.EnemybulletLayer) where T : VlyBullet, new()
    {
        var template = SceneObject.CreateTemplate(typeof(T).Name);
        template.Layer = layer;
        template.AddComponent<Body2D>();
        var bullet = template.AddComponent<T>();
        bullet.M_HitEffect = "";
        var edge = new SceneObject("edge", template.Transform) { Layer = layer, Tag = GlobalConst.BulletTag };
        var collider = edge.AddComponent<CircleCollider>();
        collider.Radius = 0.8f;
        collider.IsTrigger = true;
        bullet.m_collider2ds = [collider];
        return template;
    }
}
