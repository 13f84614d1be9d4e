namespace Proj_pavik;

/// <summary>The game's clock, and durations as text.</summary>
/// <remarks>
/// A timestamp counts the seconds that a clock on the wall has shown since 1970, so that whole days of it begin at the player's midnight.
/// Unix time is only where "UTC" stands.
/// </remarks>
public static class DateTools
{
    public static readonly DateTime StartTime = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Local);
    public static readonly DateTime StartTime_UTC = DateTime.UnixEpoch;

    private const int SecondsPerDay = 86_400;

    public static DateTime GetUTCNow() => Time.UtcNow;

    public static DateTime GetNow() => DateTime.SpecifyKind(Time.LocalNow, DateTimeKind.Local);

    public static DateTime GetNowDate() => GetNow().Date;

    public static long GetCurrentTotalSecond_Long() => ConvertDateTimeToLong_Local(Time.UtcNow);

    public static long GetCurrentTotalSecond_UTC() => ConvertDateTimeToLong_UTC(Time.UtcNow);

    /// <summary>The timestamp of a moment; a date that is not marked as UTC is what the wall clock shows.</summary>
    public static long ConvertDateTimeToLong_Local(DateTime date)
        => SecondsTo(date.Kind == DateTimeKind.Utc ? TimeZoneInfo.ConvertTimeFromUtc(date, Time.LocalZone) : date);

    /// <summary>The Unix time of a date in UTC.</summary>
    /// <exception cref="ArgumentException">The date is marked as local.</exception>
    public static long ConvertDateTimeToLong_UTC(DateTime date)
        => date.Kind == DateTimeKind.Local ? throw new ArgumentException("A local date has no place in UTC.", nameof(date)) : SecondsTo(date);

    /// <summary>The date that a count since 1970 stands for; of a timestamp, what the wall clock shows.</summary>
    public static DateTime StampToDatetime(long count, bool inMilliseconds)
        => inMilliseconds ? StartTime_UTC.AddMilliseconds(count) : StartTime_UTC.AddSeconds(count);

    /// <summary>The timestamp of today's midnight.</summary>
    public static long GetNowZero() => SecondsTo(GetNowDate());

    /// <summary>The timestamp so long after today's midnight.</summary>
    public static long GetNowZero(int days, int hours, int minutes, int seconds)
        => GetNowZero() + days * SecondsPerDay + hours * 3600 + minutes * 60 + seconds;

    /// <inheritdoc cref="GetNowZero(int, int, int, int)"/>
    public static long GetNowZeroOffset(int days, int hours, int minutes, int seconds) => GetNowZero(days, hours, minutes, seconds);

    /// <summary>The midnight with which the timestamp's day begins.</summary>
    public static long GetZeroToday(long timestamp) => timestamp / SecondsPerDay * SecondsPerDay;

    /// <summary>Whether so many seconds have gone by since the timestamp.</summary>
    public static bool CheckPassTime(long start, int duration) => start + duration < GetCurrentTotalSecond_Long();

    /// <summary>"01:02:05", and from one day on "5 d 14 h" in the player's language, as all long times are written.</summary>
    public static string FormatToDay(long seconds) => WriteDays(seconds) ?? $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>The same where there is little room: "1:02:05".</summary>
    public static string SetLeftTime(long seconds) => WriteDays(seconds) ?? $"{seconds / 3600}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>The same without seconds, all of it in the player's language: "5m", "1h" or "1h5m".</summary>
    public static string SecondToHoursWithoutSecond(long seconds) => WriteDays(seconds) ?? (seconds / 3600, seconds / 60 % 60) switch
    {
        (0, var minutes) => Write("FormatTime_Minutes", minutes),
        (var hours, 0) => Write("FormatTime_Hours", hours),
        var (hours, minutes) => Write("FormatTime_HoursMinutes", hours, minutes),
    };

    // Dates are compared by what they show, whatever they are marked as.
    private static long SecondsTo(DateTime date) => (date - StartTime).Ticks / TimeSpan.TicksPerSecond;

    private static string? WriteDays(long seconds) => (seconds / SecondsPerDay, seconds % SecondsPerDay / 3600) switch
    {
        ( < 1, _) => null,
        (var days, 0) => Write("FormatTime_Days", days),
        var (days, hours) => Write("FormatTime_Day", days, hours),
    };

    private static string Write(string key, params object[] counts) => FerroxEntry.GetModule<LangModule>().GetFormat(key, counts);
}
