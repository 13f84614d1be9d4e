/*
 * Runs a radix sort over 12 bits of the key per pass, from the lowest differing bit upwards. Each
 * pass copies the entries into a second array and swaps the two. A span taken from Entries may
 * therefore show the wrong array after Sort or a growing Add.
 */
namespace Pavik.Engine;

/// <summary>Sorts things by 64-bit keys: the lowest first, equal ones in the order they came.</summary>
internal sealed class SortKeys
{
    private const int DigitBits = 12;
    private const int DigitCount = 1 << DigitBits;

    private readonly int[] starts = new int[DigitCount];
    private Entry[] entries = new Entry[256];
    private Entry[] spare = new Entry[256];
    private int count;

    public Span<Entry> Entries => entries.AsSpan(0, count);

    public void Clear() => count = 0;

    public void Add(ulong key, int thing, int group)
    {
        if (count == entries.Length)
        {
            Array.Resize(ref entries, count * 2);
            // Must be as long as entries, since SortByDigit swaps the two; its contents are
            // overwritten, so none are copied.
            spare = new Entry[count * 2];
        }

        entries[count++] = new Entry { Key = key, Thing = thing, Group = group };
    }

    public void Sort()
    {
        var differing = 0UL;
        foreach (ref readonly var entry in Entries)
            differing |= entry.Key ^ entries[0].Key;

        // Digit by digit from the lowest; bits that all keys share are stepped over.
        while (differing != 0)
        {
            // Keys 0x5000 and 0x7000 differ only in bit 13, so a single pass with shift 13 sorts
            // them.
            var shift = BitOperations.TrailingZeroCount(differing);
            SortByDigit(shift);
            differing &= ~((ulong)(DigitCount - 1) << shift);
        }
    }

    private void SortByDigit(int shift)
    {
        starts.AsSpan().Clear();
        foreach (ref readonly var entry in Entries)
            starts[(int)(entry.Key >> shift) & (DigitCount - 1)]++;
        // Turns counts into first places: 2, 0, 3 become 0, 2, 2.
        var sum = 0;
        foreach (ref var start in starts.AsSpan())
            (start, sum) = (sum, sum + start);
        // Going forwards keeps entries with equal digits in order, which preserves the result of
        // the lower digits.
        foreach (ref readonly var entry in Entries)
            spare[starts[(int)(entry.Key >> shift) & (DigitCount - 1)]++] = entry;
        (entries, spare) = (spare, entries);
    }

    internal struct Entry
    {
        public ulong Key;
        public int Thing;
        public int Group;
    }
}
