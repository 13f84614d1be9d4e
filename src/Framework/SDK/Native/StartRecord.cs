using System.Globalization;

namespace VexaSDK;

/// <summary>What a desktop remembers of the program's starts; one counts when somebody first asks, which every start of the game does.</summary>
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

    /// <summary>With this one.</summary>
    public int Count { get; }

    /// <summary>Since the first start.</summary>
    public int Days => Math.Max(0, (Time.LocalNow.Date - firstDay).Days);
}
