using Proj_pavik;

namespace Pavik.Players;

/// <summary>Shows pilots the field as it was a fifth of a second ago, because people react that late.</summary>
public sealed class DelayedVision
{
    public const int ReactionDelayFrames = 12;

    private const int VisibleLayerMask = 1 << GlobalConst.EnemyLayer | 1 << GlobalConst.EnemybulletLayer | 1 << BattleLayers.Pickup;

    // The longest way of a thing in one frame. A collider that has moved further came out of a pool again and belongs to another thing.
    private const float MaxMovePerFrame = 6;

    private readonly Queue<List<Sight>> delayedSights = new();
    private readonly ContactHit[] found = new ContactHit[4096];
    private readonly VisibleDangerFinder dangerFinder = new();
    private List<Sight> late = [];
    private Dictionary<Collider2D, Sight> before = [];
    private Dictionary<Collider2D, Sight> now = [];

    /// <summary>The field as it is now; pilots see it <see cref="ReactionDelayFrames"/> frames later.</summary>
    public List<Sight> Present { get; private set; } = [];

    /// <summary>Looks at the present frame, and returns what pilots see now. This must be called once in each frame.</summary>
    public List<Sight> Look()
    {
        // The list that was returned last is no longer needed, so it is reused.
        late.Clear();
        CollectSights(late);
        dangerFinder.Look(late);
        Present = late;
        delayedSights.Enqueue(late);
        late = delayedSights.Count > ReactionDelayFrames ? delayedSights.Dequeue() : [];
        return late;
    }

    private static Sight? CreateSight(Collider2D collider)
    {
        var bounds = collider.Bounds;
        if (collider.SceneObject.Layer == GlobalConst.EnemybulletLayer)
            return Sight.FromBox(SightKind.Bullet, bounds.Center, bounds.Size / 2);
        return collider.GetComponentInParent<ShipView_Enemy>() switch
        {
            null => Sight.FromBox(SightKind.Pickup, bounds.Center, bounds.Size / 2),
            ShipView_E_Saw saw => new Sight(SightKind.Area, bounds.Center, Vector2.Zero, saw.Reach),
            ShipView_Obstacle => Sight.FromBox(SightKind.Area, bounds.Center, bounds.Size / 2),
            // Skips the trigger around an enemy's hull, which is larger than the hull and only there to be hit by bullets.
            _ when collider.IsTrigger => null,
            ShipView_E_Mine mine => new Sight(SightKind.Enemy, bounds.Center, Vector2.Zero, mine.blastRadius),
            _ => Sight.FromBox(SightKind.Enemy, bounds.Center, bounds.Size / 2),
        };
    }

    // Fog hides everything but bullets.
    private static bool IsHiddenByFog(in Sight sight)
        => sight.Kind != SightKind.Bullet && GlobalConstData.SpriteFog is { ActiveSelf: true } fog
            && Vector2.Distance(sight.Middle, StageDataManager.GetPlayerPos().AsVector2()) > fog.GetComponent<CircleFrog>()!.Range;

    private void CollectSights(List<Sight> sights)
    {
        (before, now) = (now, before);
        now.Clear();
        var count = Contacts.OverlapBox(Vector2.Zero, 2 * GlobalConstData.MoveRectSize, 0, found, VisibleLayerMask);
        foreach (var hit in found.AsSpan(0, count))
        {
            if (CreateSight(hit.Collider) is not { } sight || IsHiddenByFog(sight))
                continue;
            if (before.TryGetValue(hit.Collider, out var last) && Vector2.Distance(last.Place, sight.Place) < MaxMovePerFrame)
                sights.Add(sight = sight.Since(last));
            now[hit.Collider] = sight;
        }
    }
}
