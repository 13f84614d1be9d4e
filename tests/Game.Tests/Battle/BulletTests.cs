/*
 * Launches single bullets in a sandbox without a real weapon, runs a fixed number of frames, and
 * compares where the bullets are, what they hit and whether they still fly. Both LaunchBullet
 * helpers end in the same path: take a bullet from the pool, give it its info, then launch it from
 * the shared shot pattern. That pattern also keeps the list of running bullets that the splitting
 * and ring tests read. A second has 60 frames, so a speed of 60 means one unit per frame. Angle 0
 * points up and angles grow counterclockwise, so 90 is left and 270 is right.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BulletTests : IDisposable
{
    private readonly WeaponSandbox sandbox = new();
    /// <summary>
    /// Bullets get their launch from this pattern, and some depend on it later: the circling bullet
    /// follows its position, and split or ring bullets appear in its list.
    /// </summary>
    private readonly VlyCircleShot shot;

    public BulletTests() => shot = sandbox.CreatePattern<VlyCircleShot>();

    public void Dispose() => sandbox.Dispose();

    [Fact]
    public void APlainBulletFliesTurnsWaitsAndEnds()
    {
        var straight = LaunchBullet(sandbox.BulletTemplate, speed: 60, angle: 90);
        var bent = LaunchBullet(sandbox.BulletTemplate, speed: 1, turn: 90);
        // Times such as 0.095 and 0.495 lie between two frames (5.7 and 29.7), so rounding can't
        // move the event to a neighbouring frame.
        var waiting = LaunchBullet(sandbox.BulletTemplate, speed: 60, pause: 0.095f, resume: 10);
        var brief = LaunchBullet(sandbox.BulletTemplate, speed: 60, life: 0.495f);
        // The brief bullet lives 29.7 frames, so it must still fly after 29 and be gone after 30.
        sandbox.RunFrames(29);
        Assert.True(brief.isActive);
        sandbox.RunFrames();
        AssertAt(-30, 0, straight);
        // Turning 90 degrees per second for half a second gives 45.
        Assert.Equal(45, WeaponSandbox.GetBulletAngle(bent));
        // The pause begins before the sixth step, so the bullet stays at 5. It would resume only
        // after 10 seconds.
        AssertAt(0, 5, waiting);
        Assert.False(brief.isActive);
    }

    [Fact]
    public void AHomingBulletTurnsTheShorterWay()
    {
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(1000, 0, 0);
        var bullet = LaunchBullet(sandbox.BulletTemplate, angle: 10, target: target, homing: 60);
        sandbox.RunFrames(30);
        // The target is to the right, at 270. From 10 the shorter way leads down through 0, and 30
        // degrees in half a second end at 340.
        Assert.Equal(340, WeaponSandbox.GetBulletAngle(bullet));
        sandbox.RunFrames(90);
        // 90 frames allow 90 degrees but only 70 are missing, so the bullet must stop at 270 and
        // not swing past it.
        Assert.Equal(270, WeaponSandbox.GetBulletAngle(bullet));
        target.SceneObject.SetActive(false);
        // The target now lies on the opposite side. A bullet that still followed an inactive
        // target would leave 270.
        target.Position = -target.Position;
        sandbox.RunFrames(30);
        Assert.Equal(270, WeaponSandbox.GetBulletAngle(bullet));
    }

    [Fact]
    public void ATrailShrinksWhereItsBulletEndedAndIsWholeForTheNextBullet()
    {
        var trail = SceneObject.CreateTemplate("trail");
        var template = sandbox.CreateBulletTemplate<VlyBullet__CustomBase>();
        var holder = template.AddComponent<BulletTrailCtr>();
        holder.trail = trail.Transform;
        holder.BulletTrailParent = template.Transform;
        holder.aliveTime = 0.5f;
        holder.AutoRelease = false;
        // The second pass uses the same template, so a trail that stayed shrunk, hidden or
        // detached after the first flight would fail here.
        for (var i = 0; i < 2; i++)
        {
            var bullet = LaunchBullet(template, speed: 60, life: 0.495f);
            // The trail is looked up while the bullet flies, because afterwards it is watched on
            // its own.
            var shown = bullet.Transform.FindDescendant("trail")!;
            sandbox.RunFrames(29);
            Assert.Equal(Vector3.One, shown.LocalScale);
            // This is frame 45, a quarter of a second after the bullet ended at frame 30 and half
            // of the trail's 0.5 seconds, so the trail is partly shrunk. It must stay near y 30,
            // where the bullet ended.
            sandbox.RunFrames(16);
            Assert.InRange(shown.LocalScale.X, 0.1f, 0.9f);
            Assert.InRange(shown.Position.Y, 28, 31);
            // At frame 65 the 0.5 seconds are over. The trail must be hidden and must have lost
            // its timer component, so that no old timer acts on the next flight.
            sandbox.RunFrames(20);
            Assert.False(shown.SceneObject.ActiveSelf);
            Assert.Null(shown.GetComponent<AutoDestroy>());
        }
    }

    [Fact]
    public void ABulletStrikesAShipOfManyPartsOnce()
    {
        var hits = 0;
        var ship = new SceneObject("ship") { Layer = GlobalConst.EnemyLayer };
        // The ship stays inactive until its receiver knows all three parts, so nothing starts with
        // an incomplete list.
        ship.SetActive(false);
        var receiver = ship.AddComponent<BulletMultTrigger>();
        receiver.SetTriggerInfo(_ => hits++);
        receiver.bulletTriggerAgencies = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var part = new SceneObject("part", ship.Transform) { Layer = GlobalConst.EnemyLayer, Tag = GlobalConst.EnemyTag };
            part.Transform.LocalPosition = new Vector3(0, 10 + i, 0);
            part.AddComponent<CircleCollider>();
            return part.AddComponent<BulletTriggerAgency>();
        })];
        ship.SetActive(true);
        var bullet = sandbox.CreateBulletTemplate<VlyBullet__CustomBase>(made => made.HasWhiteList = true);
        // The bullet may hit three times and crosses all parts, at y 10 to 12, within 20 frames.
        // Without a shared memory of the ship, it would count three hits.
        LaunchBullet(bullet, speed: 60, hits: 3);
        sandbox.RunFrames(20);
        Assert.Equal(1, hits);
        // A new bullet must count again, so the memory of struck ships may not outlast a flight.
        LaunchBullet(bullet, speed: 60, hits: 3);
        sandbox.RunFrames(20);
        Assert.Equal(2, hits);
    }

    [Fact]
    public void ShieldsReflectOrRemoveBulletsAndTheFieldsEdgeRemovesThem()
    {
        var enemyBullet = sandbox.CreateBulletTemplate<VlyBullet__CustomBase>(layer: GlobalConst.EnemybulletLayer);
        var turned = 0;
        sandbox.AddTarget(new Vector3(20, 0, 0), GlobalConst.PlayerLayer).Transform.AddComponent<BulletClearTrigger>();
        var counter = sandbox.AddTarget(new Vector3(0, 20, 0), GlobalConst.PlayerLayer).Transform.AddComponent<BulletCounterTrigger>();
        counter.ConsumeCounter = count => turned += count;
        var edge = new SceneObject("edge") { Layer = BattleLayers.DestroyArea };
        edge.Transform.Position = new Vector3(0, -20, 0);
        edge.AddComponent<BoxCollider>().Size = new Vector2(100, 4);
        edge.AddComponent<VlyDestroyArea>();

        // With three hits allowed, a single contact can't use the bullets up. Whatever ends them
        // is the shield or the edge.
        var bullet = LaunchBullet(enemyBullet, speed: 60, hits: 3);
        var cleared = LaunchBullet(enemyBullet, speed: 60, angle: 270, hits: 3);
        sandbox.RunFrames(20);
        Assert.False(cleared.isActive);
        Assert.Equal((1, 180f), (turned, WeaponSandbox.GetBulletAngle(bullet)));
        // A reflected bullet changes sides, so it also has to move to the layer of the player's
        // bullets.
        Assert.Equal(GlobalConst.PlayerbulletLayer, bullet.m_collider2ds[0].SceneObject.Layer);
        // From about y 20 the bullet now flies down and reaches the edge at -20 within 40 frames.
        sandbox.RunFrames(40);
        Assert.False(bullet.isActive);
    }

    [Fact]
    public void EachKindOfBulletFliesInItsOwnWay()
    {
        // The bouncing bullet needs walls. In one second it would fly about 42 units along each
        // axis, far beyond this field.
        GlobalConstData.MoveRectSize = new Vector2(10, 20);
        var falling = LaunchBullet<VlyBullet_Velocity>([0, -60], speed: 60);
        var circling = LaunchBullet<VlyBullet_Around>([0, 3, 90]);
        var turning = LaunchBullet<VlyBullet_RotBack>([100, 90], speed: 0, resume: 1, life: 4);
        var growing = LaunchBullet<VlyBullet_Scale>([1, 4, 0.2f, 2]);
        var bouncing = LaunchBullet<VlyBullet_Bounce>([1], speed: 60, angle: 45, hits: 2);
        var hidden = LaunchBullet<VlyBullet_Phantom>([], set: bullet => bullet.ShowCurve = Curve.Line(0, 0, 2, 0));
        // The pattern moves after the launch, so the circling bullet passes only if it reads its
        // centre during the flight.
        shot.Transform.Position = new Vector3(20, 0, 0);
        sandbox.RunFrames(60);
        // Starting at 60 and slowing by 60 per second, the bullet has climbed 60 - 30 = 30 after
        // one second.
        Assert.Equal(30, falling.Transform.Position.Y, 0.6);
        // The falling bullet has almost no speed at its highest point, so it may face up or down,
        // but not sideways.
        Assert.Equal((180, 90), (WeaponSandbox.GetBulletAngle(falling) is 0 or 180 ? 180 : -1, WeaponSandbox.GetBulletAngle(turning)));
        AssertAt(20, 3, circling);
        Assert.Equal(2, growing.Transform.LocalScale.X);
        // The curve is 0 for its whole two seconds, and a bullet that isn't shown must not hit.
        Assert.False(hidden.m_collider2ds[0].Enabled);
        Assert.False(bouncing.isActive);
        sandbox.RunFrames(61);
        // The turning bullet ends after about two seconds, well before its life of 4 is over.
        Assert.False(turning.isActive);
    }

    [Fact]
    public void AStickyBulletIsHarmlessUntilItSticks()
    {
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(30, 30, 0);
        var bullet = LaunchBullet<VlyBullet_Follow>([0, 0.5f], target: target);
        // The flight takes 0.5 seconds, or 30 frames. The two checks, at frames 20 and 40, lie on
        // either side of the arrival.
        sandbox.RunFrames(20);
        Assert.False(bullet.m_collider2ds[0].Enabled);
        sandbox.RunFrames(20);
        Assert.True(bullet.m_collider2ds[0].Enabled);
        AssertAt(30, 30, bullet);
    }

    [Fact]
    public void ABulletsHitDelayAppliesToEachFlight()
    {
        // 0.3 seconds are 18 frames. The check after 20 frames sees the collider on, and after 40
        // the life of 0.5 seconds is over. The second pass shows that the delay starts anew for a
        // bullet from the same template.
        var template = sandbox.CreateBulletTemplate<VlyBullet__CustomBase>(made => made.m_ColliderEnableTime = 0.3f);
        for (var i = 0; i < 2; i++)
        {
            var bullet = LaunchBullet(template, life: 0.5f);
            Assert.False(bullet.m_collider2ds[0].Enabled);
            sandbox.RunFrames(20);
            Assert.True(bullet.m_collider2ds[0].Enabled);
            sandbox.RunFrames(20);
            Assert.False(bullet.isActive);
        }
    }

    [Fact]
    public void AreaBulletsHitAtTheirIntervals()
    {
        var target = sandbox.AddTarget(new Vector3(0, 5, 0));
        LaunchBullet<VlyBullet_Stay>([10, 0.095f], life: 0.3f);
        sandbox.RunFrames(20);
        // The life of 0.3 seconds is three intervals long. Two or three hits are accepted, as the
        // last one falls close to the end.
        Assert.InRange(target.HitDamages.Count, 2, 3);
        // Here the number of hits ends the bullet: the third uses it up within the 20 frames.
        var mine = LaunchBullet<VlyBullet_Range>([10, 0, 0, 0.095f], hits: 3);
        target.HitDamages.Clear();
        sandbox.RunFrames(20);
        Assert.Equal((3, false), (target.HitDamages.Count, mine.isActive));
        var blast = LaunchBullet<VlyBullet_Boom>([0, 30, 10, 1]);
        sandbox.RunFrames(16);
        Assert.True(blast.isActive);
        sandbox.RunFrames(4);
        Assert.False(blast.isActive);

        // This bullet hits again without any pause, but not while the game is paused.
        LaunchBullet<VlyBullet_Stay>([10, 0]);
        // These frames let the bullet start hitting before the list is cleared, so the empty list
        // below is due to the stopped time alone.
        sandbox.RunFrames(5);
        target.HitDamages.Clear();
        Time.Scale = 0;
        sandbox.RunFrames(5);
        Assert.Empty(target.HitDamages);
    }

    [Fact]
    public void AMissileHopsFromTargetToTarget()
    {
        var targets = new[] { 20, 40 }.Select(y => sandbox.AddTarget(new Vector3(0, y, 0))).ToArray();
        LaunchBullet<VlyBullet_Missile>([100], speed: 120, hits: 4, turn: 2000);
        sandbox.RunFrames(120);
        // Four hits shared as two and two show that the missile changes targets instead of using
        // all its hits on one.
        Assert.Equal((2, 2), (targets[0].HitDamages.Count, targets[1].HitDamages.Count));
    }

    [Theory]
    [InlineData(false, 30, 0)]
    [InlineData(true, 0, 30)]
    public void ABulletThatStopsToAimFliesStraightOnIfItsTargetIsGone(bool hasGone, float x, float y)
    {
        var ship = PlayerShipFactory.Create().GetShipView();
        ship.Transform.Position = new Vector3(50, 0, 0);
        var bullet = LaunchBullet(sandbox.CreateBulletTemplate<VlyBullet_RePos>(), pause: 0.1f, resume: 0.2f, param: [60]);
        // The bullet stands still at first. It waits from 0.1 to 0.3 seconds, and frame 15 lies
        // inside that wait, so the ship vanishes before the bullet aims. The remaining flight is
        // 48 - 18 = 30 frames, or 30 units, either right to the ship or straight up.
        sandbox.RunFrames(15);
        ship.SceneObject.SetActive(!hasGone);
        sandbox.RunFrames(33);
        Assert.Equal(x, bullet.Transform.Position.X, 1.5);
        Assert.Equal(y, bullet.Transform.Position.Y, 1.5);
    }

    [Theory]
    [InlineData("3", new[] { 0f, 30, 330 })]
    [InlineData("4", new[] { 345f, 15, 315, 45 })]
    public void ABulletSplitsIntoAFan(string count, float[] angles)
    {
        LaunchBullet<VlyBullet_Splitting>([], speed: 1, set: bullet =>
        {
            bullet.C_SplitPrefab = sandbox.BulletTemplate;
            bullet.m_SplitNum = count;
            bullet.m_betweenAngle = 30;
            bullet.m_SplitTime = 0.1f;
        });
        sandbox.RunFrames(12);
        // An odd count has a bullet in the middle, then pairs at 30 degrees on both sides. An even
        // count starts half a step off, at 15 and then 45. The order counts, and the splitting
        // bullet itself must not be in the list.
        Assert.Equal(angles, shot.shotCtrl!.m_RuningBulletList.Select(WeaponSandbox.GetBulletAngle));
    }

    [Fact]
    public void ARingOfBulletsRidesOnItsCarrierAndThenFliesOn()
    {
        var target = sandbox.AddTarget(new Vector3(5, 10, 0));
        var carrier = LaunchRing();
        // The right rider, at x 5, passes the target at y 10, hits it once and is gone. The left
        // one, at x -5, stays.
        sandbox.RunFrames(15);
        var riders = shot.shotCtrl!.m_RuningBulletList;
        Assert.Equal((1, 1), (target.HitDamages.Count, riders.Count));
        // The ring lasts 0.4 seconds, or 24 frames, so at frame 35 the rider flies alone. Angle
        // 180 points down, which leaves x at -5.
        sandbox.RunFrames(20);
        Assert.Equal(-5, riders[0].Transform.Position.X, 0.01);
        Assert.Equal(180, WeaponSandbox.GetBulletAngle(riders[0]));

        // If the bullet that carries the ring ends early, the ring ends with it.
        riders.Clear();
        carrier = LaunchRing();
        Assert.Equal(2, riders.Count);
        NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(carrier, endsTrail: false, showsEffect: false);
        Assert.Empty(riders);

        VlyBullet LaunchRing() => LaunchBullet<VlyBullet_Nested>([], speed: 60, set: bullet =>
        {
            bullet.C_NestedParent = new SceneObject("ring", bullet.Transform).Transform;
            bullet.C_NestedPrefab = sandbox.BulletTemplate;
            bullet.C_NestedNum = 2;
            bullet.C_IntervalAngle = 180;
            bullet.C_Distance = 5;
            bullet.C_NestedTime = 0.4f;
            bullet.C_NestedAttackRate = 1;
            bullet.C_NestedSpeed = 1;
        });
    }

    [Fact]
    public void LinkedBulletsHitTheTargetBetweenThem()
    {
        var target = sandbox.AddTarget(new Vector3(0, 20, 0));
        var chain = sandbox.CreateBulletTemplate<VlyBullet_Link>(static bullet => bullet.renderCtr = AddBeam(bullet));
        var net = sandbox.CreateBulletTemplate<VlyBullet_MultipleLink>(static bullet => bullet.renderCtrList = [AddBeam(bullet)]);
        // Both kinds run through the same steps, so a change to these steps must suit the chain
        // and the net.
        foreach (var (template, param) in new[] { (chain, new[] { 1, 1, 9, 2, 0.5f }), (net, [1, 1, 9, 2, 0.5f, 0, 0, 100]) })
        {
            target.HitDamages.Clear();
            var first = LaunchBullet(template, speed: 240, param: param);
            // After ten frames the first bullet is at y 40, beyond the target at 20, and the
            // second stays at 0. Only the beam between them can hit the target now.
            sandbox.RunFrames(10);
            var second = LaunchBullet(template, param: param);
            sandbox.RunFrames(3);
            Assert.Single(target.HitDamages);
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(first, endsTrail: false, showsEffect: false);
            // With one end gone there is no beam, so a whole second must add no hit.
            sandbox.RunFrames(60);
            Assert.Single(target.HitDamages);
            // The second bullet has no life limit and would otherwise stay and link with the
            // bullets of the next pass.
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(second, endsTrail: false, showsEffect: false);
        }
    }

    private static LaserRenderCtr AddBeam(VlyBullet bullet) => new SceneObject("beam", bullet.Transform).AddComponent<LaserRenderCtr>();

    private static void AssertAt(float x, float y, VlyBullet bullet)
    {
        Assert.Equal(x, bullet.Transform.Position.X, 0.05);
        Assert.Equal(y, bullet.Transform.Position.Y, 0.05);
    }

    private VlyBullet LaunchBullet(
        SceneObject template, float speed = 0, float angle = 0, float turn = 0, Transform? target = null, float homing = 0,
        float life = 0, float pause = 0, float resume = 0, int hits = 1, float[]? param = null)
    {
        var bullet = NewObjectPoolMgr.Instance.BulletPool.GetBullet(template, Vector3.Zero)!;
        // The info is set before the launch, because the kinds of bullets take their own numbers
        // from its param array.
        bullet.bulletInfo.CloneValue(new BulletInfo(new Gunner(), 100, 1, 0, param));
        WeaponSandbox.LaunchBullet(bullet, shot, speed, angle, turn, target, homing, life, pause, resume, hits);
        return bullet;
    }

    /// <summary>
    /// Each call builds a new template. To test a second flight from the same template, create it
    /// once and use the other overload.
    /// </summary>
    private VlyBullet LaunchBullet<T>(
        float[] param, float speed = 0, float angle = 0, Transform? target = null, float life = 0, float resume = 0, int hits = 1,
        Action<T>? set = null, float turn = 0)
        where T : VlyBullet, new()
        => LaunchBullet(sandbox.CreateBulletTemplate(set), speed, angle, turn, target, 0, life, 0, resume, hits, param);
}
