namespace Proj_pavik;

/// <summary>The countdowns of a game by their names, of which each stands once, and with the earliest first.</summary>
public sealed class CountdownRunTimeData
{
    private readonly Dictionary<string, CDData> byKey = [];

    public List<CDData> UserCDDataList { get; } = [];

    public CDData? Find(string key) => byKey.GetValueOrDefault(key);

    /// <summary>False when its name is taken.</summary>
    public bool TryAdd(CDData countdown)
    {
        if (!byKey.TryAdd(countdown.CDKey, countdown))
            return false;
        var later = UserCDDataList.FindIndex(other => other.EndTime > countdown.EndTime);
        UserCDDataList.Insert(later < 0 ? UserCDDataList.Count : later, countdown);
        return true;
    }

    public void Remove(CDData countdown)
    {
        byKey.Remove(countdown.CDKey);
        UserCDDataList.Remove(countdown);
    }

    /// <summary>For after the end of one was changed.</summary>
    public void Sort() => UserCDDataList.Sort(static (one, other) => one.EndTime.CompareTo(other.EndTime));
}
