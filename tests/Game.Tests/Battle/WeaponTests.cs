/*
 * Tests weapons from table row to hit: how WeaponLoader builds, replaces and releases them, and
 * when and where they shoot. Loader tests write templates and rows, call Init and run the sandbox
 * until the callback reports or the weapon can be found, since loading takes frames. The timing
 * tests skip the loader and set up a pattern with its VlyShotCtrl directly. Most expectations are
 * read from the weapon's list of flying bullets, the damages of targets or the game's error log.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class WeaponTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so the sandbox has started its game before the
    /// ship's scene object is created. Keep it first.
    /// </summary>
    private readonly WeaponSandbox sandbox = new();
    private readonly Gunner owner = new();
    private readonly WeaponLoader loader = new();
    private readonly Transform ship = new SceneObject("ship").Transform;

    public void Dispose() => sandbox.Dispose();

    [Fact]
    public void AShipShootsAndHits()
    {
        WeaponSandbox.WriteWeaponTemplates();
        // The settings come last in the row, so the bulletTriggerTime of 2 given here replaces the
        // 1 that AddWeaponRow writes before it. It lets a bullet hit two targets.
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 3, 90], "bulletNum": "3", "bulletTriggerTime": "2" """);
        var isReady = false;
        loader.Init([new WeaponInfo { id = 1, pos = new Vector3(0, 5, 0) }], ship, owner, releaseBullets: true, () => isReady = true);
        sandbox.RunUntil(() => isReady);
        var weapon = loader.GetWeaponNum(1)!;
        var near = sandbox.AddTarget(new Vector3(0, 30, 0));
        var far = sandbox.AddTarget(new Vector3(0, 40, 0));
        var friend = sandbox.AddTarget(new Vector3(0, 20, 0), GlobalConst.PlayerLayer);

        sandbox.RunFrames(2);
        // Three bullets 90 degrees apart are centred on straight ahead: 0, 90 and -90, which
        // GetBulletAngle returns as 270.
        Assert.Equal([0, 90, 270], weapon.m_RuningBulletList.Select(WeaponSandbox.GetBulletAngle));
        // At 60 units per second the middle bullet starts at y 5 and touches the far target near y
        // 36, after about 31 frames. It deals 100 to the near one, then 50 because of the
        // DecayRate of 0.5, and is used up. The two sideways bullets remain, and the Frequency of
        // 9 s keeps a second volley away. The friend at y 20 is in its path but on the player's
        // layer, so it isn't hit.
        sandbox.RunFrames(45);
        Assert.Equal([100], near.HitDamages);
        Assert.Equal([50], far.HitDamages);
        Assert.Empty(friend.HitDamages);
        Assert.Equal(2, weapon.m_RuningBulletList.Count);

        loader.DestroyAllWeapon();
        // Init was told to release bullets, so those in flight go with the weapon. The weapon must
        // also give up its listener on the owner, or the owner would keep calling a weapon that is
        // back in the pool.
        Assert.Equal((0, 0), (owner.ShotSpeedListenerCount, weapon.m_RuningBulletList.Count));
        Assert.True(weapon.GetPoolState());
    }

    [Fact]
    public void AnAttackBonusForWingmenTakesEffectAtOnce()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 1, 0], "bulletNum": "1", "AttackRate": "0.3" """);
        TestRows.AddRows(WingmanDictionary.Instance, """{"id":1,"Prefab":"Bobbin"}""");
        TestRows.AddRows(WingmanStarProDictionary.Instance, """{"id":10001,"WingmanID":1,"WingmanATK":120,"WeaponInfos":[{"id":1}]}""");
        var player = PlayerShipFactory.Create();
        var wingmen = StageSingleControl.Instance.Stage_WingmanControl;
        wingmen.InitCtr(10001);
        wingmen.CheckAllAliveWingman();
        // A hit is WingmanATK times AttackRate: 120 * 0.3 = 36, and half as much again with the
        // bonus, 54. Bonuses add up, so the last step of -50 takes the total back to 0 and the hit
        // back to 36.
        foreach (var (bonus, hit) in new[] { (0, 36), (50, 54), (-50, 36) })
        {
            player.WingmanAttackPlus.AddBaseUp(bonus);
            sandbox.RunFrames();
            // A pattern counts only once it has its BulletInfo, which the check on the next line
            // reads.
            sandbox.RunUntil(static () => FindShootingPatterns().Any());
            Assert.Equal(hit, FindShootingPatterns().Single().m_BulletInfo!.GetDamage().ATK);
        }

        static IEnumerable<VlyBaseShot> FindShootingPatterns()
            => Runtime.Current.Scenes.FindComponents<VlyBaseShot>().Where(static gun => gun.m_BulletInfo is not null);
    }

    [Fact]
    public void ABossShootsOnlyInsideTheFieldAndResumesAfterABlackHole()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 3, 90], "bulletNum": "3" """);
        SandboxBattle.AddEnemyTemplate<ShipView_Enemy>("Mote");
        SandboxBattle.AddEnemyRow(101, "Mote", ""","IsBoss":1,"WeaponInfos":[{"id":1}]""");
        (StageConstData.C_Stage, GlobalConstData.MoveRectSize) = (new Stage(), new Vector2(54, 96));
        var place = Stage_EnemyControl.InsEnemyShip(101, new Vector3(0, 100, 0), null, null)!;
        sandbox.RunUntil(() => place.GetComponentInChildren<VlyShotCtrl>() is not null);
        sandbox.RunFrames(60);
        var weapon = place.GetComponentInChildren<VlyShotCtrl>()!;
        // At y 100 the boss is above the field, whose edge is at 96. Its gun already counts as
        // shooting but holds its bullets back.
        Assert.Equal((true, 0), (weapon.shooting, weapon.m_RuningBulletList.Count));
        place.Transform.Position = new Vector3(0, 90, 0);
        sandbox.RunFrames(2);
        Assert.Equal(3, weapon.m_RuningBulletList.Count);

        // A boss can't be frozen. A black hole stops its guns, but only until the boss has flown through.
        place.View!.Freeze(1);
        Assert.True(weapon.shooting);
        // The hole acts on the boss through this collider. Disabling it later stands for the boss
        // having left the hole.
        var body = place.View.SceneObject.AddComponent<CircleCollider>();
        var hole = new SceneObject("hole");
        hole.Transform.Position = place.Transform.Position;
        hole.AddComponent<BlackHole>().InitBlackHole(5, 0, 10, 9, 1, 0, 0);
        sandbox.RunFrames(2);
        Assert.False(weapon.shooting);
        body.Enabled = false;
        sandbox.RunFrames(3);
        Assert.True(weapon.shooting);
        Assert.NotEmpty(weapon.m_RuningBulletList);

        // The boss's bullets vanish with its weapons.
        place.View.InitAllWeapon(null);
        Assert.Equal((false, 0), (weapon.shooting, weapon.m_RuningBulletList.Count));
    }

    [Fact]
    public void APatternOfThePoolForgetsTheBulletOfItsLastWeapon()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "bulletName": "", "param": [0, 3, 90], "bulletNum": "3" """);
        var ready = 0;
        loader.Init([new WeaponInfo { id = 5 }], ship, owner, releaseBullets: true, () => ready++);
        sandbox.RunUntil(() => ready == 1);
        // The second Init replaces the first list, so the pattern of weapon 5 is free for weapon
        // 1, which uses the same prefab. If it still carried the bullet of weapon 5, weapon 1
        // would be built and no error logged. The callback comes even though nothing could be
        // built.
        loader.Init([new WeaponInfo { id = 1 }], ship, owner, releaseBullets: true, () => ready++);
        sandbox.RunUntil(() => ready == 2);
        Assert.Null(loader.GetWeaponNum(1));
        Assert.Single(sandbox.Game.Errors, static line => line.Contains("it has no bullet"));
    }

    [Fact]
    public void BulletsInFlightSurviveTheReuseOfTheirWeapon()
    {
        WeaponSandbox.WriteWeaponTemplates();
        var ready = 0;
        loader.Init([new WeaponInfo { id = 5 }], ship, owner, releaseBullets: false, () => ready++);
        sandbox.RunUntil(() => ready == 1);
        sandbox.RunFrames(2);
        var weapon = loader.GetWeaponNum(5)!;
        var bullet = weapon.m_RuningBulletList[0];
        // The first Init asked to keep bullets, so this one flies on when its weapon goes back to
        // the pool.
        loader.DestroyAllWeapon();
        loader.Init([new WeaponInfo { id = 5 }], ship, owner, releaseBullets: true, () => ready++);
        sandbox.RunUntil(() => ready == 2);
        // The same object must come back from the pool, or the test would prove nothing. This time
        // it is set to release bullets, yet it may take only those of its current use, not the one
        // fired before.
        Assert.Same(weapon, loader.GetWeaponNum(5));
        loader.DestroyAllWeapon();
        Assert.True(bullet.isActive);
    }

    [Fact]
    public void AWeaponThatCannotBeBuiltIsSkippedAndLoggedOnce()
    {
        WeaponSandbox.WriteWeaponTemplates();
        // Each row fails in its own way: 1 has too few parameters, the prefab of 2 lacks the
        // NWaySet, 3 names a missing prefab and 4 a missing bullet. Weapon 5 is sound, and 6 has
        // no row at all.
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 3], "bulletNum": "3" """);
        WeaponSandbox.AddWeaponRow(2, """ "Prefab": "Bare", "param": [0, 3, 90], "bulletNum": "3" """);
        WeaponSandbox.AddWeaponRow(3, """ "Prefab": "Gone", "param": [0, 3, 90], "bulletNum": "3" """);
        WeaponSandbox.AddWeaponRow(4, """ "Prefab": "Fan", "bulletName": "Gone", "param": [0, 3, 90], "bulletNum": "3" """);
        // The second round builds the same list again. Every error must still be in the log just
        // once, and the callback must come both times.
        for (var i = 0; i < 2; i++)
        {
            var isReady = false;
            loader.Init([.. Enumerable.Range(1, 6).Select(id => new WeaponInfo { id = id })], ship, owner, releaseBullets: true, () => isReady = true);
            sandbox.RunUntil(() => isReady);
        }

        Assert.NotNull(loader.GetWeaponNum(5));
        Assert.All([1, 2, 3, 4], id => Assert.Null(loader.GetWeaponNum(id)));
        Assert.All(["ID:1-", "ID:2-", "ID:3-", "ID:4-", "6 在武器表中不存在"], id => Assert.Single(sandbox.Game.Errors, line => line.Contains(id)));
    }

    [Fact]
    public void EnemiesHoldTheirFireOutsideTheField()
    {
        GlobalConstData.MoveRectSize = new Vector2(54, 96);
        var pattern = sandbox.CreatePattern<VlyCircleShot>();
        var weapon = pattern.shotCtrl!;
        // The delay of 9 s makes the later check meaningful: a first volley wasted outside the
        // field could not be followed by another in the two frames after the weapon has moved
        // inside.
        weapon.m_shotInfo = new VlyShotCtrl.ShotInfo { m_shotObj = pattern, m_afterDelay = 9, Finial_afterDelay = 9 };
        weapon.Transform.Position = new Vector3(0, 100, 0);
        weapon.StartShotRoutine();
        sandbox.RunFrames(90);
        Assert.Empty(weapon.m_RuningBulletList);
        weapon.Transform.Position = new Vector3(0, 90, 0);
        sandbox.RunFrames(2);
        Assert.NotEmpty(weapon.m_RuningBulletList);

        // A volley also stops when its ship has left the field.
        var stream = sandbox.CreatePattern<VlyLinearShot>();
        stream.Shot();
        sandbox.RunFrames();
        // The edge at the side is at x 54. The volley ends with the one bullet shot so far,
        // instead of waiting for the ship to return.
        stream.shotCtrl!.Transform.Position = new Vector3(60, 0, 0);
        sandbox.RunFrames(20);
        Assert.Equal((false, 1), (stream.shooting, stream.shotCtrl.m_RuningBulletList.Count));
    }

    [Fact]
    public void AWeaponRowWithTooManyBulletsIsLimited()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 2000000000, 0.1], "bulletNum": "2000000000" """);
        var isReady = false;
        loader.Init([new WeaponInfo { id = 1 }], ship, owner, releaseBullets: true, () => isReady = true);
        sandbox.RunUntil(() => isReady);
        sandbox.RunFrames(3);
        var weapon = loader.GetWeaponNum(1)!;
        // Two billion bullets are cut to 2,000, and the volley is over rather than still adding
        // more in later frames.
        Assert.Equal(2_000, weapon.m_RuningBulletList.Count);
        Assert.False(weapon.m_shotInfo!.m_shotObj!.shooting);
    }

    [Fact]
    public void OnlyTheLatestWeaponListIsBuiltAndAnEmptyListIsReadyAtOnce()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 3, 90], "bulletNum": "3" """);
        var told = new List<string>();
        var one = new[] { new WeaponInfo { id = 1 } };
        loader.Init(one, ship, owner, releaseBullets: false, () => told.Add("first"));
        // This call comes before the first list has loaded, so the callback of the first must
        // never run. The list names weapon 1 twice, and both copies are built, which gives the
        // ship two children.
        loader.Init([.. one, .. one], ship, owner, releaseBullets: false, () => told.Add("second"));
        new WeaponLoader().Init([], ship, owner, releaseBullets: false, () => told.Add("none"));
        sandbox.RunUntil(() => told.Count == 2);
        // "none" comes first although it was asked for last, because an empty list has nothing to
        // wait for.
        Assert.Equal(["none", "second"], told);
        Assert.Equal(2, ship.ChildCount);
        // Two weapons have the indexes 0 and 1, so 2 is one too many and is logged.
        loader.Fire(2);
        Assert.Contains(sandbox.Game.Errors, line => line.Contains("武器开启超过预期 2"));
    }

    [Fact]
    public void WeaponsToldToFireWhileLoadingFireOnceLoaded()
    {
        WeaponSandbox.WriteWeaponTemplates();
        WeaponSandbox.AddWeaponRow(1, """ "Prefab": "Fan", "param": [0, 3, 90], "bulletNum": "3", "AutoShot": false """);
        loader.Init([new WeaponInfo { id = 1 }], ship, owner, releaseBullets: false, null);
        // The weapon isn't loaded yet. The order must be remembered, since AutoShot is off and
        // nothing else would start the gun.
        loader.Fire(-1);
        sandbox.RunUntil(() => loader.GetWeaponNum(1) is not null);
        Assert.True(loader.GetWeaponNum(1)!.shooting);
    }

    [Theory]
    [InlineData(0.065f, 1, 0)]
    [InlineData(0.5f, 4, 0.04f)]
    [InlineData(0.5f, 6, 0.007f)]
    [InlineData(0.24f, 8, 0.033f)]
    public void BulletsFlyAtEvenDistancesAtAnyFrameRate(float delay, int bullets, float between)
    {
        // Several cases have bullets due closer together than one frame of 1/60 s, in which a
        // bullet covers 4 units. Distances stay even only if a bullet that is due between two
        // frames is placed as if it had started on time.
        var pattern = sandbox.CreatePattern<VlyLinearShot>(shot =>
        {
            shot.m_bulletNum = bullets;
            shot.m_betweenDelay = between;
            shot.m_bulletSpeed = 240;
        });
        var weapon = pattern.shotCtrl!;
        (weapon.isPlayer, weapon.m_startOnAwakeDelay) = (true, 0.1f);
        weapon.m_shotInfo = new VlyShotCtrl.ShotInfo { m_shotObj = pattern, m_afterDelay = delay, Finial_afterDelay = delay };
        weapon.StartShotRoutine();
        for (var frame = 0; frame < 60; frame++)
        {
            // Every third frame is shorter in game time, so the spacing can't come out right just
            // because all frames are equal.
            Time.Scale = frame % 3 == 0 ? 0.4f : 1;
            sandbox.RunFrames();
        }

        var places = weapon.m_RuningBulletList.Select(static bullet => bullet.Transform.Position.Y).ToArray();
        // More than one volley is needed, or the gap between volleys would go unchecked.
        Assert.True(places.Length > bullets);
        // Older bullets come first and are farther ahead. With a delay of 0.5 s and 4 bullets 0.04
        // s apart, neighbours in a volley are 240 * 0.04 = 9.6 units apart. From the last bullet
        // to the next volley it is 0.5 - 3 * 0.04 = 0.38 s, or 91.2 units.
        for (var i = 1; i < places.Length; i++)
            Assert.Equal(240 * (i % bullets == 0 ? delay - (bullets - 1) * between : between), places[i - 1] - places[i], 0.01);
    }

    [Theory]
    [InlineData(0.99f, 0.48f, true, 1, new[] { 61, 90, 118 })]
    [InlineData(0, 0.48f, true, 2, new[] { 1, 16, 30 })]
    [InlineData(0, 0.5f, false, 1, new[] { 1 })]
    [InlineData(0, 0.0001f, true, 1, new[] { 1, 2, 3 })]
    public void AWeaponShootsAtItsConfiguredIntervals(float firstDelay, float delay, bool loops, float shotSpeed, int[] shots)
    {
        // In the first case 0.48 s is 28.8 frames. Rounding up each time would give shots at 61,
        // 90 and 119, so the expected 118 shows that the remainder is carried over. A shot speed
        // of 2 halves the interval to 14.4 frames, which gives 1, 16 and 30.
        var pattern = sandbox.CreatePattern<VlyCircleShot>(shot => shot.m_bulletNum = 1);
        var weapon = pattern.shotCtrl!;
        weapon.isPlayer = true;
        weapon.m_startOnAwakeDelay = firstDelay;
        weapon.m_loop = loops;
        weapon.m_shotInfo = new VlyShotCtrl.ShotInfo { m_shotObj = pattern, m_afterDelay = delay, Finial_afterDelay = delay };
        weapon.SetShotSpeed(shotSpeed);
        weapon.StartShotRoutine();
        var heard = new List<int>();
        // A weapon that doesn't loop is watched for one shot more than expected, up to frame 125,
        // so that an unwanted second shot would be noticed.
        for (var frame = 1; frame <= 125 && heard.Count < shots.Length + (loops ? 0 : 1); frame++)
        {
            // Frames in which the player can't shoot must not count.
            StageConstData.PlayerCanShoot = false;
            sandbox.RunFrames();
            StageConstData.PlayerCanShoot = true;
            var before = weapon.m_RuningBulletList.Count;
            sandbox.RunFrames();
            // A frame is noted once however many bullets it brings, so an interval of 0.0001 s
            // gives 1, 2, 3.
            if (weapon.m_RuningBulletList.Count > before)
                heard.Add(frame);
        }

        Assert.Equal(shots, heard);
    }
}
