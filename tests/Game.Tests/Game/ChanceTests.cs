/*
 * Checks the random helpers by properties that hold for any draw, such as ranges, distinct picks
 * and unchanged input, and by one count with wide limits.
 */
using static Proj_pavik.Utils_Random;

namespace Pavik.Game.Tests;

public sealed class ChanceTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void RangesIncludeBothEnds()
    {
        // Draws so many numbers that the shared generator takes a new seed in between.
        var drawn = Enumerable.Range(0, 3000).Select(static _ => GetRandom(1, 3)).ToHashSet();
        Assert.Equal([1, 2, 3], drawn.Order());
        // With a minimum above the maximum, the first argument is returned.
        Assert.Equal((5, 0.5f), (GetRandom(5, 3), GetRandom(0.5f, 0.5f)));
        var fraction = GetRandom(0.1f, 0.2f);
        Assert.InRange(fraction, 0.1f, 0.2f);
        // Fractions are rounded to three decimals.
        Assert.Equal(MathF.Round(fraction * 1000) / 1000, fraction);
    }

    [Fact]
    public void WeightedPicksAreDistinctAndFavourHighWeights()
    {
        List<RW> entries = [new(1, 1, 7), new(2, 99, 7), new(3, 0, 8)];
        // Three picks are asked for, but only two come: the entry with weight 0 is never chosen.
        Assert.Equal([1, 2], GetRandomByWeight(entries, 3, onePerType: false, keepPicked: false).Order());
        Assert.Equal([1, 2], GetRandomByWeight(entries, 3, onePerType: false, keepPicked: true).Order());
        Assert.Single(GetRandomByWeight(entries, 3, onePerType: true, keepPicked: false));
        // Entry 2 has 99 of 100 parts of the weight, so about 495 of 500 draws are expected.
        Assert.InRange(Enumerable.Range(0, 500).Count(_ => GetRandomByWeight(entries, 1, false, false)[0] == 2), 470, 500);
        Assert.Empty(GetRandomByWeight([], 1, false, false));
    }

    [Fact]
    public void ShufflingAndPickingLeaveTheListUnchanged()
    {
        List<int> list = [.. Enumerable.Range(0, 20)];
        var shuffled = ShuffleList(list);
        Assert.NotEqual(list, shuffled);
        Assert.Equal(list, shuffled.Order());
        // Asking for more items than the 20 there are returns the list itself, not a copy.
        Assert.Same(list, GetRandom(list, 21));
        var some = GetRandom(list, 5);
        Assert.Equal(5, some.Intersect(list).Count());
        Assert.Equal(Enumerable.Range(0, 20), list);
    }
}
