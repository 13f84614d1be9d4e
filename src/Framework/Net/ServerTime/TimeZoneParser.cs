namespace CommonGameModule.TimeUtility;

/// <summary>Finds the time zone that a server names, such as "Asia/Shanghai".</summary>
public static class TimeZoneParser
{
    private static readonly Dictionary<string, string> zoneIdByName = TimeZoneNames.NamesByZoneId
        .SelectMany(static zone => zone.Names, static (zone, name) => (name, zone.Id))
        .ToDictionary(static entry => entry.name, static entry => entry.Id);

    // Defined here, because a device may have no data about time zones, or different data. A server in any other zone is treated as if it used UTC.
    private static readonly string[] zoneDefinitions =
    [
        "China Standard Time;480;(UTC+08:00) 北京，重庆，香港特别行政区，乌鲁木齐;中国标准时间;中国标准时间;;",
    ];

    /// <summary>Returns the time zone with this name; UTC if the zone is not defined here.</summary>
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
