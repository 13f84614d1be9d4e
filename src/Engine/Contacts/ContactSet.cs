namespace Pavik.Engine;

/// <summary>The contacts of one frame by their keys, which are never 0: thousands come and are asked for in each.</summary>
internal sealed class ContactSet
{
    private ulong[] places = new ulong[256];
    private int count;

    public void Clear()
    {
        Array.Clear(places);
        count = 0;
    }

    public void Add(ulong key)
    {
        // At most half full, so that a free place is never far.
        if (++count * 2 > places.Length)
            Grow();
        places[PlaceOf(key)] = key;
    }

    public bool Contains(ulong key) => places[PlaceOf(key)] == key;

    // Where the key stands, or the free place that it would take.
    private int PlaceOf(ulong key)
    {
        // The upper bits of the product depend on all of the key.
        var place = (int)(key * 0x9E3779B97F4A7C15 >> 32) & (places.Length - 1);
        while (places[place] != 0 && places[place] != key)
            place = (place + 1) & (places.Length - 1);
        return place;
    }

    private void Grow()
    {
        var old = places;
        places = new ulong[old.Length * 2];
        foreach (var key in old)
            if (key != 0)
                places[PlaceOf(key)] = key;
    }
}
