/*
 * Checks which contacts colliders report over a run of frames, and what the direct queries (casts,
 * overlaps and picks) return. AddCollider builds an object named after its shape and gives it an
 * EventRecorder, which writes each enter call into the static RecordedEvents. A test then runs
 * frames and compares the list, usually through TakeRecordedEvents, which also empties it for the
 * next step. The queries need no recorded events and are compared by their hits.
 */
namespace Pavik.Engine.Tests;

public sealed class ContactTests : IDisposable
{
    private static readonly List<string> RecordedEvents = [];
    private readonly TestRun testRun = new();

    /// <summary>
    /// The list is static so that the recorders, which have no link to the test instance, can reach
    /// it. It therefore outlives a test and must be emptied before the next one.
    /// </summary>
    public ContactTests() => RecordedEvents.Clear();

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// Circles have radius 1 and boxes half a side of 1. An unturned box and a circle meet up to a
    /// distance of 2, so 2.3 is too far; turned by 45 degrees, the box's corner reaches 1.41 and
    /// 2.3 is within 2.41. Towards (1.9, 1.9) the turned box shows a flat side, and the distance of
    /// 2.69 exceeds 2.
    /// </summary>
    [Theory]
    [InlineData("circle", 0, "circle", 1.9f, 0, 0, true)]
    [InlineData("circle", 0, "circle", 2.1f, 0, 0, false)]
    [InlineData("box", 0, "circle", 2.3f, 0, 0, false)]
    [InlineData("box", 45, "circle", 2.3f, 0, 0, true)]
    [InlineData("box", 45, "circle", 1.9f, 1.9f, 0, false)]
    [InlineData("box", 0, "box", 1.9f, 1.9f, 0, true)]
    [InlineData("line", 0, "box", 0, 0.5f, 30, true)]
    [InlineData("line", 0, "circle", 0, 1.1f, 0, false)]
    [InlineData("hollow", 0, "circle", 0, 2, 0, false)]
    [InlineData("hollow", 0, "circle", 2, 2, 0, true)]
    [InlineData("hollow", 0, "line", 0, 0, 0, true)]
    [InlineData("great box", 0, "circle", 3, 3, 0, true)]
    public void CollidersMeetWhenTheirShapesTouch(string first, float firstTurn, string second, float x, float y, float secondTurn, bool meet)
    {
        AddCollider(first, 0, 0, firstTurn);
        AddCollider(second, x, y, secondTurn);
        testRun.RunFrames();
        // Both objects carry a recorder, so one contact leaves two entries.
        Assert.Equal(meet ? 2 : 0, RecordedEvents.Count);
    }

    [Fact]
    public void AContactIsReportedOnceUntilItEnds()
    {
        var bullet = AddCollider("circle", 0, 0);
        AddCollider("box", 1, 0);
        testRun.RunFrames(3);
        Assert.Equal(["circle trigger box", "box trigger circle"], TakeRecordedEvents());

        // A pool switches objects off and on within one frame. The same contact must then be reported again.
        bullet.SceneObject.SetActive(false);
        bullet.SceneObject.SetActive(true);
        testRun.RunFrames(2);
        Assert.Equal(2, TakeRecordedEvents().Length);

        // A change of layer also ends the contact, and the pair is reported anew though nothing
        // moved.
        bullet.SceneObject.Layer = 9;
        testRun.RunFrames(2);
        Assert.Equal(2, TakeRecordedEvents().Length);

        bullet.Transform.Position = new Vector3(50, 0, 0);
        // This frame lets the contact end while the bullet is away; without it the move there and
        // back would go unnoticed.
        testRun.RunFrames();
        bullet.Transform.Position = Vector3.Zero;
        testRun.RunFrames();
        Assert.Equal(2, TakeRecordedEvents().Length);

        // With time stopped, even a collider that was switched off and on reports nothing.
        Time.Scale = 0;
        bullet.Enabled = false;
        bullet.Enabled = true;
        testRun.RunFrames();
        Assert.Empty(TakeRecordedEvents());
    }

