using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Proj_pavik;

/// <summary>Random numbers for the game: from ranges that include both ends, picks by weight, and random orders.</summary>
public static class Utils_Random
{
    private const int MaxDrawAttempts = 1000;

    private static SeededRandom SharedRandom => PerRun<SharedGenerator>.Instance.GetSeededRandom();

    /// <summary>Returns a random whole number from the range; the minimum if the range is empty.</summary>
    public static int GetRandom(int minimum, int maximum) => maximum < minimum ? minimum : SharedRandom.Range(minimum, maximum + 1);

    /// <summary>Returns a random number from the range, in steps of a thousandth; the minimum if the range is empty.</summary>
    public static float GetRandom(float minimum, float maximum)
        => minimum >= maximum ? minimum : GetRandom((int)(minimum * 1000), (int)(maximum * 1000)) / 1000f;

    public static T GetRandom<T>(List<T> list) => list[GetRandom(0, list.Count - 1)];

    public static T GetRandom<T>(T[] array) => array[GetRandom(0, array.Length - 1)];

    /// <summary>Returns a number of elements of the list, in random order. If the list has fewer elements, returns the list itself.</summary>
    public static List<T> GetRandom<T>(List<T> list, int count)
        => list.Count < count ? list : ShuffleList(list)[..count];

    /// <summary>Returns a new list with all elements in random order.</summary>
    public static List<T> ShuffleList<T>(List<T> list)
    {
        var shuffled = new List<T>(list);
        var random = GetNewRandom(sizeof(int));
        for (var last = shuffled.Count - 1; last > 0; last--)
        {
            var other = random.Range(0, last + 1);
            (shuffled[last], shuffled[other]) = (shuffled[other], shuffled[last]);
        }

        return shuffled;
    }

    /// <summary>Draws different ids at random by weight. If there aren't enough different ids, returns fewer than the count.</summary>
    /// <param name="onePerType">Whether only one entry of each type can be drawn.</param>
    /// <param name="keepPicked">Whether an entry stays in the pool after it was drawn, so that the chances of the others don't change.</param>
    public static List<int> GetRandomByWeight(List<RW> entries, int count, bool onePerType, bool keepPicked)
    {
        var ids = new List<int>();
        var types = new HashSet<int>();
        var left = new List<RW>(entries);
        var sum = entries.Sum(static entry => entry.weight);
        for (var pass = 0; pass < MaxDrawAttempts && ids.Count < count && sum > 0; pass++)
        {
            var picked = left[DrawWeightedIndex(left, sum)];
            if ((!onePerType || types.Add(picked.type)) && !ids.Contains(picked.id))
                ids.Add(picked.id);
            if (keepPicked)
                continue;
            left.Remove(picked);
            sum -= picked.weight;
        }

        return ids;
    }

    /// <summary>Creates a generator with an unpredictable seed, which is made from the first four of <paramref name="byteCount"/> random bytes.</summary>
    public static SeededRandom GetNewRandom(int byteCount) => new(BinaryPrimitives.ReadUInt32LittleEndian(Randomness.NewBytes(byteCount)));

    private static int DrawWeightedIndex(List<RW> entries, int sum)
    {
        var rest = GetRandom(1, sum);
        var index = 0;
        while (rest > entries[index].weight)
        {
            rest -= entries[index].weight;
            index++;
        }

        return index;
    }

    /// <summary>An entry for a random pick by weight.</summary>
    public sealed class RW(int id, int weight, int type)
    {
        public int id = id;
        public int weight = weight;
        public int type = type;
    }

    /// <summary>A random generator that gets a new seed after a while, so that nobody can predict its numbers from earlier ones.</summary>
    private sealed class SharedGenerator
    {
        private const int MaxUsesPerSeed = 1000;

        private readonly SeededRandom seededRandom = new(0);
        private int usesLeft;

        public SeededRandom GetSeededRandom()
        {
            if (usesLeft-- > 0)
                return seededRandom;
            usesLeft = MaxUsesPerSeed;
            var seed = 0u;
            Randomness.Fill(MemoryMarshal.AsBytes(new Span<uint>(ref seed)));
            seededRandom.Reseed(seed);
            return seededRandom;
        }
    }
}
