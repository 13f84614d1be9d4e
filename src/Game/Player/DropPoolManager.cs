namespace Proj_pavik;

/// <summary>Draws items from the pools of the table <see cref="DropPool"/>.</summary>
public sealed class DropPoolManager
{
    private const int DefaultPoolId = 1;

    // After this many draws, the game gives up, because the data of the pool must be wrong. A correct pool needs far fewer.
    private const int MaxDraws = 1000;

    // How long the pools keep their seeds, in seconds.
    private const float SeedLifetimeSeconds = 10;

    /// <summary>Since when the pools keep their random seeds, on the scene's clock. After SeedLifetimeSeconds, each draw sets a new one.</summary>
    public static float PoolSyncTime => PerGame<SeedClock>.Instance.SyncTime;

    /// <summary>All pools by their ids.</summary>
    public Dictionary<int, DropPoolIns> Pools { get; private set; } = [];

    internal static bool IsSeedExpired => Time.SecondsSinceSceneLoad - PoolSyncTime >= SeedLifetimeSeconds;

    /// <summary>Ends the time in which the pools keep their random seeds, so that each further draw sets a new seed.</summary>
    public static void ReSetSyncTime() => PerGame<SeedClock>.Instance.SyncTime = Time.SecondsSinceSceneLoad - SeedLifetimeSeconds;

    public void InitDropPool()
        => Pools = DropPoolDictionary.GetParamList()
            .GroupBy(static row => row.poolid)
            .ToDictionary(static pool => pool.Key, static pool => new DropPoolIns(pool.Key, [.. pool]));

    /// <summary>Draws a row with an item. If the pool doesn't exist, draws from the default pool; if that doesn't exist either, returns null.</summary>
    public DropPool? GetOneInPool(int pool) => PickRandomRow(pool, unwantedItem: null);

    /// <summary>Draws a row as <see cref="GetOneInPool"/> does, but with another item than the given one.</summary>
    public DropPool? GetOneInPoolExcept(int pool, int item) => PickRandomRow(pool, item);

    public UserItemData GetSinglePoolItem(int pool) => ToItemData(GetOneInPool(pool));

    /// <summary>Draws an item with the given random seed. The same seed always gives the same item.</summary>
    public UserItemData GetSinglePoolItem(int pool, ulong luck) => ToItemData(PickRandomRow(pool, unwantedItem: null, new SeededRandom(luck)));

    public UserItemData GetSinglePoolItem(string pool) => GetSinglePoolItem(int.Parse(pool));

    /// <summary>Draws one item from each pool. The same item is never drawn twice in succession.</summary>
    public UserItemData[] GetMultPoolItem(params int[] pools)
    {
        var last = 0;
        return Array.ConvertAll(pools, pool =>
        {
            var item = ToItemData(GetOneInPoolExcept(pool, last));
            last = item.ID;
            return item;
        });
    }

    public UserItemData[] GetMultPoolItem(params string[] pools) => GetMultPoolItem(Array.ConvertAll(pools, int.Parse));

    /// <summary>Draws this number of different rows, or fewer if the pool doesn't have so many.</summary>
    public DropPool[] GetPoolItemsWithDiffent(int pool, int count)
    {
        var known = GetPoolIdOrDefault(pool);
        var rows = new OrderedDictionary<int, DropPool>();
        for (var draws = 0; draws < MaxDraws && rows.Count < count && GetOneInPool(known) is { jumpid: 0 } row; draws++)
            rows.TryAdd(row.id, row);
        if (rows.Count < count)
            Log.Error($"The game needs {count} different rows of the drop pool {pool}, but could draw only {rows.Count}.");
        return [.. rows.Values];
    }

    private static UserItemData ToItemData(DropPool? row) => row is null ? default : new(row);

    private DropPool? PickRandomRow(int pool, int? unwantedItem, SeededRandom? dice = null)
    {
        DropPool? row = null;
        for (var draws = 0; draws < MaxDraws; draws++)
        {
            pool = GetPoolIdOrDefault(pool);
            if (!Pools.TryGetValue(pool, out var lottery) || DropPoolDictionary.GetParam(lottery.GetOne(dice)) is not { } drawn)
                return null;
            row = drawn;
            if (row.jumpid != 0)
                pool = row.jumpid;
            else if (row.itemid != unwantedItem)
                return row;
        }

        Log.Error($"The drop pool {pool} leads back to itself or has only item {unwantedItem}, which is not wanted, so the game takes row {row?.id}.");
        return row;
    }

    private int GetPoolIdOrDefault(int pool)
    {
        if (Pools.ContainsKey(pool))
            return pool;
        Log.Error($"配置的池错误{pool}");
        return DefaultPoolId;
    }

    private sealed class SeedClock
    {
        public float SyncTime;
    }
}
