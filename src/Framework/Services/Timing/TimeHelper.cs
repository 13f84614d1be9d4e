using System.Collections;
using System.Globalization;

namespace Ferrox;

/// <summary>Converts timestamps and dates, writes durations as text, and calls back after a delay.</summary>
/// <remarks>Timestamps count from <see cref="TimeModule.DefaultStartTime"/>. Time zones are ignored.</remarks>
public static class TimeHelper
{
    private const int SecondsPerDay = 86_400;
    private static readonly int[] SharedDurationParts = new int[4];

    public static int ToTimestamp(DateTime date) => (int)(date - TimeModule.DefaultStartTime).TotalSeconds;

    /// <summary>The timestamp of a date in milliseconds.</summary>
    public static long ToTimestampLong(DateTime date) => (long)(date - TimeModule.DefaultStartTime).TotalMilliseconds;

    public static DateTime ToDateTime(int seconds) => TimeModule.DefaultStartTime.AddSeconds(seconds);

    public static DateTime ToDateTime(long milliseconds) => TimeModule.DefaultStartTime.AddMilliseconds(milliseconds);

    /// <summary>Writes the date with its weekday, month, day and year.</summary>
    public static string ToDateTimeString(int seconds) => ToDateTime(seconds).ToString("D");

    /// <inheritdoc cref="ToDateTimeString(int)"/>
    public static string ToDateTimeString(long milliseconds) => ToDateTime(milliseconds).ToString("D");

    /// <summary>Writes the date with its weekday, month, day and year, and the time.</summary>
    public static string ToLongTimeString(int seconds) => ToDateTime(seconds).ToString("F");

    /// <inheritdoc cref="ToLongTimeString(int)"/>
    public static string ToLongTimeString(long milliseconds) => ToDateTime(milliseconds).ToString("F");

    /// <summary>Writes hours, minutes and seconds, such as "1:02:05". There can be more than 24 hours.</summary>
    public static string ToHHMMSS(int seconds) => $"{seconds / 3600}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Writes a duration such as "01h02m05s", or "1d01h01m" from one day on.</summary>
    public static string ToDDHHMMSS(int seconds)
    {
        var hoursAndMinutes = $"{seconds / 3600 % 24:00}h{seconds / 60 % 60:00}m";
        return seconds >= SecondsPerDay ? $"{seconds / SecondsPerDay}d{hoursAndMinutes}" : $"{hoursAndMinutes}{seconds % 60:00}s";
    }

    /// <summary>The days, hours, minutes and seconds. The array is used again by the next call.</summary>
    public static int[] ToDDHHMMSSByArray(int seconds)
    {
        SharedDurationParts[0] = seconds / SecondsPerDay;
        SharedDurationParts[1] = seconds / 3600 % 24;
        SharedDurationParts[2] = seconds / 60 % 60;
        SharedDurationParts[3] = seconds % 60;
        return SharedDurationParts;
    }

    /// <summary>Writes seconds such as "5.042", or "1:05.042" from one minute on.</summary>
    public static string MSecondToString(int milliseconds) => milliseconds < 60_000
        ? $"{milliseconds / 1000}.{milliseconds % 1000:000}"
        : $"{milliseconds / 60_000}:{milliseconds / 1000 % 60:00}.{milliseconds % 1000:000}";

    /// <summary>Writes minutes and seconds, such as "03:07"; empty if the array is null or empty.</summary>
    public static string ToMMSS(int[]? minutesAndSeconds)
        => minutesAndSeconds is null or [] ? "" : $"{minutesAndSeconds[0]:00}:{minutesAndSeconds[1]:00}";

    /// <summary>Writes a date in the form that the platform expects for notifications.</summary>
    public static string ToSDKNotificationformat(DateTime date) => date.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>Adds a span to the present time, and writes the result in the form for notifications. Negative values are ignored.</summary>
    public static string ToSDKNotificationData(float days, float hours, float minutes, float seconds) => ToSDKNotificationformat(Time.LocalNow
        .AddDays(Math.Max(0, days)).AddHours(Math.Max(0, hours)).AddMinutes(Math.Max(0, minutes)).AddSeconds(Math.Max(0, seconds)));

    /// <summary>Writes a time of the day, the given number of days from today, in the form for notifications.</summary>
    public static string ToSDKNotificationFixedData(int days, int hour, int minute, int second)
        => ToSDKNotificationformat(Time.LocalNow.Date.AddDays(Math.Max(0, days)).Add(new TimeSpan(hour, minute, second)));

    /// <summary>Calls back once after this many scaled seconds, unless the player leaves the game before that.</summary>
    public static void Delay(float seconds, Action callback)
    {
        UpdateManager.Instance.StartRoutine(WaitAndCall());

        IEnumerator WaitAndCall()
        {
            yield return Wait.Seconds(seconds);
            callback();
        }
    }
}