    [Fact]
    public void ABodyGetsContactsExceptBetweenItsOwnColliders()
    {
        var ship = new SceneObject("ship");
        ship.AddComponent<Body2D>();
        ship.AddComponent<EventRecorder>();
        ship.AddComponent<CircleCollider>();
        var wing = AddCollider("box", 1, 0, trigger: false);
        // The wing now belongs to the ship's body, so its overlap with the ship's own circle must
        // stay silent.
        wing.Transform.SetParent(ship.Transform);
        testRun.RunFrames();
        Assert.Empty(TakeRecordedEvents());

        // The circle spans 1.5 to 3.5 and touches the wing, which ends at 2, but not the ship's
        // smaller circle. Three calls follow: the wing and the body's object each hear of the
        // circle, and the circle hears of the wing.
        AddCollider("circle", 2.5f, 0, trigger: false);
        testRun.RunFrames();
        Assert.Equal(["box solid circle", "ship solid circle", "circle solid box"], TakeRecordedEvents());
        Assert.Equal(ship, wing.Body!.SceneObject);
    }

    [Fact]
    public void AnObjectDestroyedByAContactHasNoFurtherContacts()
    {
        var bullet = AddCollider("circle", 0, 0);
        bullet.SceneObject.AddComponent<DestroyedOnContact>();
        // Both boxes overlap the bullet, but the first contact destroys it. That contact is still
        // reported to both sides, and the second box hears nothing.
        AddCollider("box", 1.5f, 0);
        AddCollider("box", -1.5f, 0);
        testRun.RunFrames();
        Assert.Equal(["circle trigger box", "box trigger circle"], TakeRecordedEvents());
    }

    [Fact]
    public void ABulletReusedDuringAContactCallCountsAsANewBullet()
    {
        var bullet = AddCollider("circle", 0, 0);
        bullet.SceneObject.AddComponent<ReactivatedOnContact>();
        AddCollider("box", 1.5f, 0);
        testRun.RunFrames();
        // The bullet restarts inside its own call, which voids the rest of this contact, so the
        // box is not told. The next frame reports a new contact, this time to the box first.
        Assert.Equal(["circle trigger box"], TakeRecordedEvents());
        testRun.RunFrames();
        Assert.Equal(["box trigger circle", "circle trigger box"], TakeRecordedEvents());
    }

    [Fact]
    public void OnlyCollidersOfAllowedLayerPairsMeet()
    {
        ContactLayers.IgnoreAllCollisions();
        ContactLayers.AllowCollisions(9, 10);
        AddCollider("circle", 0, 0).SceneObject.Layer = 9;
        // The two circles lie on the same spot, but the pair 9 and 9 was not allowed. The box on
        // layer 10 later meets both circles, which makes two contacts and four entries.
        AddCollider("circle", 0, 0).SceneObject.Layer = 9;
        testRun.RunFrames();
        Assert.Empty(TakeRecordedEvents());
        AddCollider("box", 0, 0).SceneObject.Layer = 10;
        testRun.RunFrames();
        Assert.Equal(4, TakeRecordedEvents().Length);
    }

    [Theory]
    [InlineData(64)]
    [InlineData(1500)]
    public void AllContactsAmongManyCollidersAreFound(int count)
    {
        var places = new List<Vector2>();
        // The square's side is four times the root of count, so there are 16 square units per
        // circle whatever the count, and contacts stay about equally dense.
        var edge = MathF.Sqrt(count) * 2;
        for (var i = 0; i < count; i++)
        {
            places.Add(new Vector2(Randomness.Shared.Range(-edge, edge), Randomness.Shared.Range(-edge, edge)));
            AddCollider("circle", places[i].X, places[i].Y);
        }

        testRun.RunFrames();
        var expected = 0;
        // Two circles of radius 1 touch up to a distance of 2, hence the squared limit of 4. The
        // loops count every pair in both orders, matching the two entries per contact, and also
        // each circle with itself, which is subtracted below.
        foreach (var one in places)
            foreach (var other in places)
                if (Vector2.DistanceSquared(one, other) <= 4)
                    expected++;
        Assert.Equal(expected - places.Count, RecordedEvents.Count);
    }

