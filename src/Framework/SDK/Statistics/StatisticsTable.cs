namespace CommonGameModule.Statistics;

/// <summary>
/// The counters by their keys. The event <see cref="GetMessageKey"/> reports each change.
/// Its arguments are the amount of the change, and the item's number if it concerns a single item.
/// </summary>
public sealed class StatisticsTable
{
    private readonly Dictionary<int, GameStatisticsData> dataTable = [];

    public IEnumerable<GameStatisticsData> Rows => dataTable.Values;

    /// <summary>Returns the name of the event on <see cref="CommonMsgDispatcher"/> that reports changes of this counter.</summary>
    public static string GetMessageKey(int key) => $"{key}";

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
        var row => FindItem(row, sub)?.count ?? 0,
    };

    public void AddEventCount(int key, long delta)
    {
        GetOrAddRow(key).count += delta;
        NotifyChanged(key, delta);
    }

    public void AddEventCount(int key, int sub, long delta)
    {
        GetOrAddItem(key, sub).count += delta;
        NotifyChanged(key, delta, sub);
    }

    /// <summary>Sets a counter. The value 0 removes it, together with the counters of single items below it.</summary>
    public void SetEventCount(int key, long value)
    {
        var change = value - GetEventCount(key);
        if (value == 0)
            dataTable.Remove(key);
        else
            GetOrAddRow(key).count = value;
        NotifyChanged(key, change);
    }

    public void SetEventCount(int key, int sub, long value)
    {
        // No single item has the number 0. For a new counter, 0 therefore means the counter as a whole.
        if (sub == 0 && !dataTable.ContainsKey(key))
        {
            GetOrAddRow(key).count = value;
            NotifyChanged(key, value, sub);
            return;
        }

        var item = GetOrAddItem(key, sub);
        var change = value - item.count;
        item.count = value;
        NotifyChanged(key, change, sub);
    }

    private static StatisticsItemData? FindItem(GameStatisticsData row, int sub) => row.items.Find(item => item.eventId == sub);

    private static void NotifyChanged(int key, params object?[] change) => CommonMsgDispatcher.SendMessageGetKey(GetMessageKey(key), change);

    private GameStatisticsData GetOrAddRow(int key)
    {
        if (!dataTable.TryGetValue(key, out var row))
        {
            row = new GameStatisticsData { StatisticsEvent = key };
            dataTable.Add(key, row);
        }

        return row;
    }

    private StatisticsItemData GetOrAddItem(int key, int sub)
    {
        var row = GetOrAddRow(key);
        if (FindItem(row, sub) is { } known)
            return known;
        var item = new StatisticsItemData { eventId = sub };
        row.items.Add(item);
        return item;
    }
}
