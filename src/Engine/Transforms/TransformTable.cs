namespace Pavik.Engine;

/// <summary>Where the objects of all scenes stand, in flat arrays with a row for each: the frame walks these and not the objects.</summary>
internal sealed class TransformTable
{
    public const int None = -1;

    private const int InitialRows = 256;

    private static readonly Matrix4x4 Nowhere = Matrix4x4.Identity;

    private Placement[] locals = new Placement[InitialRows];
    private Matrix4x4[] worlds = new Matrix4x4[InitialRows];
    private Links[] links = new Links[InitialRows];
    private RowState[] states = new RowState[InitialRows];
    private uint[] versions = new uint[InitialRows];
    private long[] orders = new long[InitialRows];
    private RectTransform?[] rects = new RectTransform?[InitialRows];
    private int[] moved = new int[InitialRows];
    private int movedCount;
    private int refreshedCount;
    private int count;
    private int firstFree = None;

    /// <summary>Another number whenever anything has a new world matrix.</summary>
    public uint Version { get; private set; }

    [Flags]
    private enum RowState : byte
    {
        None = 0,

        /// <summary>The world matrix does not hold any more, here and everywhere below.</summary>
        Stale = 1,

        /// <summary>Stands in the list of what has moved.</summary>
        Listed = 2,

        /// <summary>Finds its place only when somebody asks, because it depends on others.</summary>
        Rect = 4,
    }

    /// <summary>Gives an object its row, below that of its parent.</summary>
    public int Add(in Placement local, int parent, RectTransform? rect)
    {
        var row = firstFree;
        if (row == None)
            row = count == locals.Length ? MakeRoom() : count++;
        else
            firstFree = links[row].Next;
        locals[row] = local;
        rects[row] = rect;
        states[row] = states[row] & RowState.Listed | (rect is null ? RowState.None : RowState.Rect);
        links[row] = new Links { Parent = None, FirstChild = None };
        Link(row, parent);
        MarkMoved(row);
        return row;
    }

    /// <summary>Frees a row that has none below it.</summary>
    public void Remove(int row)
    {
        Unlink(row);
        rects[row] = null;
        states[row] &= RowState.Listed;
        links[row].Next = firstFree;
        firstFree = row;
    }

    public void SetParent(int row, int parent)
    {
        Unlink(row);
        Link(row, parent);
        MarkMoved(row);
    }

    public bool IsRect(int row) => (states[row] & RowState.Rect) != 0;

    /// <summary>Whoever changes it marks the row as moved.</summary>
    public ref Placement Local(int row) => ref locals[row];

    /// <summary>Takes points of the row's object to the world; exact at any time.</summary>
    public ref readonly Matrix4x4 World(int row)
    {
        if ((states[row] & RowState.Stale) != 0)
            WorkOut(row);
        return ref worlds[row];
    }

    /// <summary>The table's version when the row last had a new world matrix; never 0.</summary>
    public uint VersionOf(int row) => versions[row];

    /// <summary>See <see cref="HierarchyOrder"/>.</summary>
    public ref long OrderOf(int row) => ref orders[row];

    /// <summary>See <see cref="Prefetch"/>.</summary>
    public void Fetch(int row)
    {
        Prefetch.At(ref versions[row]);
        Prefetch.At(ref worlds[row]);
        Prefetch.At(ref worlds[row].M41);
    }

    public void MarkMoved(int row)
    {
        // What is below a stale row is stale already.
        if (!Mark(row))
            return;
        for (var child = links[row].FirstChild; child != None; child = links[child].Next)
            if (links[child].FirstChild == None)
                Mark(child);
            else
                MarkMoved(child);
    }

    /// <summary>Works out in one pass where everything stands that has moved.</summary>
    public void Refresh()
    {
        // A rectangle that is asked for its place settles pending layouts: they may move more, and ask for a pass of their own, which goes on with this one.
        while (refreshedCount < movedCount)
        {
            var row = moved[refreshedCount++];
            states[row] &= ~RowState.Listed;
            if ((states[row] & RowState.Stale) != 0)
                WorkOut(row);
        }

        movedCount = refreshedCount = 0;
    }

    // False when nothing is new about it.
    private bool Mark(int row)
    {
        ref var state = ref states[row];
        if ((state & RowState.Stale) != 0)
            return false;
        if ((state & RowState.Listed) == 0)
            List(row);
        state |= RowState.Stale | RowState.Listed;
        return true;
    }

    private void WorkOut(int row)
    {
        if (IsRect(row))
            rects[row]!.PlaceInParent();
        var parent = links[row].Parent;
        ref readonly var above = ref parent == None ? ref Nowhere : ref World(parent);
        locals[row].Place(above, out worlds[row]);
        states[row] &= ~RowState.Stale;
        versions[row] = ++Version;
    }

    private void List(int row)
    {
        if (movedCount == moved.Length)
            Array.Resize(ref moved, movedCount * 2);
        moved[movedCount++] = row;
    }

    private void Link(int row, int parent)
    {
        ref var link = ref links[row];
        link.Parent = parent;
        link.Previous = link.Next = None;
        if (parent == None)
            return;
        ref var first = ref links[parent].FirstChild;
        if (first != None)
            links[first].Previous = row;
        link.Next = first;
        first = row;
    }

    private void Unlink(int row)
    {
        var link = links[row];
        if (link.Parent == None)
            return;
        if (link.Previous == None)
            links[link.Parent].FirstChild = link.Next;
        else
            links[link.Previous].Next = link.Next;
        if (link.Next != None)
            links[link.Next].Previous = link.Previous;
    }

    // In large steps: new memory is slow on its first use, and what is never used of it costs nothing.
    private int MakeRoom()
    {
        var length = count * 4;
        Array.Resize(ref locals, length);
        Array.Resize(ref worlds, length);
        Array.Resize(ref links, length);
        Array.Resize(ref states, length);
        Array.Resize(ref versions, length);
        Array.Resize(ref orders, length);
        Array.Resize(ref rects, length);
        return count++;
    }

    /// <summary>Who stands above and below, in any order.</summary>
    private struct Links
    {
        public int Parent;
        public int FirstChild;
        public int Next;
        public int Previous;
    }
}
