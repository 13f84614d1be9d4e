/*
 * Checks the random draws of RandomHelper while a GameRun is active, whose recorded log lines show
 * that an impossible request is reported. Chance is dealt with by repetition: a draw is made 200
 * times, and the sorted set of different results must equal the set of values that may occur.
 */
namespace Pavik.Game.Tests;

public sealed class RandomHelperTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void RangesIncludeTheirEndsExceptForDistinctNumbers()
    {
        Assert.Equal([1, 2, 3, 4, 5, 6], DrawDistinctValues(() => RandomHelper.Random(1, 6)));
        Assert.Equal([4, 5], DrawDistinctValues(() => RandomHelper.Random([4, 5])));
        Assert.Equal([7], DrawDistinctValues(() => RandomHelper.Random([7])));
        Assert.Equal(["a", "b"], DrawDistinctValues(() => RandomHelper.Random(new List<string> { "a", "b" })));
        // The upper end is left out here, so 0 to 3 offers three numbers. Asking for four
        // different ones gives null and a log line.
        Assert.Equal([0, 1, 2], RandomHelper.Randoms(3, 0, 3)!.Order());
        Assert.Null(RandomHelper.Randoms(4, 0, 3));
        Assert.Contains(game.LogLines, static line => line.Contains("随机次数[4]大于区间值[3]"));
    }

    [Fact]
    public void RandomPicksLeaveTheListComplete()
    {
        List<int> list = [1, 2, 3, 4, 5];
        Assert.Equal(3, RandomHelper.RandomGetNum(list, 3, copyFirst: false).Distinct().Count());
        Assert.Equal([1, 2, 3, 4, 5], list.Order());
        Assert.Equal([1, 2, 3, 4, 5], RandomHelper.RandomGetNum(list, 9, copyFirst: true).Order());
    }

    [Fact]
    public void RandomPicksFollowTheirWeights()
    {
        var heavy = new Prize { Weight = 5 };
        List<Prize> prizes = [new(), new(), heavy];
        Assert.Equal([heavy], DrawDistinctValues(() => RandomHelper.GetRandomWeight(prizes)));
        // With no weight left to decide, the first prize is drawn each time.
        heavy.Weight = 0;
        Assert.Equal([prizes[0]], DrawDistinctValues(() => RandomHelper.GetRandomWeight(prizes)));
        Assert.Same(prizes, RandomHelper.GetRandomWeight(prizes, 3));
        Assert.Equal(2, RandomHelper.GetRandomWeight(prizes, 2)!.Distinct().Count());
        Assert.Null(RandomHelper.GetRandomWeight(prizes, 4));
    }

    /// <summary>
    /// A number with a chance of 1 in 6 is missed by 200 draws about once in 10^15 runs. Values
    /// that aren't IComparable get a null key and keep the order in which they were drawn.
    /// </summary>
    private static IEnumerable<T> DrawDistinctValues<T>(Func<T> draw)
        => Enumerable.Range(0, 200).Select(_ => draw()).Distinct().OrderBy(static one => one as IComparable);

    private sealed class Prize : RandomObject;
}
