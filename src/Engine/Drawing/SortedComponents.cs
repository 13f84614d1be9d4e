namespace Pavik.Engine;

/// <summary>Lists all components that have a place of their own in the drawing order, sorted by their place in the hierarchy.</summary>
internal sealed class SortedComponents
{
    private readonly RadixSorter addedSorter = new();
    private readonly List<int> addedSlots = [];
    private readonly Stack<int> freeSlots = [];
    private SortedEntry[] entries = new SortedEntry[256];
    private CachedPicture[] cachedPictures = new CachedPicture[256];
    private int entryCount;
    private int[] slotsByRank = new int[256];
    private bool isOrderStale;

    /// <summary>The number of components at the last <see cref="UpdateOrder"/>.</summary>
    public int Count { get; private set; }

    /// <summary>Changes whenever a component was added, removed or moved to another place.</summary>
    public int Version { get; private set; }

    public ref readonly SortedEntry this[int slot] => ref entries[slot];

    /// <summary>The slot of the component with this rank. Ranks count from the first component of the hierarchy.</summary>
    public int GetSlot(int rank) => slotsByRank[rank];

    /// <summary>The picture that a renderer has stored here for the next frames; the renderer clears it when its look changes.</summary>
    public ref CachedPicture GetPictureRef(int slot) => ref cachedPictures[slot];

    public int GetRank(SortedComponent component) => entries[component.Slot].Rank;

    /// <summary>Returns the rank that follows the last component on this component's object or below it.</summary>
    public int GetRankAfter(SortedComponent component)
    {
        var last = component.Transform.LastDescendant.HierarchyOrder;
        var rank = GetRank(component);
        while (rank < Count && GetHierarchyOrder(slotsByRank[rank]) <= last)
            rank++;
        return rank;
    }

    /// <summary>To be called when the component begins to run. If it was only switched off, it still has its place, which makes pools cheap.</summary>
    public void Activate(SortedComponent component)
    {
        if (component.OwningList is null)
            AssignSlot(component);
        UpdateEntry(component);
    }

    /// <summary>To be called when the component is switched off; it keeps its place.</summary>
    public void Deactivate(SortedComponent component) => entries[component.Slot].LayerBit = 0;

    /// <summary>To be called when the component's layer or priority has changed.</summary>
    public void UpdateEntry(SortedComponent component) => entries[component.Slot].CopyFrom(component);

    /// <summary>To be called when the component has left its place in the hierarchy. Its slot is free after the next <see cref="UpdateOrder"/>.</summary>
    public void ReleaseSlot(SortedComponent component)
    {
        entries[component.Slot] = new SortedEntry { TransformRow = TransformTable.NoRow };
        cachedPictures[component.Slot] = default;
        component.OwningList = null;
        isOrderStale = true;
    }

    /// <summary>Sorts the components that were added since the last call into their places.</summary>
    public void UpdateOrder()
    {
        if (!isOrderStale)
            return;
        isOrderStale = false;
        Version++;
        var kept = 0;
        for (var rank = 0; rank < Count; rank++)
            if (KeepOrFreeSlot(slotsByRank[rank]))
                slotsByRank[kept++] = slotsByRank[rank];
        addedSorter.Clear();
        foreach (var slot in addedSlots)
            if (KeepOrFreeSlot(slot))
                addedSorter.Add((ulong)GetHierarchyOrder(slot), slot, 0);
        addedSlots.Clear();
        addedSorter.Sort();
        MergeAddedEntries(kept, addedSorter.Entries);
        for (var rank = 0; rank < Count; rank++)
            entries[slotsByRank[rank]].Rank = rank;
    }

    private void AssignSlot(SortedComponent component)
    {
        if (!freeSlots.TryPop(out var slot))
            slot = entryCount++;
        if (slot == entries.Length)
        {
            Array.Resize(ref entries, slot * 2);
            Array.Resize(ref cachedPictures, slot * 2);
        }

        component.OwningList = this;
        component.Slot = slot;
        addedSlots.Add(slot);
        isOrderStale = true;
    }

    // Merges from the end, where there is room, so that no entry is overwritten too early.
    private void MergeAddedEntries(int kept, ReadOnlySpan<RadixSorter.Entry> added)
    {
        var place = Count = kept + added.Length;
        if (place > slotsByRank.Length)
            Array.Resize(ref slotsByRank, place * 2);
        for (var i = added.Length - 1; i >= 0; i--)
        {
            while (kept > 0 && (ulong)GetHierarchyOrder(slotsByRank[kept - 1]) > added[i].Key)
                slotsByRank[--place] = slotsByRank[--kept];
            slotsByRank[--place] = added[i].Value;
        }
    }

    private long GetHierarchyOrder(int slot) => Runtime.Current.Transforms.GetHierarchyOrder(entries[slot].TransformRow);

    private bool KeepOrFreeSlot(int slot)
    {
        if (entries[slot].TransformRow != TransformTable.NoRow)
            return true;
        freeSlots.Push(slot);
        return false;
    }
}
