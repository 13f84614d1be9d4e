namespace CommonGameModule.TimeUtility;

/// <summary>Finds the time zone that a server names, such as "Asia/Shanghai".</summary>
public static class TimeZoneParser
{
    private static readonly Dictionary<string, string> zoneIdByName = TimeZoneNames.ById
        .SelectMany(static zone => zone.Names, static (zone, name) => (name, zone.Id))
        .ToDictionary(static entry => entry.name, static entry => entry.Id);

    // Brought along, since a device may know no zones or others. Servers elsewhere count in UTC until their zone is added here.
    private static readonly string[] zoneDefinitions =
    [
        "China Standard Time;480;(UTC+08:00) 北京，重庆，香港特别行政区，乌鲁木齐;中国标准时间;中国标准时间;;",
    ];

    /// <summary>UTC for every name without a definition.</summary>
    public static TimeZoneInfo CreateZoneInfo(string name)
    {
        if (!zoneIdByName.TryGetValue(name, out var id)
            || Array.Find(zoneDefinitions, line => line.AsSpan(0, line.IndexOf(';')).SequenceEqual(id)) is not { } definition)
            return TimeZoneInfo.Utc;
        var zone = TimeZoneInfo.FromSerializedString(definition);
        CLog.LogByColor(new Color(0, 0, 1), "FindTimeZoneInfo:" + zone.DisplayName);
        return zone;
    }
}
