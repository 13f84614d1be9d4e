namespace Proj_pavik;

/// <summary>The list of all countdowns, sorted by the time at which they end. Each name exists only once.</summary>
public sealed class CountdownRunTimeData
{
    private readonly Dictionary<string, CDData> countdownsByKey = [];

    public List<CDData> UserCDDataList { get; } = [];

    public CDData? Find(string key) => countdownsByKey.GetValueOrDefault(key);

    /// <summary>Adds a countdown. Returns false if a countdown with the same name already exists.</summary>
    public bool TryAdd(CDData countdown)
    {
        if (!countdownsByKey.TryAdd(countdown.CDKey, countdown))
            return false;
        var later = UserCDDataList.FindIndex(other => other.EndTime > countdown.EndTime);
        UserCDDataList.Insert(later < 0 ? UserCDDataList.Count : later, countdown);
        return true;
    }

    public void Remove(CDData countdown)
    {
        countdownsByKey.Remove(countdown.CDKey);
        UserCDDataList.Remove(countdown);
    }

    /// <summary>To be called after the end of a countdown was changed.</summary>
    public void Sort() => UserCDDataList.Sort(static (one, other) => one.EndTime.CompareTo(other.EndTime));
}
