namespace Pavik.Engine;

/// <summary>The colliders of one layer that are on, with the boxes around them.</summary>
internal sealed class ColliderLayer
{
    private Collider2D[] colliders = new Collider2D[16];
    private bool[] hasMoved = new bool[16];
    private bool hasAnyMoved;

    public int Count { get; private set; }

    public ExtentTable Extents { get; } = new();

    public Collider2D this[int slot] => colliders[slot];

    public void Add(Collider2D collider)
    {
        if (Count == colliders.Length)
        {
            Array.Resize(ref colliders, Count * 2);
            Array.Resize(ref hasMoved, Count * 2);
        }

        Extents.MakeRoom(Count + 1);
        colliders[Count] = collider;
        collider.Holder = this;
        collider.Slot = Count;
        MarkMoved(Count++);
    }

    /// <summary>The last one takes the free place.</summary>
    public void Remove(Collider2D collider)
    {
        var slot = collider.Slot;
        var last = colliders[--Count];
        colliders[slot] = last;
        last.Slot = slot;
        hasMoved[slot] = hasMoved[Count];
        Extents[slot] = Extents[Count];
        colliders[Count] = null!;
        collider.Holder = null;
    }

    public void MarkMoved(int slot)
    {
        hasMoved[slot] = true;
        hasAnyMoved = true;
    }

    /// <summary>Measures what moved since the last time, so that the boxes hold for the present transforms.</summary>
    public void Refresh()
    {
        if (!hasAnyMoved)
            return;
        hasAnyMoved = false;
        var moved = hasMoved.AsSpan(0, Count);
        for (var i = 0; i < moved.Length; i++)
        {
            if (!moved[i])
                continue;
            moved[i] = false;
            Extents[i] = colliders[i].Measure();
        }
    }
}
