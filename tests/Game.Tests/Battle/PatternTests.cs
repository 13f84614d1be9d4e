/*
 * Fires the game's weapon patterns in a WeaponSandbox and checks the angles, places and timing of
 * their bullets. FireVolley shoots a whole volley and returns its angles line by line, while Shot
 * only starts one and RunFrames moves it on, so that a test can move targets or switch objects off
 * in between. Fired bullets are then read from the weapon's m_RuningBulletList, in the order of
 * firing. Tests of aimed patterns put their enemies into the static list of living enemies, where
 * the patterns find them.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>
/// Angles are in degrees and grow from straight up towards the left: a target on the left is at 90,
/// one below at 180.
/// </summary>
public sealed class PatternTests : IDisposable
{
    private readonly WeaponSandbox sandbox = new();

    public void Dispose() => sandbox.Dispose();

    /// <summary>
    /// Each row pairs a pattern with its expected angles, one inner array per line of bullets. The
    /// rows hold functions, because a sandbox exists only within a test instance. An empty result
    /// means that nothing is shot, as without circles or a bullet prefab, whereas a linear shot set
    /// to 0 bullets still shoots one.
    /// </summary>
    public static TheoryData<Func<WeaponSandbox, VlyBaseShot>, float[][]> Volleys => new()
    {
        { at => at.CreatePattern<VlyCircleShot>(WithBulletCount(4)), [[0, 90, 180, 270]] },
        {
            at => at.CreatePattern<VlyHoleCircleShot>(shot =>
            {
                // 12 bullets in 2 circles make 6 per circle, 60 degrees apart. The hole of 120
                // degrees around 180 reaches from 120 to 240 and swallows the bullets at 120, 180
                // and 240, so 0, 60 and 300 remain.
                shot.m_bulletNum = 12;
                shot.CircleNum = 2;
                shot.m_holeSize = 120;
            }),
            [[0, 60, 300], [0, 60, 300]]
        },
        { at => at.CreatePattern<VlyHoleCircleShot>(shot => shot.CircleNum = 0), [] },
        { at => at.CreatePattern<VlyNwayShot>(shot => (shot.m_bulletNum, shot.PreSetAngle) = (8, 180)), [[180, 190, 170, 200, 160], [180, 190, 170]] },
        {
            at => at.CreatePattern<VlyNwayShot>(shot =>
            {
                // Without a delay, both fans of four fall into one line. An even number of ways
                // leaves the centre free: in steps of 10 degrees around 0 they lie at -5, 5, -15
                // and 15, where -5 is written as 355.
                shot.m_bulletNum = 8;
                shot.m_wayNum = 4;
                shot.m_betweenDelay = 0;
            }),
            [[355, 5, 345, 15, 355, 5, 345, 15]]
        },
        {
            at => at.CreatePattern<VlyOverTakeNwayShot>(shot =>
            {
                shot.m_bulletNum = 6;
                shot.m_wayNum = 3;
                shot.m_shiftAngle = 3;
            }),
            [[180, 190, 170], [183, 193, 173]]
        },
        { at => at.CreatePattern<VlySinWaveBulletNwayShot>(shot => (shot.m_bulletNum, shot.m_waveSpeed) = (4, 0)), [[175, 185, 165, 195]] },
        { at => at.CreatePattern<VlySpiralShot>(WithBulletCount(3)), [[180], [185], [190]] },
        {
            at => at.CreatePattern<VlySpiralNwayShot>(shot =>
            {
                shot.m_bulletNum = 6;
                shot.m_wayNum = 3;
                shot.m_shiftAngle = 10;
            }),
            [[180, 185, 175], [190, 195, 185]]
        },
        { at => at.CreatePattern<VlySpiralMultiShot>(WithBulletCount(6)), [[180, 270, 0, 90], [185, 275]] },
        {
            at => at.CreatePattern<VlySpiralMultiNwayShot>(shot =>
            {
                // The two spirals start at 0 and 180, and the shift grows with each bullet, not
                // with each pair: 0, then 180 - 10 = 170, 0 - 20 = 340 and 180 - 30 = 150.
                shot.m_bulletNum = 4;
                shot.m_spiralWayNum = 2;
                shot.m_wayNum = 1;
                shot.m_startAngle = 0;
                shot.m_shiftAngle = -10;
            }),
            [[0, 170], [340, 150]]
        },
        { at => at.CreatePattern<VlyNLinearShot>(shot => (shot.m_bulletNum, shot.m_wayNum) = (5, 3)), [[0, 0, 0], [0, 0]] },
        { at => at.CreatePattern<VlyLinearShot>(WithBulletCount(0)), [[0]] },
        { at => at.CreatePattern<VlyNwayShot>(shot => (shot.m_bulletPrefab, shot.m_betweenDelay) = (null, 0)), [] },
        { at => at.CreatePattern<VlyMissileShot>(shot => (shot.m_bulletNum, shot.m_wayNum) = (3, 2)), [[0, 0], [0]] },
        {
            at => at.CreatePattern<VlyNwayToNlineShot>(shot =>
            {
                shot.m_bulletNum = 4;
                shot.m_wayNum = 4;
                shot.PreSetAngle = 180;
                shot.m_bulletPrefab = at.CreateBulletTemplate<VlyBullet_RotBack>();
            }),
            [[175, 185, 165, 195]]
        },
        { at => at.CreatePattern<VlyNwayToNlineShot>(shot => shot.m_betweenDelay = 0), [] },
        { at => at.CreatePattern<VlyPaintShot>(shot => shot.m_paintDataText = CreatePicture("***  \n")), [[174, 174, 174]] },
        {
            at => at.CreatePattern<VlyPaintNoScaleShot>(shot => shot.m_paintDataText = CreatePicture("# a hat\r\n * \r\n\r\n***\r\n")),
            [[180, 180, 180], [180]]
        },
        { at => at.CreatePattern<VlyPaintShot>(shot => shot.m_paintDataText = CreatePicture("# nothing")), [] },
    };

    [Theory]
    [MemberData(nameof(Volleys))]
    public void PatternsShootTheirLinesOfBulletsAtTheRightAngles(Func<WeaponSandbox, VlyBaseShot> make, float[][] angles)
        => Assert.Equal(angles, sandbox.FireVolley(make(sandbox)));

    [Theory]
    [InlineData(VlyUtil.AXIS.X_AND_Y, -10, 10, 0)]
    [InlineData(VlyUtil.AXIS.X_AND_Z, -10, 0, 10)]
    public void BulletsInheritThePlaneAndAngleOfTheirWeapon(VlyUtil.AXIS plane, float x, float y, float z)
    {
        // This speed makes 10 * sqrt(2) units in 10 frames, so a flight at 45 degrees covers 10
        // units along each of its two axes.
        var pattern = sandbox.CreatePattern<VlyLinearShot>(shot => (shot.m_bulletNum, shot.m_bulletSpeed) = (1, 60 * MathF.Sqrt(2)));
        var weapon = pattern.shotCtrl!;
        (weapon.m_axisMove, weapon.m_inheritAngle) = (plane, true);
        // In the plane of the screen, the weapon's angle counts twice: the pattern aims where the weapon points, and then the bullet turns by the weapon's
        // angle once more.
        weapon.Transform.EulerAngles = plane == VlyUtil.AXIS.X_AND_Y ? new Vector3(0, 0, 22.5f) : new Vector3(0, -45, 0);
        sandbox.FireVolley(pattern);
        sandbox.RunFrames(10);
        var place = weapon.m_RuningBulletList[0].Transform.Position;
        Assert.Equal(0, Vector3.Distance(new Vector3(x, y, z), place), 0.01);
    }

    [Fact]
    public void RandomPatternsStayWithinTheirRanges()
    {
        var spray = sandbox.CreatePattern<VlyRandomShot>(shot => (shot.m_bulletNum, shot.m_randomCenterAngle) = (8, 180));
        // Dividing by 90 gives the quarter of the circle, so an angle of 135 becomes 1. Each
        // quarter must get exactly two bullets, so the random angles are still spread evenly.
        Assert.Equal([0, 0, 1, 1, 2, 2, 3, 3], sandbox.FireVolley(spray).SelectMany(line => line).Select(angle => (int)(angle / 90)).Order());

        var rain = sandbox.CreatePattern<VlyRandomInWorldShot>(shot =>
        {
            shot.m_bulletNum = 40;
            // With almost no speed the bullets stay where they appear, which is at most 5 units
            // across and 1 unit up or down from the centre.
            shot.m_bulletSpeed = 1e-6f;
            shot.radius = new(5, 1);
            shot.m_randomCenterPos = new(20, 60, 0);
        });
        sandbox.FireVolley(rain);
        Assert.All(rain.shotCtrl!.m_RuningBulletList, bullet =>
        {
            Assert.InRange(bullet.Transform.Position.X, 15, 25);
            Assert.InRange(bullet.Transform.Position.Y, 59, 61);
        });
    }

    [Fact]
    public void AimedPatternsFollowALivingTarget()
    {
        var enemy = new SceneObject("enemy").AddComponent<ShipView_Enemy>();
        enemy.Transform.Position = new Vector3(-50, 0, 0);
        Stage_EnemyControl.GetAliveEnemy().Add(enemy);
        var pattern = sandbox.CreatePattern<VlyLinearLockOnShot>(shot =>
        {
            shot.m_bulletNum = 3;
            shot.m_bulletSpeed = 0.001f;
            // 0.05 seconds are three frames, so each run of four frames below adds one bullet.
            // They aim at 90, then at 180 and, without a target, at 0.
            shot.m_betweenDelay = 0.05f;
        });
        pattern.ConfigureTargeting(2, 1);
        pattern.Shot();
        sandbox.RunFrames();
        enemy.Transform.Position = new Vector3(0, -50, 0);
        sandbox.RunFrames(4);
        // The target has gone: its ship is switched off and waits in the pool.
        enemy.SceneObject.SetActive(false);
        Stage_EnemyControl.GetAliveEnemy().Clear();
        sandbox.RunFrames(4);
        Assert.Equal([90, 180, 0], pattern.shotCtrl!.m_RuningBulletList.Select(WeaponSandbox.GetBulletAngle));
    }

    [Fact]
    public void APatternOfThePoolForgetsTheTargetOfItsLastOwner()
    {
        // The second enemy is nearer, at 10 units against 50, and the first stays in the list. An
        // angle of 180 thus shows that the pattern searched anew, as a kept target would give 90
        // again.
        var enemies = new[] { new Vector3(-50, 0, 0), new Vector3(0, -10, 0) }.Select(static place =>
        {
            var enemy = new SceneObject("enemy").AddComponent<ShipView_Enemy>();
            enemy.Transform.Position = place;
            return enemy;
        }).ToArray();
        var pattern = sandbox.CreatePattern<VlyNwayLockOnShot>(shot => (shot.m_bulletNum, shot.m_wayNum) = (2, 1));
        pattern.ConfigureTargeting(2, 1);
        foreach (var enemy in enemies)
        {
            Stage_EnemyControl.GetAliveEnemy().Add(enemy);
            pattern.Shot();
            sandbox.RunFrames();
            pattern.SceneObject.SetActive(false);
            pattern.ReSetShot();
            pattern.SceneObject.SetActive(true);
        }

        Assert.Equal([90, 180], pattern.shotCtrl!.m_RuningBulletList.Select(WeaponSandbox.GetBulletAngle));
    }

    [Fact]
    public void LaterFansOfASpreadAreSlowerAndShotSpeedShortensPauses()
    {
        var spread = sandbox.CreatePattern<VlySpreadNwayShot>(shot =>
        {
            shot.m_bulletNum = 4;
            shot.m_wayNum = 1;
            shot.m_betweenAngle = 0;
            shot.m_bulletSpeed = 60;
            // The second fan flies at 60 - 42 = 18, which is 3 units in 10 frames. Another step
            // would give -24, so the later fans keep 18 instead of flying backwards.
            shot.m_diffSpeed = 42;
        });
        sandbox.FireVolley(spread);
        sandbox.RunFrames(10);
        Assert.Equal([10, 3, 3, 3], spread.shotCtrl!.m_RuningBulletList.Select(bullet => MathF.Round(bullet.Transform.Position.Y, 2)));

        var fans = sandbox.CreatePattern<VlyNwayShot>(shot =>
        {
            shot.m_bulletNum = 3;
            shot.m_wayNum = 1;
            shot.m_betweenDelay = 0.19f;
        });
        // Double speed halves the pause to 0.095 seconds, or 5.7 frames, so six whole ones pass.
        // The bullets come in frames 1, 7 and 13: after 12 frames there are two, and the next
        // frame ends the volley.
        fans.UpdateShotSpeed(2);
        fans.Shot();
        sandbox.RunFrames(12);
        Assert.Equal(2, fans.shotCtrl!.m_RuningBulletList.Count);
        sandbox.RunFrames();
        Assert.False(fans.shooting);
    }

    [Fact]
    public void BulletsFormThePictureOfAPaintedPattern()
    {
        var picture = sandbox.CreatePattern<VlyPaintNoScaleShot>(shot =>
        {
            shot.m_paintDataText = CreatePicture("*  \n***");
            shot.m_bulletSpeed = 1e-6f;
            shot.m_nextLineDelay = 0;
        });
        sandbox.FireVolley(picture);
        // The bottom line of the picture is shot first, with half a unit between its bullets. The
        // line above it follows half a unit further down. Its only bullet, from the left column,
        // appears at X 0.5 because the pattern points downwards.
        Assert.Equal([new(0.5f, 0, 0), new(0, 0, 0), new(-0.5f, 0, 0), new(0.5f, -0.5f, 0)], picture.shotCtrl!.m_RuningBulletList.Select(GetRoundedPosition));
    }

    [Fact]
    public void APatternShootsFromItsListedPlacesOneAfterAnother()
    {
        var places = sandbox.CreatePattern<VlyWorldPosShot>(shot => shot.m_bulletSpeed = 1e-6f);
        // The first number is the pause, followed by pairs of X and Y. The 9 has no partner and is
        // ignored. At double speed the pause of 0.5 seconds takes 15 frames, so the bullets come
        // in frames 1, 16 and 31 of the 33.
        places.InitShot([0.5f, 1, 2, -1, 2, 0, 3, 9]);
        places.UpdateShotSpeed(2);
        places.Shot();
        sandbox.RunFrames();
        Assert.Single(places.shotCtrl!.m_RuningBulletList);
        sandbox.RunFrames(32);
        Assert.Equal([new(1, 2, 0), new(-1, 2, 0), new(0, 3, 0)], places.shotCtrl.m_RuningBulletList.Select(GetRoundedPosition));
        Assert.False(places.shooting);
    }

    [Fact]
    public void APaintedPatternKeepsItsAimWhileItIsBeingShot()
    {
        var enemy = new SceneObject("enemy").AddComponent<ShipView_Enemy>();
        enemy.Transform.Position = new Vector3(-50, 0, 0);
        Stage_EnemyControl.GetAliveEnemy().Add(enemy);
        var picture = sandbox.CreatePattern<VlyPaintNoScaleLockOnShot>(shot => shot.m_paintDataText = CreatePicture("*\n*"));
        picture.ConfigureTargeting(2, 1);
        picture.Shot();
        sandbox.RunFrames();
        enemy.Transform.Position = new Vector3(0, -50, 0);
        // A call during a volley neither starts another one nor aims again: there are only two
        // bullets, both at 90.
        picture.Shot();
        sandbox.RunFrames(10);
        Assert.Equal([90, 90], picture.shotCtrl!.m_RuningBulletList.Select(WeaponSandbox.GetBulletAngle));
    }

    [Fact]
    public void AFoldingFanGoesOnWhenItsShipIsShownAgain()
    {
        var fan = sandbox.CreatePattern<VlyNwayToNlineShot>(shot =>
        {
            shot.m_bulletNum = 4;
            shot.m_wayNum = 2;
            shot.m_bulletPrefab = sandbox.CreateBulletTemplate<VlyBullet_RotBack>();
        });
        fan.Shot();
        sandbox.RunFrames();
        // Interrupts the volley after its first bullets. The rest must follow once the object is
        // back, to make four.
        fan.SceneObject.SetActive(false);
        fan.SceneObject.SetActive(true);
        sandbox.RunFrames(10);
        Assert.Equal(4, fan.shotCtrl!.m_RuningBulletList.Count);
        fan.Shot();
        fan.ReSetShot();
        Assert.False(fan.shooting);
    }

    [Fact]
    public void ALaserWarningKeepsItsAngleWhenTheWeaponTurns()
    {
        TestRows.AddRows(WarnlineDictionary.Instance, """{ "id": 1, "name": "Beam", "scale": 1, "aliveTime": 0.7 }""");
        AssetLoader.Instance.PrefabDic["Bullet/Beam"] = SceneObject.CreateTemplate("line");
        var warning = sandbox.CreatePattern<VlyWarningShot>(shot =>
        {
            shot.WarnID = 1;
            shot.FollowPlayer = true;
            shot.IgnoresTurns = true;
            shot.PreSetAngle = 165;
        });
        // The weapon is turned only while Shot is called. The line must show 195, the same as
        // -165, for both turns. A turn of 30 alone would prove nothing, since 165 + 30 is 195 as
        // well.
        foreach (var turn in (int[])[30, 60])
        {
            warning.shotCtrl!.Transform.EulerAngles = new Vector3(0, 0, turn);
            warning.Shot();
            warning.shotCtrl.Transform.EulerAngles = default;
            sandbox.RunFrames();
            Assert.Equal((1, 195f), (warning.Transform.ChildCount, MathF.Round(warning.Transform.FirstChild!.EulerAngles.Z)));
        }

        // 45 frames are 0.75 seconds, just longer than the aliveTime of 0.7 in the row above.
        sandbox.RunFrames(45);
        Assert.Equal(0, warning.Transform.ChildCount);
    }

    private static Vector3 GetRoundedPosition(VlyBullet bullet) => Vector3.Round(bullet.Transform.Position * 10) / 10;

    /// <summary>
    /// In these pictures an asterisk becomes a bullet and a space a gap. Empty lines and lines that
    /// begin with # give no bullets.
    /// </summary>
    private static TextAsset CreatePicture(string text) => new("picture", System.Text.Encoding.UTF8.GetBytes(text));

    private static Action<VlyBaseShot> WithBulletCount(int count) => shot => shot.m_bulletNum = count;
}
