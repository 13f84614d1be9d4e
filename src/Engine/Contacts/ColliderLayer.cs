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
        entries[slot] = new Entry { Reach = colliders[slot].Reach, Row = colliders[slot].Transform.Row };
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
            ref var entry = ref entries[i];
            var moved = transforms.VersionOf(entry.Row);
            if (entry.Version == moved)
                continue;
            entry.Version = moved;
            Extents[i] = entry.Reach.Place(transforms.World(entry.Row));
        }
    }

    private struct Entry
    {
        public Reach Reach;
        public int Row;

        /// <summary>That of its row when it was last measured.</summary>
        public uint Version;
    }
}
