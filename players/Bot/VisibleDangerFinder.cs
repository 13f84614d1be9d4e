/*
 * Turns what is drawn in the current frame into dangers and appends them to the caller's list.
 * AddVisibleDangers walks the drawn entries and sorts them by renderer type, layer and material
 * name. Beams and bullets with a disabled collider pass through TrackMovement, which compares them
 * with the previous frame, while warnings go into a memory that is added to the list after the
 * walk. Time is counted in calls, so one instance has to be kept for the whole battle and called
 * once a frame.
 */
using Proj_pavik;

namespace Pavik.Players;

/// <summary>Finds the dangers that colliders don't show, by what is drawn: beams, their warnings, and bullets that linger or are still harmless.</summary>
public sealed class VisibleDangerFinder
{
    private const string BeamMaterialPrefix = "Hostile";
    private const string WarningMaterialPrefix = "Warning";

    // How long a warning is shown before its beam begins, and how long people avoid the place after the warning has gone.
    private const int WarningFrames = 42;
    private const int WarningMemoryFrames = 9;

    /// <summary>
    /// Keeps the result of the parent search for each sprite, null included, so that sprites
    /// without a bullet aren't searched again.
    /// </summary>
    private readonly Dictionary<Renderer, VlyBullet?> bulletsByRenderer = [];
    /// <summary>
    /// The number in the key tells the segments of one line apart; meshes use 0.
    /// </summary>
    private readonly Dictionary<(Renderer, int), Warning> warnings = [];
    private Dictionary<(Renderer, int), SeenObject> previousDangers = [];
    private Dictionary<(Renderer, int), SeenObject> currentDangers = [];
    private int currentFrame;

    /// <summary>Adds the dangers that are drawn in this frame. This must be called once in each frame.</summary>
    public void AddVisibleDangers(List<SeenObject> sights)
    {
        currentFrame++;
        (previousDangers, currentDangers) = (currentDangers, previousDangers);
        // After the swap this holds the dangers of two frames ago. Without clearing, something
        // that vanished and came back would be compared with an outdated place.
        currentDangers.Clear();
        var drawn = Runtime.Current.DrawingSystem.SortedComponents;
        drawn.UpdateOrder();
        for (var rank = 0; rank < drawn.Count; rank++)
        {
            ref readonly var entry = ref drawn[drawn.GetSlot(rank)];
            if (entry.LayerBit == 0)
                continue;
            if (entry.Renderer is SpriteRenderer sprite)
            {
                if (entry.LayerBit == 1 << GlobalConst.EnemybulletLayer)
                    AddBulletDanger(sprite, sights);
            }
            else if (entry.Renderer is LineRenderer line)
            {
                var isBeam = HasMaterialPrefix(line, BeamMaterialPrefix);
                var isWarning = HasMaterialPrefix(line, WarningMaterialPrefix);
                // Part i is the segment from point i - 1 to point i, so a line with four points
                // gives parts 1 to 3. For other materials the loop ends at once.
                for (var i = 1; i < line.PointCount && (isBeam || isWarning); i++)
                {
                    var (from, to) = (GetWorldPoint(line, i - 1), GetWorldPoint(line, i));
                    // Beams without length are passed on too, because AddBeam still records them
                    // for the next frame.
                    if (isBeam)
                        AddBeam(line, i, from, to, line.StartWidth, sights);
                    else if (from != to)
                        RememberWarning(line, i, new SeenObject(SeenObjectKind.Beam, from, to - from, line.StartWidth / 2));
                }
            }
            else if (entry.Renderer is MeshRenderer mesh && HasMaterialPrefix(mesh, BeamMaterialPrefix))
            {
                // Half the width in world units, since the mesh reaches from -0.5 to 0.5 on its
                // own axes; hence the doubling below.
                var edge = mesh.Transform.ToWorldPoint(new Vector3(0.5f, 0, 0)) - mesh.Transform.Position;
                AddBeam(mesh, 0, ToWorldPosition(mesh, new Vector3(0, -0.5f, 0)), ToWorldPosition(mesh, new Vector3(0, 0.5f, 0)), 2 * edge.Length(), sights);
            }
            // A warning that is drawn as a mesh marks a circle.
            else if (entry.Renderer is MeshRenderer circle && HasMaterialPrefix(circle, WarningMaterialPrefix))
            {
                var edge = circle.Transform.ToWorldPoint(new Vector3(0.5f, 0, 0)) - circle.Transform.Position;
                RememberWarning(circle, 0, new SeenObject(SeenObjectKind.Area, circle.Transform.Position.AsVector2(), Vector2.Zero, edge.Length()));
            }
        }

        // Entries may be removed during this loop, because Remove doesn't invalidate a
        // dictionary's enumerator in modern .NET.
        foreach (var (part, warning) in warnings)
        {
            // A warning last seen in frame 100 is still added in frame 109 and dropped in frame
            // 110. Its countdown starts at 42 / 60 = 0.7 seconds and stays at 0 from the 42nd
            // frame after the first.
            if (warning.LastSeenFrame < currentFrame - WarningMemoryFrames)
                warnings.Remove(part);
            else
                sights.Add(warning.Danger with { SecondsUntilDangerous = MathF.Max(WarningFrames - (currentFrame - warning.FirstSeenFrame), 0) / 60f });
        }
    }

