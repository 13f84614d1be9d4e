/*
 * Checks that ListPool hands a released list out again, emptied, and that StackPool counts the
 * objects it has made, lent out and holds.
 */
namespace Pavik.Game.Tests;

public sealed class ListPoolTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AReleasedListIsReusedEmpty()
    {
        var list = ListPool.Get<ListPoolTests>();
        list.Add(this);
        ListPool.Release(list);
        Assert.Same(list, ListPool.Get<ListPoolTests>());
        Assert.Empty(list);
    }

    [Fact]
    public void ThePoolCountsItsActiveAndInactiveObjects()
    {
        var pool = new StackPool<List<int>>(null, null);
        var (first, second) = (pool.Get(), pool.Get());
        pool.Release(first);
        Assert.Equal((2, 1, 1), (pool.countAll, pool.countActive, pool.countInactive));
        pool.Release(second);
        Assert.Empty(game.LogLines);
        // This object is already in the pool. Releasing it again is answered with one log line and
        // no exception.
        pool.Release(second);
        Assert.Single(game.LogLines);
    }
}
