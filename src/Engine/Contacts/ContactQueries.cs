/*
 * Answers casts of a circle or box and picks by a 3D ray, over the layers chosen by a mask. A cast
 * writes its shape into the shared probe, filters each layer by the bounding box of the whole
 * path, tests the remaining colliders exactly and sorts the hits into the caller's span. Picking
 * uses the same probe as scratch space, so queries on one instance must not run at the same time.
 */
namespace Pavik.Engine;

/// <summary>Finds the colliders that a shape would hit if it moved in some direction right now.</summary>
internal sealed class ContactQueries(ColliderLayer[] layers)
{
    // The greatest length of a query, in place of infinity: it reaches far beyond every scene, and floats are still precise enough there.
    private const float MaxQueryLength = 1e6f;

    private readonly ContactShape probe = new();
    private int[] foundSlots = new int[64];

    public int CastCircle(Vector2 center, float radius, Vector2 direction, float length, int layerMask, Span<ContactHit> hits)
    {
        probe.ResetPoints(1, radius)[0] = center;
        return CastShape(center, direction, length, layerMask, hits);
    }

    public int CastBox(Vector2 center, Vector2 size, float angle, Vector2 direction, float length, int layerMask, Span<ContactHit> hits)
    {
        // The angle is in degrees. At 90, across becomes (0, size.X / 2) and along (-size.Y / 2,
        // 0), so the width runs along y.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var across = new Vector2(cos, sin) * (size.X / 2);
        var along = new Vector2(-sin, cos) * (size.Y / 2);
        var corners = probe.ResetPoints(4, isClosed: true);
        corners[0] = center - across - along;
        corners[1] = center + across - along;
        corners[2] = center + across + along;
        corners[3] = center - across + along;
        return CastShape(center, direction, length, layerMask, hits);
    }

    public Collider2D? PickCollider(Vector3 origin, Vector3 direction, float length, int layerMask, out Vector3 point)
    {
        Collider2D? first = null;
        point = default;
        direction = Vector3.Normalize(direction);
        foreach (var layer in layers)
        {
            for (var i = 0; (layerMask & 1) != 0 && i < layer.Count; i++)
            {
                // length shrinks to the distance of each accepted hit, so a later collider must be
                // as near or nearer to replace it, and wins a tie. The negated comparison also
                // turns away NaN.
                if (!layer[i].IsHitByRay(origin, direction, probe, out var distance) || !(distance <= length))
                    continue;
                (first, length) = (layer[i], distance);
                point = origin + direction * distance;
            }

            layerMask >>= 1;
        }

        return first;
    }

    private int CastShape(Vector2 center, Vector2 direction, float length, int layerMask, Span<ContactHit> hits)
    {
        // Infinity times a zero component of direction would be NaN and spoil the swept box, hence
        // the upper limit. Without a direction, the cast only looks for overlaps at the start, and
        // Normalize is left out because it would return NaN.
        length = direction == Vector2.Zero ? 0 : Math.Clamp(length, 0, MaxQueryLength);
        direction = direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(direction);
        var box = probe.BoundingBox.Swept(direction * length);
        var count = 0;
        foreach (var layer in layers)
        {
            var isWanted = (layerMask & 1) != 0;
            layerMask >>= 1;
            if (!isWanted || layer.Count == 0)
                continue;
            layer.UpdateBoundingBoxes();
            if (foundSlots.Length < layer.Count)
                foundSlots = new int[layer.Count * 2];
            var near = layer.BoundingBoxes.FindOverlapping(box, 0, layer.Count, foundSlots);
            for (var i = 0; i < near; i++)
                if (TryHitCollider(layer[foundSlots[i]], center, direction, length, out var hit))
                    InsertByDistance(hit, center, hits, ref count);
        }

        return count;
    }

    private bool TryHitCollider(Collider2D collider, Vector2 center, Vector2 direction, float length, out ContactHit hit)
    {
        var shape = collider.Shape;
        if (ShapeCollision.Overlap(probe, shape))
        {
            hit = new ContactHit(collider, ShapeCollision.GetNearestPoint(shape, center), -direction, 0);
            return true;
        }

        hit = default;
        // length goes in as the limit and comes back as the distance of the hit. It is this
        // method's own copy, so the next collider is tested over the full length again.
        if (length == 0 || !ShapeCollision.Sweep(probe, direction, shape, ref length, out var point, out var normal))
            return false;
        hit = new ContactHit(collider, point, normal, length);
        return true;
    }

    /// <summary>
    /// Keeps the nearest hits when the span is full: with room for two and distances 1 and 4
    /// stored, a hit at 3 takes place 1 and 4 drops out, while a hit at 5 is ignored.
    /// </summary>
    private static void InsertByDistance(in ContactHit hit, Vector2 center, Span<ContactHit> hits, ref int count)
    {
        var place = count;
        while (place > 0 && IsCloser(hit, hits[place - 1], center))
            place--;
        if (place == hits.Length)
            return;
        count = Math.Min(count + 1, hits.Length);
        hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
        hits[place] = hit;
    }

    // Sorts hits by distance. Among colliders that the shape overlaps from the start, the one with its surface nearest to the shape's middle is first.
    private static bool IsCloser(in ContactHit one, in ContactHit other, Vector2 center)
    {
        if (one.Distance != other.Distance)
            return one.Distance < other.Distance;
        // Hits that still tie are ordered by ActivationId, so their order doesn't depend on layers
        // or slots.
        var (near, far) = (Vector2.DistanceSquared(one.Point, center), Vector2.DistanceSquared(other.Point, center));
        return near == far ? one.Collider.ActivationId < other.Collider.ActivationId : near < far;
    }
}
