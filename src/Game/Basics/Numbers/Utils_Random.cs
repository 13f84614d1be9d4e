using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Proj_pavik;

/// <summary>The game's chances: ranges that include both ends, weighted picks and random orders.</summary>
public static class Utils_Random
{
    private const int MostPasses = 1000;

    private static RandomNumbers Shared => PerRun<SharedGenerator>.Instance.Next();

    /// <summary>The minimum when the range is empty.</summary>
    public static int GetRandom(int minimum, int maximum) => maximum < minimum ? minimum : Shared.Range(minimum, maximum + 1);

    /// <summary>In steps of a thousandth; the minimum when the range is empty.</summary>
    public static float GetRandom(float minimum, float maximum)
        => minimum >= maximum ? minimum : GetRandom((int)(minimum * 1000), (int)(maximum * 1000)) / 1000f;

    public static T GetRandom<T>(List<T> list) => list[GetRandom(0, list.Count - 1)];

    public static T GetRandom<T>(T[] array) => array[GetRandom(0, array.Length - 1)];

    /// <summary>So many of the elements in random order; the list itself when it has fewer.</summary>
    public static List<T> GetRandom<T>(List<T> list, int count)
        => list.Count < count ? list : ShuffleList(list)[..count];

    /// <summary>A new list with all elements in random order.</summary>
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

    /// <summary>Draws different ids by weight, fewer than wanted when the entries do not yield more.</summary>
    /// <param name="onePerType">Of the entries of one type only the first drawn counts.</param>
    /// <param name="keepPicked">Drawn entries stay among those to draw from, which leaves the chances as they are.</param>
    public static List<int> GetRandomByWeight(List<RW> entries, int count, bool onePerType, bool keepPicked)
    {
        var ids = new List<int>();
        var types = new HashSet<int>();
        var left = new List<RW>(entries);
        var sum = entries.Sum(static entry => entry.weight);
        for (var pass = 0; pass < MostPasses && ids.Count < count && sum > 0; pass++)
        {
            var picked = left[Draw(left, sum)];
            if ((!onePerType || types.Add(picked.type)) && !ids.Contains(picked.id))
                ids.Add(picked.id);
            if (keepPicked)
                continue;
            left.Remove(picked);
            sum -= picked.weight;
        }

        return ids;
    }

    /// <summary>A generator of one's own, seeded with the first four of so many bytes that nobody can foresee.</summary>
    public static RandomNumbers GetNewRandom(int byteCount) => new(BinaryPrimitives.ReadUInt32LittleEndian(Randomness.NewBytes(byteCount)));

    private static int Draw(List<RW> entries, int sum)
    {
        var rest = GetRandom(1, sum);
        var index = 0;
        while ((rest -= entries[index].weight) > 0)
            index++;
        return index;
    }

    /// <summary>An entry of a weighted pick.</summary>
    public sealed class RW(int id, int weight, int type)
    {
        public int id = id;
        public int weight = weight;
        public int type = type;
    }

    /// <summary>Begins anew after a while, so that its numbers cannot be worked out from those before.</summary>
    private sealed class SharedGenerator
    {
        private const int MostUses = 1000;

        private readonly RandomNumbers numbers = new(0);
        private int usesLeft;

        public RandomNumbers Next()
        {
            if (usesLeft-- > 0)
                return numbers;
            usesLeft = MostUses;
            var seed = 0u;
            Randomness.Fill(MemoryMarshal.AsBytes(new Span<uint>(ref seed)));
            numbers.Restart(seed);
            return numbers;
        }
    }
}
