using System.Globalization;

namespace VexaSDK;

/// <summary>The number of starts on a desktop, and the date and version of the first one. The first access counts the present start.</summary>
internal sealed class LaunchRecord
{
    private const string FirstLaunchDateKey = "FirstLaunch";
    private const string FirstVersionKey = "FirstVersion";
    private const string LaunchCountKey = "StartNum";

    private static LaunchRecord? current;

    private readonly DateTime firstLaunchDate;

    private LaunchRecord()
    {
        if (!DateTime.TryParse(Preferences.GetText(FirstLaunchDateKey), CultureInfo.InvariantCulture, out firstLaunchDate))
            firstLaunchDate = Time.LocalNow.Date;
        FirstVersion = Preferences.GetText(FirstVersionKey, DesktopBridge.AppVersion);
        LaunchCount = Preferences.GetInt(LaunchCountKey) + 1;
        Preferences.Set(FirstLaunchDateKey, firstLaunchDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Preferences.Set(FirstVersionKey, FirstVersion);
        Preferences.Set(LaunchCountKey, LaunchCount);
        Preferences.Save();
    }

    public static LaunchRecord Current => current ??= new LaunchRecord();

    /// <summary>The version that was started first.</summary>
    public string FirstVersion { get; }

    /// <summary>The number of starts, including this one.</summary>
    public int LaunchCount { get; }

    /// <summary>The number of days since the first start.</summary>
    public int DaysSinceFirstLaunch => Math.Max(0, (Time.LocalNow.Date - firstLaunchDate).Days);
}
