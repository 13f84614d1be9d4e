namespace CommonGameModule.User;

/// <summary>Dates of the device's clock as Unix time. This game has <c>DateTools</c> of its own.</summary>
public static class DateTools
{
    public static long GetCurrentTime_TotalMilliseconds() => ConvertDateTimeToTotalMilliseconds(Time.LocalNow);

    /// <param name="date">As the device's clock shows it.</param>
    public static long ConvertDateTimeToTotalMilliseconds(DateTime date)
        => (long)(date - TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, Time.LocalZone)).TotalMilliseconds;
}
