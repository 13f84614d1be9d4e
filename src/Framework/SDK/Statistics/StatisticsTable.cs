namespace CommonGameModule.Statistics;

/// <summary>
/// The counters by their keys. The event <see cref="MessageKey"/> reports each change.
/// Its arguments are the amount of the change, and the item's number if it concerns a single item.
/// </summary>
public sealed class StatisticsTable
{
    private readonly Dictionary<int, GameStatisticsData> dataTable = [];

    public IEnumerable<GameStatisticsData> Rows => dataTable.Values;

    /// <summary>Returns the name of the event on <see cref="CommonMsgDispatcher"/> that reports changes of this counter.</summary>
    public static string MessageKey(int key) => $"{key}";

    /// <summary>Adds the given counters. Each one replaces an earlier counter with the same key.</summary>
    public void Load(IEnumerable<GameStatisticsData> rows)
    {
        foreach (var row in rows)
            dataTable[row.StatisticsEvent] = row;
    }

    public long GetEventCount(int key) => dataTable.GetValueOrDefault(key)?.count ?? 0;

    /// <summary>Returns the counter of a single item. If the counter is not divided into items, this is its whole value.</summary>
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

    /// <summary>Sets a counter. The value 0 removes it, together with the counters of single items below it.</summary>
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
        // No single item has the number 0. For a new counter, 0 therefore means the counter as a whole.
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
        {
            row = new GameStatisticsData { StatisticsEvent = key };
            dataTable.Add(key, row);
        }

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
