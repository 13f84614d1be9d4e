using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>See the field as it was a fifth of a second ago, as people do.</summary>
internal sealed class Eyes
{
    public const int FramesLate = 12;

    private const int Seen = 1 << GlobalConst.EnemyLayer | 1 << GlobalConst.EnemybulletLayer | 1 << BattleLayers.Pickup;
    private const float FramesASecond = 60;

    // What moves further in a frame was taken from its pool and is something else.
    private const float LongestStep = 6;

    private readonly Queue<List<Sight>> coming = new();
    private readonly ContactHit[] found = new ContactHit[4096];
    private List<Sight> late = [];
    private Dictionary<Collider2D, Sight> before = [];
    private Dictionary<Collider2D, Sight> now = [];

    /// <summary>The field as it is; nobody sees that yet.</summary>
    public List<Sight> Present { get; private set; } = [];

    /// <summary>Called once a frame.</summary>
    public List<Sight> Look()
    {
        // What was seen last is done with, and its list serves again.
        late.Clear();
        coming.Enqueue(Present = See(late));
        return late = coming.Count > FramesLate ? coming.Dequeue() : [];
    }

    private List<Sight> See(List<Sight> sights)
    {
        (before, now) = (now, before);
        now.Clear();
        var count = Contacts.OverlapBox(Vector2.Zero, 2 * GlobalConstData.MoveRectSize, 0, found, Seen);
        foreach (var hit in found.AsSpan(0, count))
        {
            var bounds = hit.Collider.Bounds;
            var layer = hit.Collider.SceneObject.Layer;
            // Around an enemy's hull lies the larger part that bullets strike.
            if (layer == GlobalConst.EnemyLayer && hit.Collider.IsTrigger)
                continue;
            var sight = new Sight(layer, bounds.Center, bounds.Size / 2, default, default);
            if (before.TryGetValue(hit.Collider, out var last) && Vector2.Distance(last.Place, sight.Place) < LongestStep)
            {
                sight = sight with { Way = (sight.Place - last.Place) * FramesASecond };
                if (last.Way != Vector2.Zero)
                    sight = sight with { Bend = (sight.Way - last.Way) * FramesASecond };
                sights.Add(sight);
            }

            now[hit.Collider] = sight;
        }

        return sights;
    }
}