    [Fact]
    public void CastsReturnTheNearestHitFirst()
    {
        // The farthest box is added first, so the order of the hits cannot come from the order of
        // creation.
        AddCollider("box", 30, 0);
        var near = AddCollider("box", 10, 0);
        AddCollider("box", 20, 0).SceneObject.Layer = 5;
        AddCollider("circle", 10, 30);

        // Three boxes lie on the ray but there is room for two hits, so the box at 30 must be
        // dropped.
        Span<ContactHit> hits = new ContactHit[2];
        Assert.Equal(2, Contacts.RayCast(Vector2.Zero, Vector2.UnitX, hits));
        Assert.Equal(new ContactHit(near, new Vector2(9, 0), -Vector2.UnitX, 9), hits[0]);
        Assert.Equal(19, hits[1].Distance);
        // The direction has length 3, yet the length limit counts in world units: 18.9 stops just
        // short of the second box, whose face is at 19.
        Assert.Equal(1, Contacts.RayCast(Vector2.Zero, new Vector2(3, 0), hits, length: 18.9f));
        Assert.False(Contacts.RayCast(Vector2.Zero, Vector2.UnitX, out _, length: 8.9f));
        Assert.Equal(1, Contacts.RayCast(Vector2.Zero, Vector2.UnitX, hits, layerMask: 1 << 5));
        Assert.Equal(0, Contacts.RayCast(Vector2.Zero, Vector2.UnitX, []));

        // The cast starts inside the box, which counts as a hit at distance 0.
        Assert.True(Contacts.CircleCast(new Vector2(10, 0), 0.5f, Vector2.UnitY, out var hit, layerMask: 1 << 0));
        Assert.Equal((near, 0f), (hit.Collider, hit.Distance));
        Assert.True(Contacts.CircleCast(new Vector2(0, 1.5f), 1, Vector2.UnitX, out hit));
        // The circle's centre passes 0.5 above the corner (9, 1). It touches when the sideways gap
        // is the root of 1 - 0.25, about 0.87, so after 8.13.
        Assert.Equal(9 - MathF.Sqrt(0.75f), hit.Distance, 1e-4f);
        Assert.Equal(new Vector2(9, 1), hit.Point, (one, other) => Vector2.Distance(one, other) < 1e-4f);

        // Turned by 45 degrees, the box reaches upwards by half its diagonal.
        Assert.True(Contacts.BoxCast(new Vector2(10, 10), new Vector2(2), 45, Vector2.UnitY, out hit));
        // The target circle's lowest point is at 29, which is 19 above the start. Less the reach
        // of 1.41, that leaves 17.59.
        Assert.Equal(19 - MathF.Sqrt(2), hit.Distance, 1e-4f);
        Assert.Equal(Vector2.UnitY * -1, hit.Normal, (one, other) => Vector2.Distance(one, other) < 1e-3f);
    }

    [Fact]
    public void QueriesSeeCollidersMovedInTheSameFrame()
    {
        var root = new SceneObject("root").Transform;
        var target = (BoxCollider)AddCollider("box", 10, 0);
        target.Transform.SetParent(root);
        testRun.RunFrames();
        // No frame runs from here on, so the queries must pick up the parent's move themselves.
        // The box now spans 6 to 8 in height, and the ray along 0 misses it.
        root.Position = new Vector3(0, 7, 0);
        Assert.False(Contacts.RayCast(Vector2.Zero, Vector2.UnitX, out _));
        Assert.True(Contacts.RayCast(new Vector2(0, 7), Vector2.UnitX, out _));
        Assert.True(target.ContainsPoint(new Vector2(10.9f, 7.9f)));
        // With a height of 20 around 7, the box reaches down to -3 and the ray along 0 hits it
        // again.
        target.Size = new Vector2(2, 20);
        Assert.True(Contacts.RayCast(Vector2.Zero, Vector2.UnitX, out _));
        target.SceneObject.Destroy();
        Assert.False(Contacts.RayCast(Vector2.Zero, Vector2.UnitX, out _));
    }

