namespace Pavik.Engine;

/// <summary>Everything that has a place of its own in the drawing order, in the order of the hierarchy.</summary>
internal sealed class SortedComponents
{
    private readonly SortKeys newcomers = new();
    private readonly List<int> arrived = [];
    private readonly Stack<int> freeSlots = [];
    private SortedEntry[] entries = new SortedEntry[256];
    private KnownPicture[] pictures = new KnownPicture[256];
    private int entryCount;
    private int[] order = new int[256];
    private bool isStale;

    /// <summary>As of the last <see cref="Refresh"/>.</summary>
    public int Count { get; private set; }

    /// <summary>Another number whenever something has come, gone or changed its place.</summary>
    public int Version { get; private set; }

    public ref readonly SortedEntry this[int slot] => ref entries[slot];

    /// <summary>Ranks count from the first of the hierarchy.</summary>
    public int SlotAt(int rank) => order[rank];

    /// <summary>What a renderer has left here when it was last drawn; it takes it back when it is to look different.</summary>
    public ref KnownPicture PictureOf(int slot) => ref pictures[slot];

    public int RankOf(SortedComponent component) => entries[component.Slot].Rank;

    /// <summary>The rank that follows those of everything on the component's object and below it.</summary>
    public int RankAfter(SortedComponent component)
    {
        var last = component.Transform.LastBelow.HierarchyOrder;
        var rank = RankOf(component);
        while (rank < Count && OrderOf(order[rank]) <= last)
            rank++;
        return rank;
    }

    /// <summary>The component runs. One that only rested finds its place as it was, which is what makes pools cheap.</summary>
    public void Add(SortedComponent component)
    {
        if (component.Holder is null)
            MakePlace(component);
        Update(component);
    }

    /// <summary>The component rests.</summary>
    public void Remove(SortedComponent component) => entries[component.Slot].LayerBit = 0;

    /// <summary>The component's layer or priority is another.</summary>
    public void Update(SortedComponent component) => entries[component.Slot].Read(component);

    /// <summary>The component left its place in the hierarchy. Its slot is free as soon as the order is without it.</summary>
    public void Forget(SortedComponent component)
    {
        entries[component.Slot] = new SortedEntry { Row = TransformTable.None };
        pictures[component.Slot] = default;
        component.Holder = null;
        isStale = true;
    }

    /// <summary>Gives what has come since the last time its place among the others.</summary>
    public void Refresh()
    {
        if (!isStale)
            return;
        isStale = false;
        Version++;
        var kept = 0;
        for (var rank = 0; rank < Count; rank++)
            if (IsThere(order[rank]))
                order[kept++] = order[rank];
        newcomers.Clear();
        foreach (var slot in arrived)
            if (IsThere(slot))
                newcomers.Add((ulong)OrderOf(slot), slot, 0);
        arrived.Clear();
        newcomers.Sort();
        Merge(kept, newcomers.Entries);
        for (var rank = 0; rank < Count; rank++)
            entries[order[rank]].Rank = rank;
    }

    private void MakePlace(SortedComponent component)
    {
        if (!freeSlots.TryPop(out var slot))
            slot = entryCount++;
        if (slot == entries.Length)
        {
            Array.Resize(ref entries, slot * 2);
            Array.Resize(ref pictures, slot * 2);
        }

        component.Holder = this;
        component.Slot = slot;
        arrived.Add(slot);
        isStale = true;
    }

    // From the end, where the room is.
    private void Merge(int kept, ReadOnlySpan<SortKeys.Entry> added)
    {
        var place = Count = kept + added.Length;
        if (place > order.Length)
            Array.Resize(ref order, place * 2);
        for (var i = added.Length - 1; i >= 0; i--)
        {
            while (kept > 0 && (ulong)OrderOf(order[kept - 1]) > added[i].Key)
                order[--place] = order[--kept];
            order[--place] = added[i].Thing;
        }
    }

    private long OrderOf(int slot) => Runtime.Current.Transforms.OrderOf(entries[slot].Row);

    private bool IsThere(int slot)
    {
        if (entries[slot].Row != TransformTable.None)
            return true;
        freeSlots.Push(slot);
        return false;
    }
}
