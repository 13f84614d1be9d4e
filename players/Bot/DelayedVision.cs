using Proj_pavik;

namespace Pavik.Players;

/// <summary>Shows pilots the field as it was a fifth of a second ago, because people react that late.</summary>
public sealed class DelayedVision
{
    public const int ReactionDelayFrames = 12;

    private const int VisibleLayerMask = 1 << GlobalConst.EnemyLayer | 1 << GlobalConst.EnemybulletLayer | 1 << BattleLayers.Pickup;

    // The longest way of a thing in one frame. A collider that has moved further came out of a pool again and belongs to another thing.
    private const float MaxMovePerFrame = 6;

    private readonly Queue<List<SeenObject>> delayedObjects = new();
    private readonly ContactHit[] overlaps = new ContactHit[4096];
    private readonly VisibleDangerFinder dangerFinder = new();
    private List<SeenObject> visibleObjects = [];
    private Dictionary<Collider2D, SeenObject> previousObjects = [];
    private Dictionary<Collider2D, SeenObject> currentObjects = [];

    /// <summary>The field as it is now; pilots see it <see cref="ReactionDelayFrames"/> frames later.</summary>
    public List<SeenObject> UndelayedObjects { get; private set; } = [];

    /// <summary>Looks at the present frame, and returns what pilots see now. This must be called once in each frame.</summary>
    public List<SeenObject> Observe()
    {
        // The list that was returned last is no longer needed, so it is reused.
        visibleObjects.Clear();
        CollectVisibleObjects(visibleObjects);
        dangerFinder.AddVisibleDangers(visibleObjects);
        UndelayedObjects = visibleObjects;
        delayedObjects.Enqueue(visibleObjects);
        visibleObjects = delayedObjects.Count > ReactionDelayFrames ? delayedObjects.Dequeue() : [];
        return visibleObjects;
    }

    private static SeenObject? CreateSeenObject(Collider2D collider)
    {
        var bounds = collider.Bounds;
        if (collider.SceneObject.Layer == GlobalConst.EnemybulletLayer)
            return SeenObject.FromBox(SeenObjectKind.Bullet, bounds.Center, bounds.Size / 2);
        return collider.GetComponentInParent<ShipView_Enemy>() switch
        {
            null => SeenObject.FromBox(SeenObjectKind.Pickup, bounds.Center, bounds.Size / 2),
            ShipView_E_Saw saw => new SeenObject(SeenObjectKind.Area, bounds.Center, Vector2.Zero, saw.Reach),
            ShipView_Obstacle => SeenObject.FromBox(SeenObjectKind.Area, bounds.Center, bounds.Size / 2),
            // Skips the trigger around an enemy's hull, which is larger than the hull and only there to be hit by bullets.
            _ when collider.IsTrigger => null,
            ShipView_E_Mine mine => new SeenObject(SeenObjectKind.Enemy, bounds.Center, Vector2.Zero, mine.blastRadius),
            _ => SeenObject.FromBox(SeenObjectKind.Enemy, bounds.Center, bounds.Size / 2),
        };
    }

    // Fog hides everything but bullets.
    private static bool IsHiddenByFog(in SeenObject sight)
        => sight.Kind != SeenObjectKind.Bullet && GlobalConstData.SpriteFog is { ActiveSelf: true } fog
            && Vector2.Distance(sight.Center, StageDataManager.GetPlayerPos().AsVector2()) > fog.GetComponent<CircleFrog>()!.Range;

    private void CollectVisibleObjects(List<SeenObject> sights)
    {
        (previousObjects, currentObjects) = (currentObjects, previousObjects);
        currentObjects.Clear();
        var count = Contacts.OverlapBox(Vector2.Zero, 2 * GlobalConstData.MoveRectSize, 0, overlaps, VisibleLayerMask);
        foreach (var hit in overlaps.AsSpan(0, count))
        {
            if (CreateSeenObject(hit.Collider) is not { } sight || IsHiddenByFog(sight))
                continue;
            if (previousObjects.TryGetValue(hit.Collider, out var last) && Vector2.Distance(last.AxisStart, sight.AxisStart) < MaxMovePerFrame)
                sights.Add(sight = sight.WithMovementSince(last));
            currentObjects[hit.Collider] = sight;
        }
    }
}
