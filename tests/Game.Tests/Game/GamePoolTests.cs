/*
 * Checks the object pools for effects, weapons, bullets and flying icons: what an object looks
 * like when it is reused, when it goes back, and what clearing destroys. A test takes an object
 * from a pool of NewObjectPoolMgr, releases it directly or by running frames, and takes again to
 * see whether the same instance returns. GetPoolState is true while an object rests in its pool.
 * Sixty frames make one second, so frame counts just below and above a multiple of sixty bracket a
 * timer. Templates that are loaded by path must first be written to the test bundle and pumped in
 * by FinishLoading.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GamePoolTests : IDisposable
{
    private static readonly Vector3 UnchangedScale = new(-1);

    private readonly GameRun game = new();

    private static NewEffectPool EffectPool => NewObjectPoolMgr.Instance.NewEffectPool;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnObjectReleasedTwiceIsReusedOnlyOnce()
    {
        var template = SceneObject.CreateTemplate("boom");
        template.Transform.LocalScale = new Vector3(3);
        // No scale is given, so the effect keeps the template's scale of 3.
        var effect = EffectPool.GetPoolObject(template, Vector3.One, null)!;
        Assert.Equal(Vector3.One, effect.Transform.Position);
        Assert.Equal(new Vector3(3), effect.Transform.LocalScale);

        effect.Transform.LocalEulerAngles = new Vector3(0, 0, 90);
        effect.Release();
        // If the second release put the effect into the pool again, the two requests below would
        // both receive it and two users would share one object.
        effect.Release();
        Assert.False(effect.SceneObject.ActiveSelf);
        var ship = new SceneObject("ship").Transform;
        ship.Position = new Vector3(10, 0, 0);
        Assert.Same(effect, EffectPool.GetPoolObject(template, Vector3.UnitY, new Vector3(0, 5, 5), ship));
        Assert.NotSame(effect, EffectPool.GetPoolObject(template, Vector3.UnitY, UnchangedScale, ship));
        // The position is an offset from the parent: the ship at (10, 0, 0) plus (0, 1, 0) gives
        // (10, 1, 0).
        Assert.Equal(new Vector3(10, 1, 0), effect.Transform.Position);
        // Reuse clears the rotation of 90 degrees left by the last user and activates the object.
        // The requested scale (0, 5, 5), whose X is zero, ends as (1, 1, 1).
        Assert.Equal((Vector3.One, Quaternion.Identity, true), (effect.Transform.LocalScale, effect.Transform.LocalRotation, effect.SceneObject.ActiveSelf));
    }

    [Fact]
    public void ADelayedReleaseDoesNotAffectTheObjectsNextUse()
    {
        var template = SceneObject.CreateTemplate("boom");
        var effect = EffectPool.GetPoolObject(template, Vector3.Zero, null)!;
        effect.Release(1);
        // The immediate release must cancel the pending one. Otherwise the timer would fire during
        // the 90 frames below and take the effect from its new user.
        effect.Release();
        Assert.Same(effect, EffectPool.GetPoolObject(template, Vector3.Zero, null));
        game.RunFrames(90);
        Assert.False(effect.GetPoolState());

        effect.Release(5);
        // The later call replaces the wait of 5 seconds with 1 second.
        effect.Release(1);
        // The timer follows game time, so these 90 frames at scale 0 don't count. After them 58
        // frames are still short of a second, and 61 are past it.
        Time.Scale = 0;
        game.RunFrames(90);
        Time.Scale = 1;
        game.RunFrames(58);
        Assert.False(effect.GetPoolState());
        game.RunFrames(3);
        Assert.True(effect.GetPoolState());
    }

    [Fact]
    public void ClearedPoolsDestroyReturnedObjectsAndCreateNewObjects()
    {
        var template = SceneObject.CreateTemplate("boom");
        var ship = new SceneObject("ship").Transform;
        var (resting, waiting, attached, loose) = (TakeEffect(), TakeEffect(), TakeEffect(), TakeEffect());
        // Under the pool root, an effect in use is destroyed along with the pool, whereas the
        // attached one survives on its ship.
        loose.Transform.SetParent(EffectPool.GetPoolRoot());
        resting.Release();
        waiting.Release(1);
        NewObjectPoolMgr.Instance.ClearAllPool();
        Assert.Equal([false, false, true, false], new[] { resting, waiting, attached, loose }.Select(effect => effect.IsAlive()));
        // The pool that this effect came from has been cleared, so its release destroys it instead
        // of storing it.
        attached.Release();
        Assert.False(attached.IsAlive());
        Assert.True(TakeEffect().IsAlive());

        EffectPoolObject TakeEffect() => EffectPool.GetPoolObject(template, Vector3.Zero, UnchangedScale, ship)!;
    }

    [Fact]
    public void EffectsReturnToThePoolByThemselves()
    {
        var timed = SceneObject.CreateTemplate("timed");
        // The component gets a key, not a number: the lifetime is the value 1 stored under
        // "seconds" in the stage data. The effect is therefore still out after 50 frames and back
        // after 62.
        timed.AddComponent<AutoReleaseEffect>().m_dymTime = "seconds";
        StageConstData.SetStageData("seconds", 1);
        var effect = EffectPool.GetPoolObject(timed, Vector3.Zero, null)!;
        game.RunFrames(50);
        Assert.False(effect.GetPoolState());
        game.RunFrames(12);
        Assert.True(effect.GetPoolState());

        var hidden = SceneObject.CreateTemplate("hidden");
        hidden.AddComponent<WhenHideReleaseEffect>();
        var ship = new SceneObject("ship");
        effect = EffectPool.GetPoolObject(hidden, Vector3.Zero, UnchangedScale, ship.Transform)!;
        // Hiding the parent is enough to send the effect back, though the effect itself was not
        // switched off. The test allows one frame before it checks.
        ship.SetActive(false);
        game.RunFrames();
        Assert.True(effect.GetPoolState());

        // An effect that is given back to the pool and handed out again within one frame must stay active.
        effect = EffectPool.GetPoolObject(hidden, Vector3.Zero, null)!;
        effect.SceneObject.SetActive(false);
        effect.Release();
        Assert.Same(effect, EffectPool.GetPoolObject(hidden, Vector3.Zero, null));
        game.RunFrames(2);
        Assert.False(effect.GetPoolState());
    }

    [Fact]
    public void TemplatesLoadOnceAndAMissingTemplateStillCallsBack()
    {
        // The bundle name is the requested path in lower case with "prefabs/" in front, so
        // "Effect/Boom" finds this template.
        TestBundle.WriteTemplate("prefabs/effect/boom", "<Object/>");
        var told = new List<string>();
        EffectPool.GetPoolObject_Async("Effect/Boom", 3, () => told.Add("boom"));
        EffectPool.GetPoolObject_Async("Effect/Gone", 3, () => told.Add("gone"));
        // A second request for the same missing template must get its own callback, since a caller
        // that waits for one would otherwise hang.
        AssetLoader.Instance.AsyncAddPrefabToDic("Effect/Gone", () => told.Add("gone"));
        FinishLoading();
        Assert.Equal(["boom", "gone", "gone"], told.Order());
        Assert.False(AssetLoader.Instance.Contain("Effect/Gone"));
        Assert.Contains(game.LogLines, line => line.Contains("effect/gone", StringComparison.OrdinalIgnoreCase));
        // The 3 in the request for "Effect/Boom" is the number of objects to create in advance;
        // the missing template adds none.
        Assert.Equal(3, EffectPool.GetPoolRoot().ChildCount);

        EffectPool.GetPoolObject_Async("Effect/Boom", Vector3.Zero, Vector3.One, null);
        Assert.NotNull(EffectPool.GetPoolObject("Effect/Boom", Vector3.Zero, Vector3.One, null));
        // The count is still three, so these requests were served from the objects made in advance
        // and created no new one.
        Assert.Equal(3, EffectPool.GetPoolRoot().ChildCount);
        Assert.Null(EffectPool.GetPoolObject("Effect/Gone", Vector3.Zero, Vector3.One, null));

        NewObjectPoolMgr.Instance.ClearAllPool();
        AssetLoader.Instance.UnLoadAll();
        Assert.Null(AssetLoader.Instance.LoadFormDic("Effect/Boom"));
    }

    [Fact]
    public void AWeaponIsReusedAndReleasedWithItsBullets()
    {
        StageSingleControl.Instance.ReInitAll();
        // The attribute isNeedReleaseBullet makes the weapon take its running bullets along when
        // it is released, which the bullet check below relies on.
        TestBundle.WriteTemplate("prefabs/shot/_bulletparent", """<Object> <VlyShotCtrl isNeedReleaseBullet="true"/> </Object>""");
        TestBundle.WriteTemplate("prefabs/shot/fan", """<Object Name="Fan"/>""");
        AssetLoader.Instance.AsyncAddPrefabToDic("Shot/_BulletParent", null);
        AssetLoader.Instance.AsyncAddPrefabToDic("Shot/Fan", null);
        FinishLoading();

        var pool = NewObjectPoolMgr.Instance.VlyShootPool;
        var ship = new SceneObject("ship").Transform;
        // A weapon is put together from two templates: the shot becomes a child of the bullet
        // parent, and the position is local to the ship. If the shot's template is missing, the
        // result is null.
        var weapon = pool.GetPoolObject("Shot/_BulletParent", "Shot/Fan", Vector3.UnitX, ship)!;
        Assert.Equal(("Fan", Vector3.UnitX), (weapon.Transform.FirstChild!.Name, weapon.Transform.LocalPosition));
        Assert.Null(pool.GetPoolObject("Shot/_BulletParent", "Shot/Gone", Vector3.Zero, ship));

        var template = SceneObject.CreateTemplate("bullet");
        template.AddComponent<VlyBullet>();
        var bullet = NewObjectPoolMgr.Instance.BulletPool.GetBullet(template, Vector3.One)!;
        weapon.m_RuningBulletList.Add(bullet);
        pool.Release(weapon);
        Assert.True(bullet.GetPoolState());
        Assert.Same(weapon, pool.GetPoolObject("Shot/_BulletParent", "Shot/Fan", Vector3.Zero, ship));
        // The first weapon is in use again by now, so this request needs another one and must not
        // fail.
        Assert.NotNull(pool.GetPoolObject("Shot/_BulletParent", "Shot/Fan", Vector3.Zero, ship));
        Assert.Equal(1, pool.GetPoolRoot().ChildCount);
    }

    [Fact]
    public void FlyingIconsAppearOneByOneAndReturnToThePool()
    {
        TestBundle.WriteTemplate("prefabs/item/img_reward", """<Object Rect="center"> <BezierMove/> </Object>""");
        AssetLoader.Instance.AsyncAddPrefabToDic("Item/Img_Reward", null);
        FinishLoading();

        var icons = NewObjectPoolMgr.Instance.ImagePool;
        var target = new Vector3(10000.1f, 333.3f, 0);
        icons.StartFly("coin", Vector3.Zero, target, 10, 0.5f, 1, 3, 0, 5, 0.2f, 0.3f);
        // One icon appears at once and one more with each frame: 1, then 2 after one frame, then
        // 10 after nine, which is the whole burst.
        Assert.Equal(1, CountFlyingIcons());
        game.RunFrames();
        Assert.Equal(2, CountFlyingIcons());
        game.RunFrames(8);
        Assert.Equal(10, CountFlyingIcons());
        game.RunFrames(120);
        Assert.Equal(0, CountFlyingIcons());

        // When a burst of icons is stopped, the icons that already fly to their goal are removed, and only those that still scatter are left.
        icons.StartFly("coin", Vector3.Zero, target, 10, 0.5f, 1, 3, 0, 5, 0.1f, 5);
        game.RunFrames(8);
        icons.StopFly("coin");
        // Eight frames after the start there are 1 + 8 = 9 icons. At most eight left means that at
        // least one was already on its way to the goal and was removed.
        Assert.InRange(CountFlyingIcons(), 5, 8);
        game.RunFrames(30);
        // A burst of zero icons must be harmless to start and to stop.
        icons.StartFly("coin", Vector3.Zero, target, 0, 0.5f, 1, 3, 0, 5, 0.1f, 5);
        icons.StopFly("coin");
        Assert.Equal(0, CountFlyingIcons());

        // The battle ends in the middle of a burst.
        icons.StartFly("coin", Vector3.Zero, target, 10, 0.5f, 1, 3, 0, 5, 0.1f, 5);
        NewObjectPoolMgr.Instance.ClearAllPool();
        // If the burst went on after the pools were cleared, new icons would appear during these
        // frames.
        game.RunFrames(30);
        Assert.Equal(0, CountFlyingIcons());

        // Icons that rest in the pool are not counted, which is why the count falls to zero after
        // a completed flight.
        int CountFlyingIcons() => icons.GetPoolRoot().SceneObject.GetComponentsInChildren<BezierMove>().Count;
    }

    [Fact]
    public void ReusedBulletsMoveOncePerFrame()
    {
        var template = SceneObject.CreateTemplate("bullet");
        template.AddComponent<CountingBullet>();
        var shot = new SceneObject("shot").AddComponent<VlyCircleShot>();
        var services = StageSingleControl.Instance;
        var pool = NewObjectPoolMgr.Instance.BulletPool;
        // While the stage services are released, a launched bullet is not moved. The count of 0
        // below shows this, and ReInitAll has to come before any movement.
        services.ReleaseAll();
        var bullet = FireBullet();
        game.RunFrames();
        Assert.Equal(0, bullet.MoveCount);

        services.ReInitAll();
        pool.ReleaseBullet(bullet, endsTrail: false, showsEffect: false);
        Assert.Same(bullet, FireBullet());
        game.RunFrames();
        Assert.Equal(1, bullet.MoveCount);
        pool.ReleaseBullet(bullet, endsTrail: false, showsEffect: false);
        Assert.Same(bullet, FireBullet());
        game.RunFrames();
        // The count must rise by exactly one for each frame. A bullet that stayed registered after
        // its release would be moved twice here, and the count would be 3.
        Assert.Equal(2, bullet.MoveCount);

        services.ReleaseAll();
        // Releasing the services also returns the bullets that are still flying.
        Assert.True(bullet.GetPoolState());

        CountingBullet FireBullet()
        {
            var fired = pool.GetBullet(template, Vector3.Zero)!;
            WeaponSandbox.LaunchBullet(fired, shot);
            return (CountingBullet)fired;
        }
    }

    /// <summary>
    /// Pumps the resource module by hand and runs a frame, ten times over. Tests call it after
    /// their requests and before they use the templates, because until then a lookup by path finds
    /// nothing.
    /// </summary>
    private void FinishLoading()
    {
        for (var i = 0; i < 10; i++)
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            game.RunFrames();
        }
    }

    /// <summary>
    /// Counts the calls of UpdateMove and doesn't move, so a test can tell how often the bullet was
    /// updated in a frame.
    /// </summary>
    private sealed class CountingBullet : VlyBullet
    {
        public int MoveCount { get; private set; }

        protected override void UpdateMove(float elapsed) => MoveCount++;
    }
}
