namespace Proj_pavik;

/// <summary>Draws items from the pools of the table <see cref="DropPool"/>.</summary>
public sealed class DropPoolManager
{
    private const int DefaultPool = 1;

    // Far more than any sensible pool needs.
    private const int MostDraws = 1000;

    // Seconds.
    private const float SeedLife = 10;

    /// <summary>Since when the dice of all pools are good enough, on the scene's clock.</summary>
    public static float PoolSyncTime => PerGame<SeedClock>.Instance.Time;

    /// <summary>All pools by their ids.</summary>
    public Dictionary<int, DropPoolIns> Pools { get; private set; } = [];

    internal static bool IsSeedOld => Time.SinceSceneLoaded - PoolSyncTime >= SeedLife;

    /// <summary>Each of the draws that follow begins with new dice.</summary>
    public static void ReSetSyncTime() => PerGame<SeedClock>.Instance.Time = Time.SinceSceneLoaded - SeedLife;

    public void InitDropPool()
        => Pools = DropPoolDictionary.GetParamList().GroupBy(static row => row.poolid).ToDictionary(static pool => pool.Key, static pool => new DropPoolIns(pool.Key, [.. pool]));

    /// <summary>A row that is an item, or none if there is not even the pool that stands in for missing ones.</summary>
    public DropPool? GetOneInPool(int pool) => Draw(pool, unwantedItem: null);

    /// <summary>As <see cref="GetOneInPool"/>, with another item than the one given.</summary>
    public DropPool? GetOneInPoolExcept(int pool, int item) => Draw(pool, item);

    public UserItemData GetSinglePoolItem(int pool) => ItemOf(GetOneInPool(pool));

    /// <summary>The same item whenever the luck is the same.</summary>
    public UserItemData GetSinglePoolItem(int pool, ulong luck) => ItemOf(Draw(pool, unwantedItem: null, new RandomNumbers(luck)));

    public UserItemData GetSinglePoolItem(string pool) => GetSinglePoolItem(int.Parse(pool));

    /// <summary>One item of each pool; neighbours are never the same.</summary>
    public UserItemData[] GetMultPoolItem(params int[] pools)
    {
        var last = 0;
        return Array.ConvertAll(pools, pool =>
        {
            var item = ItemOf(GetOneInPoolExcept(pool, last));
            last = item.ID;
            return item;
        });
    }

    public UserItemData[] GetMultPoolItem(params string[] pools) => GetMultPoolItem(Array.ConvertAll(pools, int.Parse));

    /// <summary>Rows that are all different; fewer than wanted when the pool has no more.</summary>
    public DropPool[] GetPoolItemsWithDiffent(int pool, int count)
    {
        var known = Known(pool);
        var rows = new OrderedDictionary<int, DropPool>();
        for (var draws = 0; draws < MostDraws && rows.Count < count && GetOneInPool(known) is { jumpid: 0 } row; draws++)
            rows.TryAdd(row.id, row);
        if (rows.Count < count)
            Log.Error($"The drop pool {pool} gives {rows.Count} different rows and not {count}.");
        return [.. rows.Values];
    }

    private static UserItemData ItemOf(DropPool? row) => row is null ? default : new(row);

    private DropPool? Draw(int pool, int? unwantedItem, RandomNumbers? dice = null)
    {
        DropPool? row = null;
        for (var draws = 0; draws < MostDraws; draws++)
        {
            pool = Known(pool);
            if (!Pools.TryGetValue(pool, out var lottery) || DropPoolDictionary.GetParam(lottery.GetOne(dice)) is not { } drawn)
                return null;
            row = drawn;
            if (row.jumpid != 0)
                pool = row.jumpid;
            else if (row.itemid != unwantedItem)
                return row;
        }

        Log.Error($"The drop pool {pool} leads in a circle or holds nothing but item {unwantedItem}; its row {row?.id} is taken.");
        return row;
    }

    private int Known(int pool)
    {
        if (Pools.ContainsKey(pool))
            return pool;
        Log.Error($"配置的池错误{pool}");
        return DefaultPool;
    }

    private sealed class SeedClock
    {
        public float Time;
    }
}
