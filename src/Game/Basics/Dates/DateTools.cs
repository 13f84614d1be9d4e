namespace Proj_pavik;

/// <summary>The game's clock, and durations as text.</summary>
/// <remarks>
/// Timestamps are seconds since 1970 in the player's local time, so that a new day in them begins at the player's midnight.
/// Only members with "UTC" in their names use Unix time.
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

    /// <summary>Returns the timestamp of a date. A date that isn't marked as UTC counts as local time.</summary>
    public static long ConvertDateTimeToLong_Local(DateTime date)
        => ToUnixSeconds(date.Kind == DateTimeKind.Utc ? TimeZoneInfo.ConvertTimeFromUtc(date, Time.LocalTimeZone) : date);

    /// <summary>Returns the Unix time of a date in UTC.</summary>
    /// <exception cref="ArgumentException">The date is marked as local.</exception>
    public static long ConvertDateTimeToLong_UTC(DateTime date)
        => date.Kind == DateTimeKind.Local
            ? throw new ArgumentException("The date is marked as local, but should be in UTC.", nameof(date))
            : ToUnixSeconds(date);

    /// <summary>Converts seconds or milliseconds since 1970 to a date: a timestamp to local time, Unix time to UTC.</summary>
    public static DateTime StampToDatetime(long count, bool inMilliseconds)
        => inMilliseconds ? StartTime_UTC.AddMilliseconds(count) : StartTime_UTC.AddSeconds(count);

    /// <summary>Returns the timestamp of the last midnight.</summary>
    public static long GetNowZero() => ToUnixSeconds(GetNowDate());

    /// <summary>Returns a timestamp that lies this many days, hours, minutes and seconds after the last midnight.</summary>
    public static long GetNowZero(int days, int hours, int minutes, int seconds)
        => GetNowZero() + days * SecondsPerDay + hours * 3600 + minutes * 60 + seconds;

    /// <inheritdoc cref="GetNowZero(int, int, int, int)"/>
    public static long GetNowZeroOffset(int days, int hours, int minutes, int seconds) => GetNowZero(days, hours, minutes, seconds);

    /// <summary>Returns the timestamp of the midnight at which a timestamp's day began.</summary>
    public static long GetZeroToday(long timestamp) => timestamp / SecondsPerDay * SecondsPerDay;

    /// <summary>Returns whether more than <paramref name="duration"/> seconds have passed since the start.</summary>
    public static bool CheckPassTime(long start, int duration) => start + duration < GetCurrentTotalSecond_Long();

    /// <summary>Writes a duration as "01:02:05"; from one day on as "5 d 14 h" in the player's language.</summary>
    public static string FormatToDay(long seconds) => FormatDaysAndHours(seconds) ?? $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Writes a duration as <see cref="FormatToDay"/> does, but with fewer digits: "1:02:05".</summary>
    public static string SetLeftTime(long seconds) => FormatDaysAndHours(seconds) ?? $"{seconds / 3600}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Writes a duration without seconds, in the player's language: "5m", "1h" or "1h5m"; from one day on as "5 d 14 h".</summary>
    public static string SecondToHoursWithoutSecond(long seconds) => FormatDaysAndHours(seconds) ?? (seconds / 3600, seconds / 60 % 60) switch
    {
        (0, var minutes) => FormatLocalisedText("FormatTime_Minutes", minutes),
        (var hours, 0) => FormatLocalisedText("FormatTime_Hours", hours),
        var (hours, minutes) => FormatLocalisedText("FormatTime_HoursMinutes", hours, minutes),
    };

    // Never converts between local time and UTC, whatever DateTime.Kind says.
    private static long ToUnixSeconds(DateTime date) => (date - StartTime).Ticks / TimeSpan.TicksPerSecond;

    private static string? FormatDaysAndHours(long seconds) => (seconds / SecondsPerDay, seconds % SecondsPerDay / 3600) switch
    {
        ( < 1, _) => null,
        (var days, 0) => FormatLocalisedText("FormatTime_Days", days),
        var (days, hours) => FormatLocalisedText("FormatTime_Day", days, hours),
    };

    private static string FormatLocalisedText(string key, params object[] counts) => FerroxEntry.GetModule<LangModule>().GetFormat(key, counts);
}
