namespace Pavik.Engine;

/// <summary>Sorts entries by 64-bit keys, the lowest first. Entries with equal keys stay in the order in which they were added.</summary>
internal sealed class RadixSorter
{
    private const int MaxDigitBits = 12;

    private readonly int[] digitStarts = new int[1 << MaxDigitBits];
    private Entry[] entries = new Entry[256];
    private Entry[] spareEntries = new Entry[256];
    private int count;

    public Span<Entry> Entries => entries.AsSpan(0, count);

    public void Clear() => count = 0;

    public void Add(ulong key, int thing, int group)
    {
        if (count == entries.Length)
        {
            Array.Resize(ref entries, count * 2);
            spareEntries = new Entry[count * 2];
        }

        entries[count++] = new Entry { Key = key, Value = thing, GroupIndex = group };
    }

    public void Sort()
    {
        var differing = 0UL;
        foreach (ref readonly var entry in Entries)
            differing |= entry.Key ^ entries[0].Key;

        // A radix sort, from the lowest digit up; it skips bits that all keys share. Digits of equal size keep the tables small.
        while (differing != 0)
        {
            var shift = BitOperations.TrailingZeroCount(differing);
            var width = 64 - BitOperations.LeadingZeroCount(differing) - shift;
            var digits = (width + MaxDigitBits - 1) / MaxDigitBits;
            var digitCount = 1 << (width + digits - 1) / digits;
            SortByDigit(shift, digitCount);
            differing &= ~((ulong)(digitCount - 1) << shift);
        }
    }

    private void SortByDigit(int shift, int digitCount)
    {
        var places = digitStarts.AsSpan(0, digitCount);
        places.Clear();
        foreach (ref readonly var entry in Entries)
            places[(int)(entry.Key >> shift) & (digitCount - 1)]++;
        var sum = 0;
        foreach (ref var start in places)
            (start, sum) = (sum, sum + start);
        foreach (ref readonly var entry in Entries)
            spareEntries[places[(int)(entry.Key >> shift) & (digitCount - 1)]++] = entry;
        (entries, spareEntries) = (spareEntries, entries);
    }

    internal struct Entry
    {
        public ulong Key;
        public int Value;
        public int GroupIndex;
    }
}