    /// <summary>
    /// A renderer without a material gives null here, which counts as no match.
    /// </summary>
    private static bool HasMaterialPrefix(Renderer renderer, string materials)
        => renderer.Material?.Name.StartsWith(materials, StringComparison.Ordinal) == true;

    private static Vector2 GetWorldPoint(LineRenderer line, int index)
        => line.UsesWorldSpace ? line.GetPoint(index).AsVector2() : ToWorldPosition(line, line.GetPoint(index));

    private static Vector2 ToWorldPosition(Renderer renderer, Vector3 point) => renderer.Transform.ToWorldPoint(point).AsVector2();

    private void AddBeam(Renderer renderer, int part, Vector2 from, Vector2 to, float width, List<SeenObject> sights)
    {
        // Tracked even while both ends coincide, so that a beam that starts to grow already has a
        // predecessor to be compared with.
        var sight = TrackMovement(renderer, part, new SeenObject(SeenObjectKind.Beam, from, to - from, width / 2));
        if (from != to)
            sights.Add(sight);
    }

    /// <summary>
    /// Stores the result with its movement included, so the next frame compares against that too.
    /// Something not recorded in the previous frame starts without movement.
    /// </summary>
    private SeenObject TrackMovement(Renderer renderer, int part, SeenObject sight)
        => currentDangers[(renderer, part)] = previousDangers.TryGetValue((renderer, part), out var last) ? sight.WithMovementSince(last) : sight;

    // Keeps a warning without its movement, because people can't guess how it turns.
    private void RememberWarning(Renderer mark, int part, SeenObject sight)
    {
        // The countdown goes on only if the warning was also seen in the previous frame. After a
        // gap of even one frame it starts again, although the old entry may still be remembered.
        var first = warnings.TryGetValue((mark, part), out var last) && last.LastSeenFrame == currentFrame - 1 ? last.FirstSeenFrame : currentFrame;
        warnings[(mark, part)] = new Warning(sight, first, currentFrame);
    }

    /// <summary>
    /// Adds nothing for a sprite without a bullet, or for a bullet of another type whose first
    /// collider is enabled or missing.
    /// </summary>
    private void AddBulletDanger(SpriteRenderer sprite, List<SeenObject> sights)
    {
        if (!bulletsByRenderer.TryGetValue(sprite, out var bullet))
            bulletsByRenderer[sprite] = bullet = sprite.GetComponentInParent<VlyBullet>();
        var place = sprite.Transform.Position.AsVector2();
        var info = bullet?.bulletInfo;
        if (bullet is VlyBullet_Stay or VlyBullet_Range)
            sights.Add(new SeenObject(SeenObjectKind.Area, place, Vector2.Zero, info!.GetParam(0)));
        else if (bullet is VlyBullet_StayBox)
            sights.Add(SeenObject.FromBox(SeenObjectKind.Area, place, new Vector2(info!.GetParam(1), info.GetParam(2)) / 2));
        // A bullet whose collider is still off: it will be dangerous soon, and may already fly.
        else if (bullet is { m_collider2ds: [{ Enabled: false } collider, ..] })
            sights.Add(TrackMovement(sprite, 0, SeenObject.FromBox(SeenObjectKind.Bullet, place, collider.Bounds.Size / 2)));
    }

    /// <summary>
    /// Danger is replaced at each sighting, while FirstSeenFrame stays the same through an unbroken
    /// run.
    /// </summary>
    private readonly record struct Warning(SeenObject Danger, int FirstSeenFrame, int LastSeenFrame);
}
