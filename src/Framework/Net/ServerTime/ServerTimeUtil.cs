namespace CommonGameModule.TimeUtility;

/// <summary>The server's local time, and how long it is until the server begins a new day or week.</summary>
public static class ServerTimeUtil
{
    private const int DaysPerWeek = 7;

    // Calculations with later times could exceed the range of DateTime.
    private const long MaxTimestamp = 200_000_000_000_000;

    /// <summary>The session's clock in milliseconds since 1970 in UTC; it stands at 0 until a session sets it.</summary>
    public static Func<long> SessionClock
    {
        get => Settings.Clock;
        set => Settings.Clock = value;
    }

    private static ServerTimeSettings Settings => PerGame<ServerTimeSettings>.Instance;

    /// <summary>Whether this is a possible time in milliseconds since 1970.</summary>
    public static bool IsValidTimestamp(long milliseconds) => milliseconds is > 0 and < MaxTimestamp;

    public static void SetTimeZoneStartTime(TimeZoneInfo zone)
    {
        Settings.Zone = zone;
        Settings.LocalEpoch = DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, zone), DateTimeKind.Unspecified);
    }

    /// <summary>How far the server's time zone is from UTC, without daylight saving time.</summary>
    public static TimeSpan GetServerUtcOffset() => Settings.Zone.BaseUtcOffset;

    public static long GetServerTimeStampMilliSeconds() => SessionClock();

    public static int GetServerTimeStampSecond() => (int)(GetServerTimeStampMilliSeconds() / 1000);

    public static DateTime GetServerDateTime() => Settings.LocalEpoch.AddMilliseconds(GetServerTimeStampMilliSeconds());

    /// <summary>Returns the milliseconds until the next of the given hours of the server's day; 0 if the array is empty.</summary>
    public static long GetServerNearHoursRemainTime(int[] hours)
    {
        var now = GetServerDateTime();
        var nearest = 0L;
        foreach (var hour in hours)
        {
            var remaining = MillisecondsBetween(now, GetNextTimeAtHour(hour, now));
            if (remaining > 0 && (nearest == 0 || remaining < nearest))
                nearest = remaining;
        }

        return nearest;
    }

    /// <summary>Returns the milliseconds until this day of the week begins. Today does not count, because it has already begun.</summary>
    /// <param name="weekDay">1 for Monday to 7 for Sunday.</param>
    public static long GetServerRefreshWeekDayRemainTime(int weekDay)
    {
        var now = GetServerDateTime();
        var today = now.DayOfWeek == DayOfWeek.Sunday ? DaysPerWeek : (int)now.DayOfWeek;
        var day = now.Date.AddDays(weekDay - today);
        return MillisecondsBetween(now, day > now ? day : day.AddDays(DaysPerWeek));
    }

    private static DateTime GetNextTimeAtHour(int hour, DateTime now)
    {
        var time = now.Date.AddHours(hour == 0 ? 24 : hour);
        // In summer time the result is one hour earlier, so that the player's own clock shows the same hour all year.
        if (Time.LocalTimeZone.IsDaylightSavingTime(time))
            time = time.AddHours(-1);
        return time > now ? time : time.AddHours(24);
    }

    private static long MillisecondsBetween(DateTime from, DateTime to) => (to - from).Ticks / TimeSpan.TicksPerMillisecond;

    private sealed class ServerTimeSettings
    {
        public Func<long> Clock = static () => 0;
        public TimeZoneInfo Zone = TimeZoneInfo.Utc;

        // What the server's local clock showed when it was midnight on 1 January 1970 in UTC.
        public DateTime LocalEpoch = new(1970, 1, 1);
    }
}
