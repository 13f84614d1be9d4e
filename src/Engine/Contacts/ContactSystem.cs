namespace Pavik.Engine;

/// <summary>Finds in each frame which colliders have begun to overlap, and tells the components of both colliders.</summary>
internal sealed class ContactSystem
{
    private readonly ColliderLayer[] layers = new ColliderLayer[ContactLayers.Count];
    private readonly ExtentMasks masks = new();
    private readonly ExtentRows rows = new();
    private readonly List<NewContact> begun = [];
    private ContactSet touching = new();
    private ContactSet touchedBefore = new();
    private int[] found = new int[64];
    private uint lastStay;

    public ContactSystem()
    {
        for (var i = 0; i < layers.Length; i++)
            layers[i] = new ColliderLayer();
        Array.Fill(Masks, ContactLayers.All);
        Queries = new ContactQueries(layers);
    }

    /// <summary>For each layer, one bit for every layer with which it collides.</summary>
    public int[] Masks { get; } = new int[ContactLayers.Count];

    public ContactQueries Queries { get; }

    public void Add(Collider2D collider)
    {
        collider.Stay = ++lastStay;
        layers[collider.SceneObject.Layer].Add(collider);
    }

    public void Remove(Collider2D collider)
    {
        collider.Stay = 0;
        collider.Holder!.Remove(collider);
    }

    public void ChangeLayer(Collider2D collider)
    {
        Remove(collider);
        Add(collider);
    }

    /// <summary>Finds the new contacts at the present positions and reports them.</summary>
    public void RunFrame()
    {
        (touching, touchedBefore) = (touchedBefore, touching);
        touching.Clear();
        foreach (var layer in layers)
            layer.Refresh();
        for (var first = 0; first < layers.Length; first++)
            for (var second = first; second < layers.Length; second++)
                if ((Masks[first] & 1 << second) != 0 && layers[first].Count > 0 && layers[second].Count > 0)
                    Compare(layers[first], layers[second]);

        begun.Sort(static (one, other) => one.Key.CompareTo(other.Key));
        for (var i = 0; i < begun.Count; i++)
        {
            if (i + Prefetch.Steps < begun.Count)
                begun[i + Prefetch.Steps].Fetch();
            begun[i].Tell();
        }

        begun.Clear();
    }

    private void Compare(ColliderLayer few, ColliderLayer many)
    {
        if (few.Count > many.Count)
            (few, many) = (many, few);
        if (few.Count <= ExtentMasks.Most)
            CompareWithFew(few, many);
        else
            CompareCrowds(few, many);
    }

    private void CompareWithFew(ColliderLayer few, ColliderLayer many)
    {
        MakeRoom(many.Count);
        masks.Fill(few.Extents, few.Count);
        var count = masks.Find(many.Extents, many.Count, found);
        for (var i = 0; i < count; i++)
        {
            if (i + Prefetch.Steps < count)
                many.Fetch(found[i + Prefetch.Steps]);
            var otherSlot = found[i];
            var near = masks.Near(many.Extents[otherSlot]);
            if (few == many)
                near &= (1UL << otherSlot) - 1;
            for (; near != 0; near &= near - 1)
            {
                var slot = BitOperations.TrailingZeroCount(near);
                if (few.Overlaps(slot, many, otherSlot))
                    Note(few, slot, many, otherSlot);
            }
        }
    }

    private void CompareCrowds(ColliderLayer few, ColliderLayer many)
    {
        MakeRoom(many.Count);
        rows.Fill(many.Extents, many.Count);
        for (var i = 0; i < few.Count; i++)
        {
            var count = rows.Find(few.Extents[i], found);
            for (var j = 0; j < count; j++)
                if ((few != many || found[j] > i) && few.Overlaps(i, many, found[j]))
                    Note(few, i, many, found[j]);
        }
    }

    private void Note(ColliderLayer layer, int slot, ColliderLayer otherLayer, int otherSlot)
    {
        var (first, second) = (layer.StayOf(slot), otherLayer.StayOf(otherSlot));
        var isFirst = first < second;
        var key = isFirst ? (ulong)first << 32 | second : (ulong)second << 32 | first;
        touching.Add(key);
        if (touchedBefore.Contains(key))
            return;
        var (one, other) = (layer[slot], otherLayer[otherSlot]);
        begun.Add(isFirst ? new NewContact(key, one, other) : new NewContact(key, other, one));
    }

    private void MakeRoom(int count)
    {
        if (found.Length < count)
            found = new int[count * 2];
    }
}
