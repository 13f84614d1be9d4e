using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A battle without ships, in which tests fire weapons.</summary>
public sealed class WeaponSandbox : IDisposable
{
    public WeaponSandbox()
    {
        Game = new GameRun();
        StageSingleControl.Instance.ReInitAll();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        (StageConstData.PlayerCanShoot, StageConstData.EnemyCanShoot) = (true, true);
        BulletTemplate = CreateBulletTemplate<VlyBullet__CustomBase>();
    }

    public GameRun Game { get; }

    /// <summary>The template of the bullets that patterns shoot, unless a test chooses another one.</summary>
    public SceneObject BulletTemplate { get; }

    public void Dispose() => Game.Dispose();

    public void RunFrames(int count = 1) => Game.RunFrames(count);

    /// <summary>The template of a bullet with one collider of radius 1.</summary>
    public SceneObject CreateBulletTemplate<T>(Action<T>? set = null, int layer = GlobalConst.PlayerbulletLayer) where T : VlyBullet, new()
    {
        var template = SceneObject.CreateTemplate(typeof(T).Name);
        template.Layer = layer;
        template.AddComponent<Body2D>();
        var bullet = template.AddComponent<T>();
        var edge = new SceneObject("edge", template.Transform) { Layer = layer, Tag = GlobalConst.BulletTag };
        var collider = edge.AddComponent<CircleCollider>();
        (collider.Radius, collider.IsTrigger) = (1, true);
        bullet.m_collider2ds = [collider];
        set?.Invoke(bullet);
        return template;
    }

    /// <summary>Creates a pattern and its weapon, in the middle of the field.</summary>
    public T CreatePattern<T>(Action<T>? set = null) where T : VlyBaseShot, new()
    {
        var weapon = new SceneObject("weapon").AddComponent<VlyShotCtrl>();
        var pattern = new SceneObject("pattern", weapon.Transform).AddComponent<T>();
        pattern.m_bulletPrefab = BulletTemplate;
        pattern.m_BulletInfo = new BulletInfo(new Gunner(), 100, 1, 0, null);
        set?.Invoke(pattern);
        return pattern;
    }

    /// <summary>
    /// Shoots a volley and returns the angles of its bullets, a row for each frame in which new bullets came. Bullets that turn have turned a little
    /// by then.
    /// </summary>
    public float[][] FireVolley(VlyBaseShot pattern)
    {
        pattern.Shot();
        var lines = new List<float[]>();
        var seen = 0;
        for (var i = 0; i < 600 && pattern.shooting; i++)
        {
            RunFrames();
            var flying = pattern.shotCtrl!.m_RuningBulletList;
            if (flying.Count > seen)
                lines.Add([.. flying.Skip(seen).Select(GetBulletAngle)]);
            seen = flying.Count;
        }

        Assert.False(pattern.shooting);
        return [.. lines];
    }

    /// <summary>Launches a bullet directly, without a pattern.</summary>
    public static void LaunchBullet(
        VlyBullet bullet, VlyBaseShot shot, float speed = 0, float angle = 0, float turn = 0, Transform? target = null, float homing = 0,
        float life = 0, float pause = 0, float resume = 0, int hits = 1)
        => bullet.Shot(
            shot, speed, angle, 0, turn, target is not null, target, homing, false, 0, 0, false, resume > 0, pause, resume, life > 0, life,
            VlyUtil.AXIS.X_AND_Y, false, false, 0, false, 0, Vector3.Zero, hits);

    /// <summary>Runs frames, in which assets go on loading, until the condition holds.</summary>
    public void RunUntil(Func<bool> condition) => Game.RunUntil(() =>
    {
        FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        return condition();
    });

    /// <summary>The direction of a bullet in degrees, from 0 to 360, rounded to a tenth.</summary>
    public static float GetBulletAngle(VlyBullet bullet) => MathF.Round(VlyUtil.GetNormalizedAngle(bullet.Transform.EulerAngles.Z), 1) % 360;

    /// <summary>Adds the row of a weapon that shoots a ball every 9 s.</summary>
    public static void AddWeaponRow(int id, string settings) => TestRows.AddRows(WeaponDictionary.Instance, $$"""
        { "id": {{id}}, "bulletName": "Ball", "Speed": "60", "AttackRate": "100", "DecayRate": "0.5", "EffectID": "0", "Frequency": "9",
          "AutoShot": true, "Loop": true, "bulletTriggerTime": "1", {{settings}} }
        """);

    /// <summary>Writes the templates of a pattern, "Fan", and of its bullet, "Ball". Weapon 5 shoots three balls at once.</summary>
    public static void WriteWeaponTemplates()
    {
        TestBundle.WriteTemplate("prefabs/shot/_bulletparent", "<Object> <VlyShotCtrl/> </Object>");
        TestBundle.WriteTemplate("prefabs/shot/fan", """<Object Name="Fan"> <VlyNwayShot/> <NWaySet/> </Object>""");
        TestBundle.WriteTemplate("prefabs/shot/bare", """<Object Name="Bare"> <VlyNwayShot/> </Object>""");
        TestBundle.WriteTemplate("prefabs/bullet/ball", """
            <Object Name="Ball" Layer="9"> <Body2D/> <VlyBullet__CustomBase HasWhiteList="true"/>
              <Object Name="Edge" Layer="9" Tag="Bullet"> <CircleCollider Radius="1" IsTrigger="true"/> </Object> </Object>
            """);
        AssetLoader.Instance.AsyncAddPrefabToDic("Shot/_BulletParent", null);
        AddWeaponRow(5, """ "Prefab": "Fan", "param": [0, 3, 90], "bulletNum": "3" """);
    }

    /// <summary>Adds a target to shoot at, which remembers the damage of each hit.</summary>
    public Target AddTarget(Vector3 place, int layer = GlobalConst.EnemyLayer) => new(place, layer);

    public sealed class Target
    {
        public Target(Vector3 place, int layer)
        {
            var ship = new SceneObject("ship") { Layer = layer, Tag = layer == GlobalConst.EnemyLayer ? GlobalConst.EnemyTag : GlobalConst.PlayerTag };
            ship.Transform.Position = place;
            Transform = ship.Transform;
            ship.AddComponent<CircleCollider>().Radius = 3;
            var receiver = ship.AddComponent<BulletTrigger>();
            receiver.SetTriggerInfo(hit => HitDamages.Add(hit.ATK));
            ship.AddComponent<BulletTriggerAgency>().SetBulletTrigger(receiver);
        }

        public Transform Transform { get; }

        public List<int> HitDamages { get; } = [];
    }
}
