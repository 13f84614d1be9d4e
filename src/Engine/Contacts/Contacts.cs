using System.Diagnostics.CodeAnalysis;

namespace Pavik.Engine;

/// <summary>Finds the colliders, triggers included, that a ray or a moving shape would hit right now.</summary>
/// <remarks>
/// The nearest hits come first. If the buffer is too small, it keeps the nearest. The result is the number of hits written.
/// With a length of 0, only colliders are found that the shape overlaps from the start.
/// </remarks>
public static class Contacts
{
    private static ContactQueries Queries => Runtime.Current.ContactSystem.Queries;

    public static int RayCast(Vector2 origin, Vector2 direction, Span<ContactHit> hits,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => Queries.CastCircle(origin, 0, direction, length, layerMask, hits);

    public static bool RayCast(Vector2 origin, Vector2 direction, out ContactHit hit,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => RayCast(origin, direction, CreateSingleHitSpan(out hit), length, layerMask) > 0;

    public static int CircleCast(Vector2 center, float radius, Vector2 direction, Span<ContactHit> hits,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => Queries.CastCircle(center, radius, direction, length, layerMask, hits);

    public static bool CircleCast(Vector2 center, float radius, Vector2 direction, out ContactHit hit,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => CircleCast(center, radius, direction, CreateSingleHitSpan(out hit), length, layerMask) > 0;

    /// <param name="angle">The rotation of the box, in degrees.</param>
    public static int BoxCast(Vector2 center, Vector2 size, float angle, Vector2 direction, Span<ContactHit> hits,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => Queries.CastBox(center, size, angle, direction, length, layerMask, hits);

    /// <param name="angle">The rotation of the box, in degrees.</param>
    public static bool BoxCast(Vector2 center, Vector2 size, float angle, Vector2 direction, out ContactHit hit,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => BoxCast(center, size, angle, direction, CreateSingleHitSpan(out hit), length, layerMask) > 0;

    public static int OverlapCircle(Vector2 center, float radius, Span<ContactHit> hits, int layerMask = ContactLayers.AllMask)
        => Queries.CastCircle(center, radius, Vector2.Zero, 0, layerMask, hits);

    public static int OverlapBox(Vector2 center, Vector2 size, float angle, Span<ContactHit> hits, int layerMask = ContactLayers.AllMask)
        => Queries.CastBox(center, size, angle, Vector2.Zero, 0, layerMask, hits);

    /// <summary>
    /// Finds the first collider that a ray through the scene hits; each collider lies flat in its object's own plane.
    /// With a camera's ray, this finds what the player presses.
    /// </summary>
    public static Collider2D? PickCollider(Vector3 origin, Vector3 direction, out Vector3 point,
        float length = float.PositiveInfinity, int layerMask = ContactLayers.AllMask)
        => Queries.PickCollider(origin, direction, length, layerMask, out point);

    private static Span<ContactHit> CreateSingleHitSpan([UnscopedRef] out ContactHit hit)
    {
        hit = default;
        return new Span<ContactHit>(ref hit);
    }
}
