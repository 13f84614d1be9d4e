/*
 * Tests what surrounds a ship's main guns: extra weapons, timed shots of reused objects, damage
 * areas and beams, bullet parameters, warning lines and the scrolling background. Tests that load
 * assets first write templates and table rows, then run the sandbox until loading is done. Results
 * are read from child counts, recorded hits, object states or texture offsets.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class WeaponPartTests : IDisposable
{
    private readonly WeaponSandbox sandbox = new();
    private readonly Gunner owner = new();

    public void Dispose() => sandbox.Dispose();

    [Fact]
    public void AnExtraWeaponGrowsLevelByLevel()
    {
        WeaponSandbox.WriteWeaponTemplates();
        TestRows.AddRows(ExtraWeaponDictionary.Instance, [.. Enumerable.Range(1, 3).Select(level =>
            $$"""{ "id": {{200 + level}}, "seriesId": 2, "weaponLv": {{level}}, "weaponInfos": [{ "id": 5 }] }""")]);
        ExtraWeaponControl.I.InitAfterLogin();
        var ship = new SceneObject("ship").Transform;
        // No row has series 7, so the group exists but holds no extra weapon.
        Assert.Null(new ExtraWeaponGroup(7, ship, owner, releaseBullets: false).MyExtraWeapon);

        var group = new ExtraWeaponGroup(2, ship, owner, releaseBullets: false);
        Assert.Equal(1, group.Level);
        group.UpdateWeapon(3, ship, owner, releaseBullets: false, null);
        group.UpdateWeapon(2, ship, owner, releaseBullets: false, null);
        group.InitOrUpdateWeapon(ship, owner, releaseBullets: false, null);
        Assert.Equal(3, group.Level);
        // Several updates have asked for a weapon by now. Ten more frames show that no second one
        // arrives late beside the first.
        sandbox.RunUntil(() => ship.ChildCount == 1);
        sandbox.RunFrames(10);
        Assert.Equal(1, ship.ChildCount);
    }

    [Fact]
    public void AnObjectOfAPoolShootsAnewEachTimeItIsShown()
    {
        WeaponSandbox.WriteWeaponTemplates();
        var bomb = new SceneObject("bomb");
        // Hidden before the parts are added, so that the first SetActive(true) below already
        // counts as a showing.
        bomb.SetActive(false);
        new SceneObject("pattern", bomb.Transform).AddComponent<VlyCircleShot>().runTimeShip = owner;
        var extra = bomb.AddComponent<BulletExtra>();
        extra.ShotId = 5;
        extra.StartTime = 0.1f;
        extra.ReleaseTime = 1;
        for (var i = 0; i < 2; i++)
        {
            bomb.SetActive(true);
            // The pattern is one child and the weapon of the shot is the second. Hiding the bomb
            // must remove that weapon at once, without another frame.
            sandbox.RunUntil(() => bomb.Transform.ChildCount == 2);
            bomb.SetActive(false);
            Assert.Equal(1, bomb.Transform.ChildCount);
        }

        bomb.SetActive(true);
        // Three frames are about 0.05 s, less than the StartTime of 0.1 s. Hiding the bomb then
        // must cancel the pending shot, which the next 30 frames would otherwise reveal.
        sandbox.RunFrames(3);
        bomb.SetActive(false);
        sandbox.RunFrames(30);
        Assert.Equal(1, bomb.Transform.ChildCount);
        bomb.SetActive(true);
        sandbox.RunUntil(() => bomb.Transform.ChildCount == 2);
        // 62 frames last just over the ReleaseTime of 1 s, after which the weapon goes although
        // the bomb is still shown.
        sandbox.RunFrames(62);
        Assert.Equal(1, bomb.Transform.ChildCount);
    }

    [Fact]
    public void DamageAreasAndBeamsHitRepeatedly()
    {
        var near = sandbox.AddTarget(new Vector3(0, 10, 0));
        var far = sandbox.AddTarget(new Vector3(0, 40, 0));
        var middle = new SceneObject("middle") { Layer = GlobalConst.PlayerbulletLayer }.Transform;
        var end = new SceneObject("end").Transform;
        end.Position = new Vector3(0, 50, 0);
        var bullet = new BulletInfo(owner, 10, 1, 0, [0, 0, 0, 2, 0.095f]);
        var box = new Damager_Box();
        box.InitDamager(middle, bullet, GlobalConst.EnemyLayerLayerMask, new Vector2(30, 30), 0.095f);
        var circle = new Damager_Continuity();
        circle.InitDamager(middle, bullet, GlobalConst.EnemyLayerLayerMask, 15, 0.095f);
        // Twelve updates of 1/60 s make 0.2 s, which has room for two intervals of 0.095 s. Two
        // hits from each area give the near target four. The far one, at a distance of 40, lies
        // outside both the box, which reaches 15 to each side, and the circle of radius 15.
        for (var i = 0; i < 12; i++)
            Assert.Equal(box.Update(1 / 60f), circle.Update(1 / 60f));
        Assert.Equal((4, 0), (near.HitDamages.Count, far.HitDamages.Count));

        var beam = new Damager_Linker();
        beam.Init(middle, new SceneObject("beam").AddComponent<LaserRenderCtr>(), bullet);
        sandbox.RunFrames();
        // Only the middle one of the three updates has a linked end. The beam then runs from y 0
        // to y 50, through both targets, and adds one hit to each: 4 + 1 = 5 and 0 + 1 = 1.
        beam.UpdateLaser();
        beam.SetLinkGB(end);
        beam.UpdateLaser();
        beam.ClearLinkGB();
        beam.UpdateLaser();
        Assert.Equal((5, 1), (near.HitDamages.Count, far.HitDamages.Count));
    }

    [Fact]
    public void ChangingABulletsParametersLeavesTheTableRowUnchanged()
    {
        float[] row = [1, 2];
        var weapon = new BulletInfo(null, 100, 1, 0, row);
        var bullet = new BulletInfo();
        bullet.CloneValue(weapon);
        // Parameters count from 0, so this changes the second value, and only for this bullet. The
        // weapon and the row must still read 2.
        bullet.SetParam(1, 9);
        Assert.Equal((9f, 2f, 2f), (bullet.GetParam(1), weapon.GetParam(1), row[1]));
    }

    [Fact]
    public void AWarningLineDisappearsUnlessItIsCreatedToStay()
    {
        TestRows.AddRows(WarnlineDictionary.Instance, """{ "id": 1, "name": "Beam", "scale": 2, "aliveTime": 0.5 }""");
        TestBundle.WriteTemplate("prefabs/bullet/beam", "<Object/>");
        AssetLoader.Instance.AsyncAddPrefabToDic("Bullet/Beam", null);
        // CreateLine returns its line at once, so the prefab has to be loaded beforehand.
        sandbox.RunUntil(() => AssetLoader.Instance.Contain("Bullet/Beam"));
        var line = WarnlineCtrl.CreateLine(1, new Vector3(0, 0, 90), Vector3.UnitX, null);
        var kept = WarnlineCtrl.CreateLineNotDestroy(1, Vector3.Zero, Vector3.Zero, null);
        Assert.Equal((new Vector3(2), Vector3.UnitX), (line.Transform.LocalScale, line.Transform.Position));
        // Id 2 has no row. The staying variant returns null for it, while CreateLine still returns
        // an object.
        Assert.Null(WarnlineCtrl.CreateLineNotDestroy(2, Vector3.Zero, Vector3.Zero, null));
        Assert.NotNull(WarnlineCtrl.CreateLine(2, Vector3.Zero, Vector3.Zero, null));
        // An aliveTime of 0.5 s is 30 frames, and three more leave room for the removal.
        sandbox.RunFrames(33);
        Assert.Equal((false, true), (line.IsAlive(), kept.IsAlive()));
    }

    [Fact]
    public void TheBackgroundFliesFasterWithFullPower()
    {
        var back = new SceneObject("back").AddComponent<SpriteRenderer>();
        back.AddComponent<VlyBackground>().AnimationCurve = Curve.Line(0, 0.05f, 0.5f, 0.1f);
        // A second passes before each measurement, so that the speed has settled.
        sandbox.RunFrames(60);
        Assert.Equal(0.1f, MeasureScrollSpeed(), 0.001);
        MsgDispatcher.SendMessage(MyGlobalEventType.Level_Changed, StageDataManager.PlayerLevelSuper);
        sandbox.RunFrames(60);
        Assert.Equal(0.5f, MeasureScrollSpeed(), 0.001);

        float MeasureScrollSpeed()
        {
            var before = GetTextureOffset();
            // Six frames are a tenth of a second, hence the factor 10 to get the offset per
            // second.
            sandbox.RunFrames(6);
            return (GetTextureOffset() - before) * 10;
        }

        float GetTextureOffset() => back.Material!.ShaderValues.GetTextureOffset(ShaderValues.MainTextureName).Y;
    }
}
