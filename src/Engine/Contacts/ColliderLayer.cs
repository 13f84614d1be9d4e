namespace Pavik.Engine;

/// <summary>All colliders of one object layer that are switched on, with a bounding box for each.</summary>
internal sealed class ColliderLayer
{
    private Collider2D[] colliders = new Collider2D[16];
    private Entry[] entries = new Entry[16];
    private uint transformsVersion;

    public int Count { get; private set; }

    public BoundingBoxTable BoundingBoxes { get; } = new();

    public Collider2D this[int slot] => colliders[slot];

    public void Add(Collider2D collider)
    {
        if (Count == colliders.Length)
        {
            Array.Resize(ref colliders, Count * 2);
            Array.Resize(ref entries, Count * 2);
        }

        BoundingBoxes.EnsureCapacity(Count + 1);
        colliders[Count] = collider;
        collider.OwningLayer = this;
        collider.SlotInLayer = Count;
        OnShapeChanged(Count++);
    }

    /// <summary>Removes a collider from the arrays; the last one takes its place.</summary>
    public void Remove(Collider2D collider)
    {
        var slot = collider.SlotInLayer;
        var last = colliders[--Count];
        colliders[slot] = last;
        last.SlotInLayer = slot;
        entries[slot] = entries[Count];
        BoundingBoxes[slot] = BoundingBoxes[Count];
        colliders[Count] = null!;
        collider.OwningLayer = null;
    }

    public void OnShapeChanged(int slot)
    {
        var collider = colliders[slot];
        entries[slot] = new Entry { LocalBounds = collider.LocalBounds, TransformRow = collider.Transform.TableRow, ActivationId = collider.ActivationId };
        transformsVersion = 0;
    }

    /// <summary>Updates the bounding boxes of colliders that have moved since the last call.</summary>
    public void UpdateBoundingBoxes()
    {
        var transforms = Runtime.Current.Transforms;
        transforms.UpdateWorldMatrices();
        if (transformsVersion == transforms.Version)
            return;
        transformsVersion = transforms.Version;
        for (var i = 0; i < Count; i++)
        {
            if (i + Prefetch.StepsAhead < Count)
                transforms.PrefetchRow(entries[i + Prefetch.StepsAhead].TransformRow);
            ref var entry = ref entries[i];
            var moved = transforms.GetVersion(entry.TransformRow);
            if (entry.TransformVersion == moved)
                continue;
            entry.TransformVersion = moved;
            ref readonly var world = ref transforms.GetWorldMatrix(entry.TransformRow);
            // Uses the circle as it is assigned, because reading it back from memory right after writing is slow.
            if (entry.LocalBounds.IsCircle)
                BoundingBoxes[i] = (entry.WorldCircle = entry.LocalBounds.GetWorldCenterAndCornerRadius(world)).BoundingBox;
            else
                BoundingBoxes[i] = entry.LocalBounds.GetWorldBoundingBox(world);
        }
    }

    /// <summary>Asks for the memory of a collider's entry in advance, see <see cref="Prefetch"/>.</summary>
    public void PrefetchEntry(int slot) => Prefetch.At(ref entries[slot]);

    /// <summary>The <see cref="Collider2D.ActivationId"/> of the collider in this slot.</summary>
    public uint GetActivationId(int slot) => entries[slot].ActivationId;

    /// <summary>Returns whether a collider of this layer overlaps one of another layer. If both are circles, the colliders themselves aren't read.</summary>
    public bool Overlaps(int slot, ColliderLayer other, int otherSlot)
    {
        ref readonly var one = ref entries[slot];
        ref readonly var two = ref other.entries[otherSlot];
        return one.LocalBounds.IsCircle && two.LocalBounds.IsCircle
            ? one.WorldCircle.Overlaps(two.WorldCircle)
            : BoundingBoxes[slot].Touches(other.BoundingBoxes[otherSlot]) && ShapeCollision.Overlap(colliders[slot].Shape, other.colliders[otherSlot].Shape);
    }

    private struct Entry
    {
        public RoundedBox LocalBounds;

        /// <summary>The collider's circle in the world, if it is a circle.</summary>
        public Circle WorldCircle;

        public uint ActivationId;
        public int TransformRow;

        /// <summary>The version of the collider's row in the TransformTable when it was last measured.</summary>
        public uint TransformVersion;
    }
}
