namespace Pavik.Engine;

/// <summary>The colliders of one layer that are on, with the boxes around them.</summary>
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

    /// <summary>The last one takes the free place.</summary>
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

    /// <summary>Measures what moved since the last time, so that the boxes hold for the present transforms.</summary>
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
            // What was only just written to memory is slow to read back.
            if (entry.Reach.IsCircle)
                Extents[i] = (entry.Circle = entry.Reach.CircleIn(world)).Extent;
            else
                Extents[i] = entry.Reach.ExtentIn(world);
        }
    }

    /// <summary>See <see cref="Prefetch"/>.</summary>
    public void Fetch(int slot) => Prefetch.At(ref entries[slot]);

    /// <summary>See <see cref="Collider2D.Stay"/>.</summary>
    public uint StayOf(int slot) => entries[slot].Stay;

    /// <summary>Whether a collider overlaps one of another layer; two circles answer without a look at the colliders.</summary>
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

        /// <summary>Where it stands in the world, if it is one.</summary>
        public Circle Circle;

        public uint Stay;
        public int Row;

        /// <summary>That of its row when it was last measured.</summary>
        public uint Version;
    }
}
