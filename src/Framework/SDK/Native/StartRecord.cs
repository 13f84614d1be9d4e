using System.Globalization;

namespace VexaSDK;

/// <summary>The number of the program's starts on a desktop, and the date and version of the first one. The first access to this record counts the present start.</summary>
internal sealed class StartRecord
{
    private const string DayKey = "FirstLaunch";
    private const string VersionKey = "FirstVersion";
    private const string CountKey = "StartNum";

    private static StartRecord? current;

    private readonly DateTime firstDay;

    private StartRecord()
    {
        if (!DateTime.TryParse(Preferences.GetText(DayKey), CultureInfo.InvariantCulture, out firstDay))
            firstDay = Time.LocalNow.Date;
        FirstVersion = Preferences.GetText(VersionKey, DesktopBridge.Version);
        Count = Preferences.GetInt(CountKey) + 1;
        Preferences.Set(DayKey, firstDay.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Preferences.Set(VersionKey, FirstVersion);
        Preferences.Set(CountKey, Count);
        Preferences.Save();
    }

    public static StartRecord Current => current ??= new StartRecord();

    /// <summary>The version that was started first.</summary>
    public string FirstVersion { get; }

    /// <summary>The number of starts, including this one.</summary>
    public int Count { get; }

    /// <summary>The number of days since the first start.</summary>
    public int Days => Math.Max(0, (Time.LocalNow.Date - firstDay).Days);
}
