namespace Proj_pavik;

/// <summary>Stores daily values and times by name. <see cref="DayAndWeekResets"/> and <see cref="TimerResets"/> reset them on a new day.</summary>
public sealed partial class DailyDataManager : Singleton<DailyDataManager>
{
    // Suffixes of the keys in saved data.
    private const string ValueKeySuffix = "_S";
    private const string RemainingKeySuffix = "_C";

    private DataRegister dataRegister = new();
    private OrderedDictionary<string, long> timesByKey = [];

    public void OnInit(DailyData_Save? saved, bool isNewSave)
    {
        dataRegister = new DataRegister(saved?.stringIntKVList);
        timesByKey = CreateTimesByKey(saved?.TimeSpan_Keys ?? [], saved?.TimeSpan_Values ?? []);
        if (isNewSave)
            SetData(StrConst.IsLargeBoxFree, 1);
    }

    public DailyData_Save OnSave() => new()
    {
        stringIntKVList = dataRegister.ToArray(),
        TimeSpan_Keys = [.. timesByKey.Keys],
        TimeSpan_Values = [.. timesByKey.Values],
    };

    public int GetData(string key) => dataRegister.GetValue(key + ValueKeySuffix, 0);

    /// <summary>How much of a daily allowance is left. If the value doesn't exist yet, it starts with the whole allowance.</summary>
    public int GetData(string key, int allowance)
    {
        if (GetData(key) > 0)
            return dataRegister.GetValue(key + RemainingKeySuffix, 0);
        dataRegister.AddData(key + ValueKeySuffix, allowance);
        dataRegister.AddData(key + RemainingKeySuffix, allowance);
        return allowance;
    }

    public void SetData(string key, int value) => dataRegister.SetData(key + ValueKeySuffix, value);

    public void AddData(string key, int amount) => dataRegister.AddData(key + ValueKeySuffix, amount);

    /// <summary>Reduces the value by one. Returns false if the value is already 0.</summary>
    public bool ConsumeData(string key) => GetData(key) > 0 && Decrement(key + ValueKeySuffix);

    /// <inheritdoc cref="ConsumeData(string)"/>
    public bool ConsumeData(string key, int allowance) => GetData(key, allowance) > 0 && Decrement(key + RemainingKeySuffix);

    public long GetTimeSpan(string key) => timesByKey.GetValueOrDefault(key);

    public void SetTimeSpan(string key, long time) => timesByKey[key] = time;

    private static OrderedDictionary<string, long> CreateTimesByKey(string?[] keys, long[] values)
    {
        if (keys.Length != values.Length)
            Log.Error($"The save has {keys.Length} names, but {values.Length} times that belong to them; the game ignores those that are too many.");
        var times = new OrderedDictionary<string, long>();
        foreach (var (key, value) in keys.Zip(values))
            if (key is not null)
                times[key] = value;
        return times;
    }

    private bool Decrement(string storedKey)
    {
        dataRegister.AddData(storedKey, -1);
        return true;
    }
}
