namespace Pavik.Engine;

/// <summary>Lists all components that have a place of their own in the drawing order, sorted by their place in the hierarchy.</summary>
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

    /// <summary>The number of components at the last <see cref="Refresh"/>.</summary>
    public int Count { get; private set; }

    /// <summary>Changes whenever a component was added, removed or moved to another place.</summary>
    public int Version { get; private set; }

    public ref readonly SortedEntry this[int slot] => ref entries[slot];

    /// <summary>The slot of the component with this rank. Ranks count from the first component of the hierarchy.</summary>
    public int SlotAt(int rank) => order[rank];

    /// <summary>The picture that a renderer has stored here for the next frames; the renderer clears it when its look changes.</summary>
    public ref KnownPicture PictureOf(int slot) => ref pictures[slot];

    public int RankOf(SortedComponent component) => entries[component.Slot].Rank;

    /// <summary>Returns the rank that follows the last component on this component's object or below it.</summary>
    public int RankAfter(SortedComponent component)
    {
        var last = component.Transform.LastBelow.HierarchyOrder;
        var rank = RankOf(component);
        while (rank < Count && OrderOf(order[rank]) <= last)
            rank++;
        return rank;
    }

    /// <summary>To be called when the component begins to run. If it was only switched off, it still has its place, which makes pools cheap.</summary>
    public void Add(SortedComponent component)
    {
        if (component.Holder is null)
            MakePlace(component);
        Update(component);
    }

    /// <summary>To be called when the component is switched off; it keeps its place.</summary>
    public void Remove(SortedComponent component) => entries[component.Slot].LayerBit = 0;

    /// <summary>To be called when the component's layer or priority has changed.</summary>
    public void Update(SortedComponent component) => entries[component.Slot].Read(component);

    /// <summary>To be called when the component has left its place in the hierarchy. Its slot is free after the next <see cref="Refresh"/>.</summary>
    public void Forget(SortedComponent component)
    {
        entries[component.Slot] = new SortedEntry { Row = TransformTable.None };
        pictures[component.Slot] = default;
        component.Holder = null;
        isStale = true;
    }

    /// <summary>Sorts the components that were added since the last call into their places.</summary>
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

    // Merges from the end, where there is room, so that no entry is overwritten too early.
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
