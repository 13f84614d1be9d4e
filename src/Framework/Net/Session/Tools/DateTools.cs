namespace CommonGameModule.User;

/// <summary>Converts dates of the device's clock to Unix time; this game has its own <c>DateTools</c> instead.</summary>
public static class DateTools
{
    public static long GetCurrentTime_TotalMilliseconds() => ConvertDateTimeToTotalMilliseconds(Time.LocalNow);

    /// <param name="date">A time as the device's clock shows it.</param>
    public static long ConvertDateTimeToTotalMilliseconds(DateTime date)
        => (long)(date - TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, Time.LocalTimeZone)).TotalMilliseconds;
}
