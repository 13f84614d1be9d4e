namespace Pavik.Engine;

/// <summary>All colliders of one object layer that are switched on, with a bounding box for each.</summary>
internal sealed class ColliderLayer
{
    private Collider2D[] colliders = new Collider2D[16];
    private Entry[] entries = new Entry[16];
    private uint version;

    public int Count { get; private set; }

    public ExtentTable Extents { get; } = new();

    public Collider2D this[int slot] => colliders[slot];

    public void Add(Collider2D collider)
    {
        if (Count == colliders.Length)
        {
            Array.Resize(ref colliders, Count * 2);
            Array.Resize(ref entries, Count * 2);
        }

        Extents.MakeRoom(Count + 1);
        colliders[Count] = collider;
        collider.Holder = this;
        collider.Slot = Count;
        ShapeChanged(Count++);
    }

    /// <summary>Removes a collider from the arrays; the last one takes its place.</summary>
    public void Remove(Collider2D collider)
    {
        var slot = collider.Slot;
        var last = colliders[--Count];
        colliders[slot] = last;
        last.Slot = slot;
        entries[slot] = entries[Count];
        Extents[slot] = Extents[Count];
        colliders[Count] = null!;
        collider.Holder = null;
    }

    public void ShapeChanged(int slot)
    {
        var collider = colliders[slot];
        entries[slot] = new Entry { Reach = collider.Reach, Row = collider.Transform.Row, Stay = collider.Stay };
        version = 0;
    }

    /// <summary>Updates the bounding boxes of colliders that have moved since the last call.</summary>
    public void Refresh()
    {
        var transforms = Runtime.Current.Transforms;
        transforms.Refresh();
        if (version == transforms.Version)
            return;
        version = transforms.Version;
        for (var i = 0; i < Count; i++)
        {
            if (i + Prefetch.Steps < Count)
                transforms.Fetch(entries[i + Prefetch.Steps].Row);
            ref var entry = ref entries[i];
            var moved = transforms.VersionOf(entry.Row);
            if (entry.Version == moved)
                continue;
            entry.Version = moved;
            ref readonly var world = ref transforms.World(entry.Row);
            // Uses the circle as it is assigned, because reading it back from memory right after writing is slow.
            if (entry.Reach.IsCircle)
                Extents[i] = (entry.Circle = entry.Reach.CircleIn(world)).Extent;
            else
                Extents[i] = entry.Reach.ExtentIn(world);
        }
    }

    /// <summary>Asks for the memory of a collider's entry in advance, see <see cref="Prefetch"/>.</summary>
    public void Fetch(int slot) => Prefetch.At(ref entries[slot]);

    /// <summary>The <see cref="Collider2D.Stay"/> of the collider in this slot.</summary>
    public uint StayOf(int slot) => entries[slot].Stay;

    /// <summary>Returns whether a collider of this layer overlaps a collider of another layer. For two circles, this is found without reading the colliders themselves.</summary>
    public bool Overlaps(int slot, ColliderLayer other, int otherSlot)
    {
        ref readonly var one = ref entries[slot];
        ref readonly var two = ref other.entries[otherSlot];
        return one.Reach.IsCircle && two.Reach.IsCircle
            ? one.Circle.Overlaps(two.Circle)
            : Extents[slot].Touches(other.Extents[otherSlot]) && ShapeMeeting.Overlap(colliders[slot].Shape, other.colliders[otherSlot].Shape);
    }

    private struct Entry
    {
        public Reach Reach;

        /// <summary>The collider's circle in the world, if it is a circle.</summary>
        public Circle Circle;

        public uint Stay;
        public int Row;

        /// <summary>The version of the collider's row in the TransformTable when it was last measured.</summary>
        public uint Version;
    }
}
