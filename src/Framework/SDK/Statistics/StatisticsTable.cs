namespace CommonGameModule.Statistics;

/// <summary>The counters by their keys. Whoever listens to <see cref="MessageKey"/> hears of each change: by how much, and of which single thing if it was one.</summary>
public sealed class StatisticsTable
{
    private readonly Dictionary<int, GameStatisticsData> dataTable = [];

    public IEnumerable<GameStatisticsData> Rows => dataTable.Values;

    /// <summary>The event on <see cref="CommonMsgDispatcher"/>.</summary>
    public static string MessageKey(int key) => $"{key}";

    /// <summary>These take the places of those with the same keys.</summary>
    public void Load(IEnumerable<GameStatisticsData> rows)
    {
        foreach (var row in rows)
            dataTable[row.StatisticsEvent] = row;
    }

    public long GetEventCount(int key) => dataTable.GetValueOrDefault(key)?.count ?? 0;

    /// <summary>Of one thing; a counter that knows no single things answers for all of them.</summary>
    public long GetEventCount(int key, int sub) => dataTable.GetValueOrDefault(key) switch
    {
        null => 0,
        { items: [] } all => all.count,
        var row => Find(row, sub)?.count ?? 0,
    };

    public void AddEventCount(int key, long delta)
    {
        Open(key).count += delta;
        Tell(key, delta);
    }

    public void AddEventCount(int key, int sub, long delta)
    {
        Open(key, sub).count += delta;
        Tell(key, delta, sub);
    }

    /// <summary>At 0 the counter goes, with those of all single things below it.</summary>
    public void SetEventCount(int key, long value)
    {
        var change = value - GetEventCount(key);
        if (value == 0)
            dataTable.Remove(key);
        else
            Open(key).count = value;
        Tell(key, change);
    }

    public void SetEventCount(int key, int sub, long value)
    {
        // Nothing has the number 0, so it stands for all while nothing was counted yet.
        if (sub == 0 && !dataTable.ContainsKey(key))
        {
            Open(key).count = value;
            Tell(key, value, sub);
            return;
        }

        var item = Open(key, sub);
        var change = value - item.count;
        item.count = value;
        Tell(key, change, sub);
    }

    private static StatisticsItemData? Find(GameStatisticsData row, int sub) => row.items.Find(item => item.eventId == sub);

    private static void Tell(int key, params object?[] change) => CommonMsgDispatcher.SendMessageGetKey(MessageKey(key), change);

    private GameStatisticsData Open(int key)
    {
        if (!dataTable.TryGetValue(key, out var row))
            dataTable.Add(key, row = new GameStatisticsData { StatisticsEvent = key });
        return row;
    }

    private StatisticsItemData Open(int key, int sub)
    {
        var row = Open(key);
        if (Find(row, sub) is { } known)
            return known;
        var item = new StatisticsItemData { eventId = sub };
        row.items.Add(item);
        return item;
    }
}
