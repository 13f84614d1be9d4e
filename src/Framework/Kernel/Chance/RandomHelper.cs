namespace Ferrox;

/// <summary>Random numbers, random elements of lists, shuffled lists and weighted choices.</summary>
public static class RandomHelper
{
    /// <summary>Returns a random whole number from <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
    public static int Random(int min, int max) => NextInt(min, max + 1);

    /// <summary>Returns a random number between the first two numbers of the array, both included. A single number is the result itself.</summary>
    public static int Random(int[] range) => range.Length == 1 ? range[0] : Random(range[0], range[1]);

    public static T Random<T>(IReadOnlyList<T> list) => list[NextInt(0, list.Count)];

    /// <summary>Returns true with this chance in percent: never for 0, always for 100.</summary>
    public static bool RandomPercent(int percent) => NextInt(0, 100) < percent;

    /// <summary>Returns different random numbers from <paramref name="min"/> to below <paramref name="max"/>; null if there are not enough numbers.</summary>
    public static int[]? Randoms(int count, int min, int max)
    {
        if (max - min < count)
        {
            CLog.FrameworkLog($"随机次数[{count}]大于区间值[{max - min}]");
            return null;
        }

        if (max < min)
        {
            CLog.FrameworkLog($"随机区间值错误[{max}]小于[{min}]");
            return null;
        }

        var pool = Enumerable.Range(min, max - min).ToList();
        var drawn = new int[count];
        for (var i = 0; i < count; i++)
        {
            var index = NextInt(0, pool.Count);
            drawn[i] = pool[index];
            pool.RemoveAt(index);
        }

        return drawn;
    }

    public static T RandomEnum<T>() where T : struct, Enum => Random(Enum.GetValues<T>());

    /// <summary>Puts the elements in a random order. Lists with one or two elements do not change.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 1; i--)
            Swap(list, i, NextInt(0, i));
    }

    /// <summary>Returns random elements, each at most once. If the list has fewer than <paramref name="count"/>, all are returned.</summary>
    /// <param name="copyFirst">If false, the order of the given list changes.</param>
    public static List<T> RandomGetNum<T>(List<T> list, int count, bool copyFirst)
    {
        var left = copyFirst ? [.. list] : list;
        var drawn = new List<T>();
        for (var last = left.Count - 1; last >= 0 && drawn.Count < count; last--)
        {
            Swap(left, NextInt(0, last + 1), last);
            drawn.Add(left[last]);
        }

        return drawn;
    }

    /// <summary>Returns a random element. The chance of each element is proportional to its weight.</summary>
    public static T? GetRandomWeight<T>(List<T>? list) where T : RandomObject
    {
        if (list is null)
        {
            CLog.Error("权重随机集合不能为空");
            return null;
        }

        var rest = NextInt(0, list.Sum(static one => one.Weight));
        foreach (var one in list)
        {
            rest -= one.Weight;
            if (rest < 0)
                return one;
        }

        return list[0];
    }

    /// <summary>Returns different elements; the higher their weight, the likelier they are chosen and come first. Null if there are too few.</summary>
    public static List<T>? GetRandomWeight<T>(List<T>? list, int count) where T : RandomObject
    {
        if (list is null || count <= 0 || count > list.Count)
            return null;
        if (count == list.Count)
            return list;
        var spread = list.Sum(static one => one.Weight + 1);
        return [.. list.OrderByDescending(one => one.Weight + NextInt(0, spread)).Take(count)];
    }

    private static int NextInt(int low, int high) => Randomness.Shared.Range(low, high);

    private static void Swap<T>(IList<T> list, int one, int other) => (list[one], list[other]) = (list[other], list[one]);
}
