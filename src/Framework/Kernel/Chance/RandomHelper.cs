namespace Ferrox;

/// <summary>The game's dice: numbers, elements, orders and weighted choices.</summary>
public static class RandomHelper
{
    /// <summary>Both ends are included.</summary>
    public static int Random(int min, int max) => Draw(min, max + 1);

    /// <summary>Between the first two numbers, both included; a single one is the answer itself.</summary>
    public static int Random(int[] range) => range.Length == 1 ? range[0] : Random(range[0], range[1]);

    public static T Random<T>(IReadOnlyList<T> list) => list[Draw(0, list.Count)];

    /// <summary>0 never comes true, 100 always.</summary>
    public static bool RandomPercent(int percent) => Draw(0, 100) < percent;

    /// <summary>Distinct numbers in the order drawn, <paramref name="max"/> not included; none when there are too few.</summary>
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
            var index = Draw(0, pool.Count);
            drawn[i] = pool[index];
            pool.RemoveAt(index);
        }

        return drawn;
    }

    public static T RandomEnum<T>() where T : struct, Enum => Random(Enum.GetValues<T>());

    /// <summary>Leaves lists of up to two elements as they are.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 1; i--)
            Exchange(list, i, Draw(0, i));
    }

    /// <summary>Elements of distinct places, all of them when there are no more.</summary>
    /// <param name="copyFirst">Otherwise the given list is left in another order.</param>
    public static List<T> RandomGetNum<T>(List<T> list, int count, bool copyFirst)
    {
        var left = copyFirst ? [.. list] : list;
        var drawn = new List<T>();
        for (var last = left.Count - 1; last >= 0 && drawn.Count < count; last--)
        {
            Exchange(left, Draw(0, last + 1), last);
            drawn.Add(left[last]);
        }

        return drawn;
    }

    /// <summary>One element, with a chance in proportion to its weight.</summary>
    public static T? GetRandomWeight<T>(List<T>? list) where T : RandomObject
    {
        if (list is null)
        {
            CLog.Error("权重随机集合不能为空");
            return null;
        }

        var rest = Draw(0, list.Sum(static one => one.Weight));
        foreach (var one in list)
        {
            rest -= one.Weight;
            if (rest < 0)
                return one;
        }

        return list[0];
    }

    /// <summary>Distinct elements, heavier ones more likely and earlier; none when the list has too few.</summary>
    public static List<T>? GetRandomWeight<T>(List<T>? list, int count) where T : RandomObject
    {
        if (list is null || count <= 0 || count > list.Count)
            return null;
        if (count == list.Count)
            return list;
        var spread = list.Sum(static one => one.Weight + 1);
        return [.. list.OrderByDescending(one => one.Weight + Draw(0, spread)).Take(count)];
    }

    private static int Draw(int low, int high) => Randomness.Shared.Range(low, high);

    private static void Exchange<T>(IList<T> list, int one, int other) => (list[one], list[other]) = (list[other], list[one]);
}