    [Fact]
    public void OverlapsAreSortedByDistanceAndLimitedToTheBuffer()
    {
        foreach (var x in (float[])[4, 2, 8, 3])
            AddCollider("circle", x, 0);
        Span<ContactHit> hits = new ContactHit[3];
        // The circles at 2, 3 and 4 all overlap, but the slice holds two, so the nearest two are
        // kept. The third slot stays untouched and reads as 0 below.
        Assert.Equal(2, Contacts.OverlapCircle(Vector2.Zero, 5, hits[..2]));
        Assert.Equal([2, 3, 0], hits.ToArray().Select(hit => hit.Collider?.Transform.Position.X ?? 0));
        // A radius of 0 tests a single point, here inside the circle at 8.
        Assert.Equal(1, Contacts.OverlapCircle(new Vector2(8.5f, 0), 0, hits));
        // Turned by 45 degrees, the long box's lower end points right, to about (2.5, 0.5), and
        // reaches the circles at 2 and 3. Turned the other way, it points left and reaches none.
        Assert.Equal(2, Contacts.OverlapBox(new Vector2(0, 3), new Vector2(2, 7), 45, hits));
        Assert.Equal(0, Contacts.OverlapBox(new Vector2(0, 3), new Vector2(2, 7), -45, hits));
    }

    [Fact]
    public void APickFindsCollidersTiltedIntoTheDepth()
    {
        var marker = AddCollider("box", 0, 0);
        // The turn lays the box flat at height -5, covering depths 19 to 21, so the ray crosses it
        // at 20.5. At depth 30 the ray is at about -7.3, above the second box, which spans -10 to
        // -8.
        marker.Transform.SetPositionAndRotation(new Vector3(0, -5, 20), Rotations.FromEuler(90, 0, 0));
        AddCollider("box", 0, -5).Transform.Position = new Vector3(0, -9, 30);
        var down = new Vector3(0, -5, 20.5f);
        Assert.Equal(marker, Contacts.PickCollider(Vector3.Zero, down, out var point));
        Assert.Equal(20.5f, point.Z, 1e-3f);
        Assert.Null(Contacts.PickCollider(Vector3.Zero, -down, out _));
        // The hit lies about 21.1 along the ray, so a length of 10 ends before it.
        Assert.Null(Contacts.PickCollider(Vector3.Zero, down, out _, length: 10));
    }

    /// <summary>
    /// The shape text also becomes the object's name, which the expected event texts rely on. A
    /// text without a case of its own yields a box.
    /// </summary>
    private static Collider2D AddCollider(string shape, float x, float y, float turn = 0, bool trigger = true)
    {
        var target = new SceneObject(shape);
        target.Transform.SetPositionAndRotation(new Vector3(x, y, 0), Rotations.AboutZ(turn));
        target.AddComponent<EventRecorder>();
        Collider2D collider;
        switch (shape)
        {
            case "circle":
                collider = target.AddComponent<CircleCollider>();
                // The scale of 2 brings the circle to the world radius of 1 that the expected
                // distances are worked out with.
                target.Transform.LocalScale = new Vector3(2);
                break;
            case "line":
                var line = target.AddComponent<PolygonCollider>();
                line.Points = [new(-3, 0), new(3, 0)];
                collider = line;
                break;
            case "hollow":
                var hollow = target.AddComponent<PolygonCollider>();
                // The outline is a U: a floor up to 0.5 and two arms, with an open gap from -2 to
                // 2. A circle in the gap must not count as touching, which a convex hull would get
                // wrong.
                hollow.Points = [new(-3, 0), new(3, 0), new(3, 4), new(2, 4), new(2, 0.5f), new(-2, 0.5f), new(-2, 4), new(-3, 4)];
                collider = hollow;
                break;
            default:
                var box = target.AddComponent<BoxCollider>();
                box.Size = new Vector2(shape == "great box" ? 20 : 2);
                collider = box;
                break;
        }

        collider.IsTrigger = trigger;
        return collider;
    }

    private static string[] TakeRecordedEvents()
    {
        var heard = RecordedEvents.ToArray();
        RecordedEvents.Clear();
        return heard;
    }

    private sealed class EventRecorder : Component
    {
        protected override void OnTriggerEnter(Collider2D other) => RecordedEvents.Add($"{Name} trigger {other.Name}");

        protected override void OnSolidEnter(Collider2D other) => RecordedEvents.Add($"{Name} solid {other.Name}");
    }

    private sealed class DestroyedOnContact : Component
    {
        protected override void OnTriggerEnter(Collider2D other) => SceneObject.Destroy();
    }

    private sealed class ReactivatedOnContact : Component
    {
        protected override void OnTriggerEnter(Collider2D other)
        {
            SceneObject.SetActive(false);
            SceneObject.SetActive(true);
        }
    }
}
