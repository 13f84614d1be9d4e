/*
 * Keeps the active colliders in one ColliderLayer per object layer, and compares this frame's set
 * of contact keys with the last frame's to tell new contacts from lasting ones. RunFrame updates
 * the bounding boxes, then searches the pairs of layers that may collide, by masks or by rows
 * depending on the size of the smaller layer. New contacts are collected first and reported in key
 * order once the search has ended. Both ways of searching share foundSlots, so each search
 * overwrites the results of the one before.
 */
namespace Pavik.Engine;

/// <summary>Finds in each frame which colliders have begun to overlap, and tells the components of both colliders.</summary>
internal sealed class ContactSystem
{
    private readonly ColliderLayer[] layers = new ColliderLayer[ContactLayers.Count];
    private readonly BoundingBoxMasks boxMasks = new();
    private readonly BoundingBoxRows boxRows = new();
    private readonly List<NewContact> newContacts = [];
    private ContactSet currentContacts = new();
    private ContactSet previousContacts = new();
    private int[] foundSlots = new int[64];
    private uint lastActivationId;

    public ContactSystem()
    {
        for (var i = 0; i < layers.Length; i++)
            layers[i] = new ColliderLayer();
        Array.Fill(CollisionMasks, ContactLayers.AllMask);
        Queries = new ContactQueries(layers);
    }

    /// <summary>For each layer, one bit for every layer with which it collides.</summary>
    public int[] CollisionMasks { get; } = new int[ContactLayers.Count];

    public ContactQueries Queries { get; }

    public void AddCollider(Collider2D collider)
    {
        // Counts from 1, because 0 means switched off. A fresh number on each call gives the
        // collider new keys, so a contact that lasts through a layer change is reported again.
        collider.ActivationId = ++lastActivationId;
        layers[collider.SceneObject.Layer].Add(collider);
    }

    public void RemoveCollider(Collider2D collider)
    {
        collider.ActivationId = 0;
        collider.OwningLayer!.Remove(collider);
    }

    public void MoveToCurrentLayer(Collider2D collider)
    {
        RemoveCollider(collider);
        AddCollider(collider);
    }

    /// <summary>Finds the new contacts at the present positions and reports them.</summary>
    public void RunFrame()
    {
        (currentContacts, previousContacts) = (previousContacts, currentContacts);
        currentContacts.Clear();
        foreach (var layer in layers)
            layer.UpdateBoundingBoxes();
        // second starts at first, so a pair of layers is searched once and a layer is also
        // compared with itself; the mask of the lower layer decides.
        for (var first = 0; first < layers.Length; first++)
            for (var second = first; second < layers.Length; second++)
                if ((CollisionMasks[first] & 1 << second) != 0 && layers[first].Count > 0 && layers[second].Count > 0)
                    FindContacts(layers[first], layers[second]);

        // Keys hold the lower activation id in their upper half, so reports follow the order of
        // activation, not the order in which the search found them.
        newContacts.Sort(static (one, other) => one.Key.CompareTo(other.Key));
        for (var i = 0; i < newContacts.Count; i++)
        {
            if (i + Prefetch.StepsAhead < newContacts.Count)
                newContacts[i + Prefetch.StepsAhead].PrefetchTransforms();
            newContacts[i].NotifyColliders();
        }

        newContacts.Clear();
    }

    private void FindContacts(ColliderLayer few, ColliderLayer many)
    {
        if (few.Count > many.Count)
            (few, many) = (many, few);
        if (few.Count <= BoundingBoxMasks.MaxBoxCount)
            FindContactsByMasks(few, many);
        else
            FindContactsByRows(few, many);
    }

    private void FindContactsByMasks(ColliderLayer few, ColliderLayer many)
    {
        EnsureCapacity(many.Count);
        boxMasks.Fill(few.BoundingBoxes, few.Count);
        var count = boxMasks.FindCandidates(many.BoundingBoxes, many.Count, foundSlots);
        for (var i = 0; i < count; i++)
        {
            if (i + Prefetch.StepsAhead < count)
                many.PrefetchEntry(foundSlots[i + Prefetch.StepsAhead]);
            var otherSlot = foundSlots[i];
            var near = boxMasks.GetNearbyMask(many.BoundingBoxes[otherSlot]);
            // Within one layer, only slots below otherSlot stay, so a collider isn't compared with
            // itself and a pair comes up once: otherSlot 3 gives the mask 0b111, which keeps slots
            // 0 to 2.
            if (few == many)
                near &= (1UL << otherSlot) - 1;
            for (; near != 0; near &= near - 1)
            {
                var slot = BitOperations.TrailingZeroCount(near);
                if (few.Overlaps(slot, many, otherSlot))
                    AddContact(few, slot, many, otherSlot);
            }
        }
    }

    private void FindContactsByRows(ColliderLayer few, ColliderLayer many)
    {
        EnsureCapacity(many.Count);
        boxRows.Fill(many.BoundingBoxes, many.Count);
        for (var i = 0; i < few.Count; i++)
        {
            var count = boxRows.FindOverlapping(few.BoundingBoxes[i], foundSlots);
            // When both layers are the same, foundSlots[j] > i leaves out the collider itself and
            // the second sighting of a pair.
            for (var j = 0; j < count; j++)
                if ((few != many || foundSlots[j] > i) && few.Overlaps(i, many, foundSlots[j]))
                    AddContact(few, i, many, foundSlots[j]);
        }
    }

    private void AddContact(ColliderLayer layer, int slot, ColliderLayer otherLayer, int otherSlot)
    {
        var (first, second) = (layer.GetActivationId(slot), otherLayer.GetActivationId(otherSlot));
        var isFirst = first < second;
        // Puts the lower id first, so ids 3 and 7 give 3 << 32 | 7 either way round, and the key
        // matches last frame's even if slots have changed or the layers were swapped.
        var key = isFirst ? (ulong)first << 32 | second : (ulong)second << 32 | first;
        // Added even if the contact isn't new; otherwise the next frame would take it for a new
        // one.
        currentContacts.Add(key);
        if (previousContacts.Contains(key))
            return;
        var (one, other) = (layer[slot], otherLayer[otherSlot]);
        newContacts.Add(isFirst ? new NewContact(key, one, other) : new NewContact(key, other, one));
    }

    /// <summary>
    /// Growing drops the old content, so this must come before a search, not between filling and
    /// reading.
    /// </summary>
    private void EnsureCapacity(int count)
    {
        if (foundSlots.Length < count)
            foundSlots = new int[count * 2];
    }
}
