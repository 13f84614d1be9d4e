/*
 * Checks the timing, direction, reach and hits of laser and blade patterns in a weapon sandbox.
 * CreateLaser builds a pattern and passes its number list, Shot starts it, and running frames
 * moves it on, after which the tests read the targets' hits, the line or the beam object. For most
 * lasers the list has four leading values, the first being the seconds between hits, followed by
 * groups of wait, duration, start angle and end angle. Times are chosen for 60 frames a second,
 * and an angle of 0 points up.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LaserTests : IDisposable
{
    private readonly WeaponSandbox sandbox = new();

    public void Dispose() => sandbox.Dispose();

    [Fact]
    public void AThinLaserWaitsSweepsAndHitsAtItsInterval()
    {
        var target = sandbox.AddTarget(new Vector3(0, 50, 0));
        var laser = CreateLaser<VlyNewLaserShot>([0.1f, 0, 2, 0, 0.5f, 1, 0, 0, 0.5f, 1, 90, 90]);
        laser.Shot();
        // The first wait of 0.5 seconds ends with frame 30. At frame 89 the beam has been on for
        // almost a second, which gives 9 or 10 hits at an interval of 0.1.
        sandbox.RunFrames(29);
        Assert.False(laser.Play);
        sandbox.RunFrames(60);
        Assert.InRange(target.HitDamages.Count, 9, 10);
        // The beam stops at the target's edge, 3 units before its centre.
        Assert.Equal(new Vector3(0, 47, 0), GetLineRenderer(laser).GetPoint(1));

        // The second sweep goes to the right and hits nothing.
        sandbox.RunFrames(60);
        // At frame 149 the second sweep is on, as it runs from 120 to 180. At frame 209 the last
        // sweep is over.
        Assert.True(laser.Play);
        Assert.InRange(target.HitDamages.Count, 9, 10);
        Assert.Equal(laser.MaxLength, GetLineRenderer(laser).GetPoint(1).X, 0.01);
        sandbox.RunFrames(60);
        Assert.False(laser.Play || GetLineRenderer(laser).Enabled);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void LaserSweepsKeepTheirTimingAndAngleAtAnyFrameRate(float frame)
    {
        // The wait is about 29.2 frames long and so never ends exactly on a frame. Errors from
        // rounding it would add up over the ten sweeps and break the tolerance of 0.1 degrees.
        const float Wait = 0.487f, Way = 0.3f, Speed = 40 / Way;
        // Lets one frame cover one, two or three times the usual game time.
        Time.Scale = frame;
        var laser = CreateLaser<VlyNewLaserShot>([0.1f, 0, 2, 0, .. Enumerable.Repeat(new[] { Wait, Way, 160, 200 }, 10).SelectMany(static sweep => sweep)]);
        laser.Shot();
        for (var begin = Time.ScaledSeconds; Time.ScaledSeconds - begin < 10 * (Wait + Way); sandbox.RunFrames())
            if (laser.Play)
                Assert.Equal(160 + Speed * ((Time.ScaledSeconds - begin) % (Wait + Way) - Wait), laser.Angle, 0.1);
    }

    [Fact]
    public void AResetLaserIsSwitchedOff()
    {
        var laser = CreateLaser<VlyEnhanceLaserShot>([0.1f, 0.5f, 2, 0, 0, 5, 0, 0]);
        laser.Shot();
        sandbox.RunFrames(10);
        Assert.True(laser.Play);
        // The sweep would last 5 seconds, so only the reset can have switched the beam off two
        // frames later.
        laser.ReSetShot();
        sandbox.RunFrames(2);
        Assert.False(laser.Play || laser.LaserEffects!.ActiveSelf);
    }

    [Fact]
    public void AThickBeamIsHiddenWhileNobodyMayShoot()
    {
        var target = sandbox.AddTarget(new Vector3(-50, 0, 0));
        // For this beam 90 degrees points to the left, where the target is, while the thin laser
        // above goes to the right.
        var laser = CreateLaser<VlyEnhanceLaserShot>([0.095f, 0, 12, 0, 0, 5, 90, 90]);
        laser.Shot();
        sandbox.RunFrames(20);
        var hits = target.HitDamages.Count;
        Assert.InRange(hits, 2, 4);
        StageConstData.PlayerCanShoot = StageConstData.EnemyCanShoot = false;
        sandbox.RunFrames(30);
        Assert.Equal((hits, false), (target.HitDamages.Count, laser.LaserEffects!.ActiveSelf));
        // The beam must come back by itself, without another call of Shot, since its 5 seconds are
        // not over.
        StageConstData.PlayerCanShoot = StageConstData.EnemyCanShoot = true;
        sandbox.RunFrames(20);
        Assert.True(target.HitDamages.Count > hits && laser.LaserEffects.ActiveSelf);
    }

    [Fact]
    public void ALaserStopsWhenItsWeaponLeavesTheField()
    {
        GlobalConstData.MoveRectSize = new Vector2(54, 96);
        var laser = CreateLaser<VlyNewLaserShot>([0.1f, 0, 2, 0, 0, 5, 0, 0]);
        laser.Shot();
        sandbox.RunFrames(20);
        Assert.True(laser.Play);
        // 60 lies outside the field, whose limit is 54 to the side. Coming back must not revive
        // the laser, although its sweep of 5 seconds has barely begun.
        laser.shotCtrl!.Transform.Position = new Vector3(60, 0, 0);
        sandbox.RunFrames(2);
        laser.shotCtrl.Transform.Position = Vector3.Zero;
        sandbox.RunFrames(20);
        Assert.False(laser.Play || GetLineRenderer(laser).Enabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAPiercingBeamHitsTargetsBehindTheFirst(bool isPiercing)
    {
        var (near, far) = (sandbox.AddTarget(new Vector3(0, 20, 0)), sandbox.AddTarget(new Vector3(0, 60, 0)));
        float[] param = [0.1f, 0, 4, 0, 0, 5, 0, 0];
        LaserShot laser = isPiercing ? CreateLaser<VlyPenetrateLaserShot>(param) : CreateLaser<VlyEnhanceLaserShot>(param);
        laser.Shot();
        sandbox.RunFrames(60);
        Assert.InRange(near.HitDamages.Count, 8, 10);
        Assert.Equal(isPiercing ? near.HitDamages.Count : 0, far.HitDamages.Count);
    }

    [Fact]
    public void ABulletWithoutAttackOrEffectCausesNoHit()
    {
        var target = sandbox.AddTarget(new Vector3(0, 20, 0));
        var receiver = target.Transform.GetComponent<BulletTriggerAgency>()!;
        receiver.OnTriggerBullet(new BulletCallBack(new BulletInfo()));
        Assert.Empty(target.HitDamages);
        // Shows that the receiver does record hits, so the empty list above is not due to a target
        // that is not connected.
        receiver.TriggerEffect(5);
        Assert.Single(target.HitDamages);
    }

    [Fact]
    public void WallsReflectALaserBeam()
    {
        foreach (var side in (int[])[-1, 1])
        {
            // The wall is 10 wide, so its inner face is at 59 - 5 = 54. A beam at 45 degrees meets
            // it at (54, 54) and returns to the middle at height 108, where the target is.
            AddWall(BattleLayers.SideWalls, new Vector3(side * 59, 0, 0));
            AddWall(BattleLayers.DestroyArea, new Vector3(side * 110, 0, 0));
        }

        var target = sandbox.AddTarget(new Vector3(0, 108, 0));
        // This laser has one more leading value than the others, so its sweep begins at the sixth
        // number.
        var laser = CreateLaser<VlyRefractLaserShot>([0.1f, 0, 2, 1, 1, 0, 5, 45, 45]);
        laser.Shot();
        sandbox.RunFrames(4);
        var line = GetLineRenderer(laser);
        Assert.Equal(13, line.PointCount);
        Assert.Equal(0, Vector3.Distance(new Vector3(54, 54, 0), line.GetPoint(4)), 0.1);
        Assert.NotEmpty(target.HitDamages);
    }

    [Fact]
    public void ABladeHitsEveryTargetInItsArcTheSetNumberOfTimes()
    {
        var ahead = sandbox.AddTarget(new Vector3(5, 15, 0));
        var beside = sandbox.AddTarget(new Vector3(15, 0, 0));
        var far = sandbox.AddTarget(new Vector3(0, 60, 0));
        var blade = sandbox.CreatePattern<VlySlayShot>(shot => shot.RotSpeed = Curve.Line(0, 1, 0.5f, 1));
        // The arc reaches 60 degrees to both sides. The first target is about 18 degrees off the
        // middle, the second at 90 degrees is outside, and the third is too far away. The last
        // number is the count of hits per slash.
        blade.InitShot(GlobalConst.EnemyLayerLayerMask, [1, 20, 0.2f, 60, -60, 3]);
        for (var slash = 1; slash <= 2; slash++)
        {
            blade.Shot();
            sandbox.RunFrames(18);
            // A slash has not yet hit after 18 frames, so only the hits of earlier slashes are
            // counted here.
            Assert.Equal(3 * (slash - 1), ahead.HitDamages.Count);
            sandbox.RunFrames(22);
            Assert.Equal((3 * slash, 0, 0), (ahead.HitDamages.Count, beside.HitDamages.Count, far.HitDamages.Count));
        }

        blade.InitShot(GlobalConst.EnemyLayerLayerMask, [1, 20, 0.2f, 180, -180, 1]);
        blade.Shot();
        sandbox.RunFrames(40);
        // The full circle now includes the second target as well. One hit is added to the six from
        // before, while the distant target still gets none.
        Assert.Equal((7, 1, 0), (ahead.HitDamages.Count, beside.HitDamages.Count, far.HitDamages.Count));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ABladeTurnsEquallyFarAtAnyFrameRate(int frame)
    {
        var blade = sandbox.CreatePattern<VlySlayShot>(shot =>
        {
            shot.RotSpeed = Curve.Line(0, -560, 1.1f, -560);
            shot.SlayObj = new SceneObject("blade", shot.Transform);
        });
        blade.InitShot(GlobalConst.EnemyLayerLayerMask, [1, 20, 0.7f, 180, -180, 1]);
        Time.Scale = frame;
        blade.Shot();
        // 54 divides evenly by 1, 2 and 3, so every case covers the same 0.9 seconds of game time.
        sandbox.RunFrames(54 / frame);
        Assert.InRange(blade.SlayObj!.Transform.EulerAngles.Z, 90, 125);
    }

    [Fact]
    public void ACurvedLaserStaysOnItsShooterWhileItsEndLagsBehind()
    {
        var below = sandbox.AddTarget(new Vector3(40, -50, 0));
        var whip = CreateLaser<VlyCurvedLaserShot>([0.1f, 0, 0, 0, 0, 180]);
        whip.runTimeShip = new RunTimeShipData();
        whip.Transform.Position = new Vector3(40, 0, 0);
        whip.Shot();
        sandbox.RunFrames(120);
        Assert.NotEmpty(below.HitDamages);

        // After the jump from x = 40 to 0 the first point must follow at once, while the last one
        // is still near the old place two frames later.
        whip.Transform.Position = Vector3.Zero;
        sandbox.RunFrames(2);
        var line = GetLineRenderer(whip);
        Assert.Equal(0, line.GetPoint(0).X, 0.01);
        Assert.InRange(line.GetPoint(line.PointCount - 1).X, 30, 41);
    }

    private static LineRenderer GetLineRenderer(LaserShot laser) => laser.GetComponent<LineRenderer>()!;

    private static void AddWall(int layer, Vector3 place)
    {
        var wall = new SceneObject("wall") { Layer = layer };
        wall.Transform.Position = place;
        wall.AddComponent<BoxCollider>().Size = new Vector2(10, 400);
    }

    /// <summary>
    /// A beam shows itself through a separate object, which has to be there before InitLaser is
    /// called. Thin lasers draw with their LineRenderer and need none.
    /// </summary>
    private T CreateLaser<T>(float[] param) where T : LaserShot, new()
    {
        var laser = sandbox.CreatePattern<T>();
        if (laser is BeamLaser beam)
            beam.LaserEffects = new SceneObject("beam", laser.Transform);
        laser.InitLaser(GlobalConst.EnemyLayerLayerMask, param);
        return laser;
    }
}
