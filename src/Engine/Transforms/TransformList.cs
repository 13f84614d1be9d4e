namespace Pavik.Engine;

/// <summary>The children of an object, or the top objects of a scene, as a linked list, so that adding and removing is fast also among thousands.</summary>
internal struct TransformList
{
    public Transform? First;
    public Transform? Last;
    public int Count;

    public void InsertBefore(Transform item, Transform? next)
    {
        var previous = next is null ? Last : next.PreviousSibling;
        item.PreviousSibling = previous;
        item.NextSibling = next;
        if (previous is null)
            First = item;
        else
            previous.NextSibling = item;
        if (next is null)
            Last = item;
        else
            next.PreviousSibling = item;
        Count++;
    }

    public void Remove(Transform item)
    {
        if (item.PreviousSibling is { } previous)
            previous.NextSibling = item.NextSibling;
        else
            First = item.NextSibling;
        if (item.NextSibling is { } next)
            next.PreviousSibling = item.PreviousSibling;
        else
            Last = item.PreviousSibling;
        item.PreviousSibling = item.NextSibling = null;
        Count--;
    }
}
