namespace Pavik.Engine;

/// <summary>A fast hash set with the keys of one frame's contacts, because each frame adds and looks up thousands of them. A key is never 0.</summary>
internal sealed class ContactSet
{
    private ulong[] slots = new ulong[256];
    private int count;

    public void Clear()
    {
        Array.Clear(slots);
        count = 0;
    }

    public void Add(ulong key)
    {
        // The table is at most half full, so that a free place is found quickly.
        if (++count * 2 > slots.Length)
            Grow();
        slots[FindIndex(key)] = key;
    }

    public bool Contains(ulong key) => slots[FindIndex(key)] == key;

    // The index of the key in the table, or of the free place where it would be stored.
    private int FindIndex(ulong key)
    {
        // Hashes the key: these bits of the product depend on both halves of the key, one for each collider.
        var place = (int)(key * 0x9E3779B97F4A7C15 >> 32) & (slots.Length - 1);
        while (slots[place] != 0 && slots[place] != key)
            place = (place + 1) & (slots.Length - 1);
        return place;
    }

    private void Grow()
    {
        var old = slots;
        slots = new ulong[old.Length * 2];
        foreach (var key in old)
            if (key != 0)
                slots[FindIndex(key)] = key;
    }
}
