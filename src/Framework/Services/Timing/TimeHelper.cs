using System.Collections;
using System.Globalization;

namespace Ferrox;

/// <summary>Timestamps and dates, durations as text, and calls after a while.</summary>
/// <remarks>Timestamps count from <see cref="TimeModule.DefaultStartTime"/>, and dates are taken as they stand, without a zone.</remarks>
public static class TimeHelper
{
    private const int SecondsPerDay = 86_400;
    private static readonly int[] SharedParts = new int[4];

    public static int ToTimestamp(DateTime date) => (int)(date - TimeModule.DefaultStartTime).TotalSeconds;

    /// <summary>In milliseconds.</summary>
    public static long ToTimestampLong(DateTime date) => (long)(date - TimeModule.DefaultStartTime).TotalMilliseconds;

    public static DateTime ToDateTime(int seconds) => TimeModule.DefaultStartTime.AddSeconds(seconds);

    public static DateTime ToDateTime(long milliseconds) => TimeModule.DefaultStartTime.AddMilliseconds(milliseconds);

    /// <summary>Weekday, month, day and year.</summary>
    public static string ToDateTimeString(int seconds) => ToDateTime(seconds).ToString("D");

    /// <inheritdoc cref="ToDateTimeString(int)"/>
    public static string ToDateTimeString(long milliseconds) => ToDateTime(milliseconds).ToString("D");

    /// <summary>The date in full, and the time.</summary>
    public static string ToLongTimeString(int seconds) => ToDateTime(seconds).ToString("F");

    /// <inheritdoc cref="ToLongTimeString(int)"/>
    public static string ToLongTimeString(long milliseconds) => ToDateTime(milliseconds).ToString("F");

    /// <summary>"1:02:05"; the hours go on beyond a day.</summary>
    public static string ToHHMMSS(int seconds) => $"{seconds / 3600}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>"01h02m05s", and from one day on "1d01h01m".</summary>
    public static string ToDDHHMMSS(int seconds)
    {
        var hoursAndMinutes = $"{seconds / 3600 % 24:00}h{seconds / 60 % 60:00}m";
        return seconds >= SecondsPerDay ? $"{seconds / SecondsPerDay}d{hoursAndMinutes}" : $"{hoursAndMinutes}{seconds % 60:00}s";
    }

    /// <summary>Days, hours, minutes and seconds, in an array that the next call fills anew.</summary>
    public static int[] ToDDHHMMSSByArray(int seconds)
    {
        SharedParts[0] = seconds / SecondsPerDay;
        SharedParts[1] = seconds / 3600 % 24;
        SharedParts[2] = seconds / 60 % 60;
        SharedParts[3] = seconds % 60;
        return SharedParts;
    }

    /// <summary>"5.042", and from one minute on "1:05.042".</summary>
    public static string MSecondToString(int milliseconds) => milliseconds < 60_000
        ? $"{milliseconds / 1000}.{milliseconds % 1000:000}"
        : $"{milliseconds / 60_000}:{milliseconds / 1000 % 60:00}.{milliseconds % 1000:000}";

    /// <summary>"03:07" of minutes and seconds; empty when there are none.</summary>
    public static string ToMMSS(int[]? minutesAndSeconds)
        => minutesAndSeconds is null or [] ? "" : $"{minutesAndSeconds[0]:00}:{minutesAndSeconds[1]:00}";

    /// <summary>The form in which the platform takes the time of a notification.</summary>
    public static string ToSDKNotificationformat(DateTime date) => date.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>So long from now; negative parts do not count.</summary>
    public static string ToSDKNotificationData(float days, float hours, float minutes, float seconds) => ToSDKNotificationformat(Time.LocalNow
        .AddDays(Math.Max(0, days)).AddHours(Math.Max(0, hours)).AddMinutes(Math.Max(0, minutes)).AddSeconds(Math.Max(0, seconds)));

    /// <summary>At that time of the day, so many days from today.</summary>
    public static string ToSDKNotificationFixedData(int days, int hour, int minute, int second)
        => ToSDKNotificationformat(Time.LocalNow.Date.AddDays(Math.Max(0, days)).Add(new TimeSpan(hour, minute, second)));

    /// <summary>Calls once after so many scaled seconds, in a later frame, unless the game is left before.</summary>
    public static void Delay(float seconds, Action callback)
    {
        UpdateManager.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            callback();
        }
    }
}
