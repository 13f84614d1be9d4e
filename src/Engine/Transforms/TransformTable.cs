namespace Pavik.Engine;

/// <summary>The placements of all objects in all scenes, in flat arrays with a row for each object, because loops over arrays are faster.</summary>
internal sealed class TransformTable
{
    public const int NoRow = -1;

    private const int InitialCapacity = 256;

    private static readonly Matrix4x4 RootMatrix = Matrix4x4.Identity;

    private Placement[] localPlacements = new Placement[InitialCapacity];
    private Matrix4x4[] worldMatrices = new Matrix4x4[InitialCapacity];
    private Links[] links = new Links[InitialCapacity];
    private RowState[] states = new RowState[InitialCapacity];
    private uint[] versions = new uint[InitialCapacity];
    private long[] hierarchyOrders = new long[InitialCapacity];
    private RectTransform?[] rectTransforms = new RectTransform?[InitialCapacity];
    private int[] movedRows = new int[InitialCapacity];
    private int movedCount;
    private int updatedCount;
    private int rowCount;
    private int firstFreeRow = NoRow;

    /// <summary>Changes whenever any object gets a new world matrix.</summary>
    public uint Version { get; private set; }

    [Flags]
    private enum RowState : byte
    {
        None = 0,

        /// <summary>The world matrix is out of date, here and for everything below.</summary>
        Stale = 1,

        /// <summary>The row is in the list of objects that have moved.</summary>
        InMovedList = 2,

        /// <summary>A rectangle. Its local place depends on the parent's rectangle and on layouts, so it is only worked out when needed.</summary>
        RectTransform = 4,
    }

    /// <summary>Gives an object its row, below that of its parent.</summary>
    public int Add(in Placement local, int parent, RectTransform? rect)
    {
        var row = firstFreeRow;
        if (row == NoRow)
            row = rowCount == localPlacements.Length ? GrowAndAddRow() : rowCount++;
        else
            firstFreeRow = links[row].Next;
        localPlacements[row] = local;
        rectTransforms[row] = rect;
        states[row] = states[row] & RowState.InMovedList | (rect is null ? RowState.None : RowState.RectTransform);
        links[row] = new Links { Parent = NoRow, FirstChild = NoRow };
        Link(row, parent);
        MarkMoved(row);
        return row;
    }

    /// <summary>Frees a row that has no rows below it.</summary>
    public void Remove(int row)
    {
        Unlink(row);
        rectTransforms[row] = null;
        states[row] &= RowState.InMovedList;
        links[row].Next = firstFreeRow;
        firstFreeRow = row;
    }

    public void SetParent(int row, int parent)
    {
        Unlink(row);
        Link(row, parent);
        MarkMoved(row);
    }

    public bool IsRectTransform(int row) => (states[row] & RowState.RectTransform) != 0;

    /// <summary>The placement of the row's object. After a change, call <see cref="MarkMoved"/>.</summary>
    public ref Placement GetLocalPlacement(int row) => ref localPlacements[row];

    /// <summary>The matrix that converts points of the row's object to the world; always up to date.</summary>
    public ref readonly Matrix4x4 GetWorldMatrix(int row)
    {
        if ((states[row] & RowState.Stale) != 0)
            UpdateWorldMatrix(row);
        return ref worldMatrices[row];
    }

    /// <summary>The table's version when the row last had a new world matrix; never 0.</summary>
    public uint GetVersion(int row) => versions[row];

    /// <summary>The object's number in the drawing order, see <see cref="HierarchyNumbering"/>.</summary>
    public ref long GetHierarchyOrder(int row) => ref hierarchyOrders[row];

    /// <summary>Asks for the memory of a row in advance, see <see cref="Prefetch"/>.</summary>
    public void PrefetchRow(int row)
    {
        Prefetch.At(ref versions[row]);
        Prefetch.At(ref worldMatrices[row]);
        Prefetch.At(ref worldMatrices[row].M41);
    }

    public void MarkMoved(int row)
    {
        // If the row is marked already, everything below it is marked as well.
        if (!MarkStale(row))
            return;
        for (var child = links[row].FirstChild; child != NoRow; child = links[child].Next)
            if (links[child].FirstChild == NoRow)
                MarkStale(child);
            else
                MarkMoved(child);
    }

    /// <summary>Calculates the world matrices of all objects that have moved, in one pass.</summary>
    public void UpdateWorldMatrices()
    {
        // Working out a rectangle also runs pending layouts. These may move more objects and call this method again, which then goes on with the same list.
        while (updatedCount < movedCount)
        {
            var row = movedRows[updatedCount++];
            states[row] &= ~RowState.InMovedList;
            if ((states[row] & RowState.Stale) != 0)
                UpdateWorldMatrix(row);
        }

        movedCount = updatedCount = 0;
    }

    // Marks a row as out of date; false if it was marked already.
    private bool MarkStale(int row)
    {
        ref var state = ref states[row];
        if ((state & RowState.Stale) != 0)
            return false;
        if ((state & RowState.InMovedList) == 0)
            AddToMovedList(row);
        state |= RowState.Stale | RowState.InMovedList;
        return true;
    }

    private void UpdateWorldMatrix(int row)
    {
        if (IsRectTransform(row))
            rectTransforms[row]!.UpdateLocalPosition();
        var parent = links[row].Parent;
        ref readonly var above = ref parent == NoRow ? ref RootMatrix : ref GetWorldMatrix(parent);
        localPlacements[row].CalculateWorldMatrix(above, out worldMatrices[row]);
        states[row] &= ~RowState.Stale;
        versions[row] = ++Version;
    }

    private void AddToMovedList(int row)
    {
        if (movedCount == movedRows.Length)
            Array.Resize(ref movedRows, movedCount * 2);
        movedRows[movedCount++] = row;
    }

    private void Link(int row, int parent)
    {
        ref var link = ref links[row];
        link.Parent = parent;
        link.Previous = link.Next = NoRow;
        if (parent == NoRow)
            return;
        ref var first = ref links[parent].FirstChild;
        if (first != NoRow)
            links[first].Previous = row;
        link.Next = first;
        first = row;
    }

    private void Unlink(int row)
    {
        var link = links[row];
        if (link.Parent == NoRow)
            return;
        if (link.Previous == NoRow)
            links[link.Parent].FirstChild = link.Next;
        else
            links[link.Previous].Next = link.Next;
        if (link.Next != NoRow)
            links[link.Next].Previous = link.Previous;
    }

    // Grows in large steps, because growing is slow; memory that is never touched costs nothing.
    private int GrowAndAddRow()
    {
        var length = rowCount * 4;
        Array.Resize(ref localPlacements, length);
        Array.Resize(ref worldMatrices, length);
        Array.Resize(ref links, length);
        Array.Resize(ref states, length);
        Array.Resize(ref versions, length);
        Array.Resize(ref hierarchyOrders, length);
        Array.Resize(ref rectTransforms, length);
        return rowCount++;
    }

    /// <summary>The rows of the parent, the first child and the siblings beside it, which are in no particular order.</summary>
    private struct Links
    {
        public int Parent;
        public int FirstChild;
        public int Next;
        public int Previous;
    }
}
