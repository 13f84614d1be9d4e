using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Pavik.Engine;

/// <summary>Facts about the device on which the game runs. The program that owns the window can set them, and so can tests.</summary>
public sealed class DeviceInfo
{
    private const string IdFileName = "DeviceId.txt";
    private const int IdLength = 32;

    private string? id;
    private bool isIdUnsaved;
    private Reachability? reachability;
    private Reachability lastReachability;
    private float nextReachabilityCheckTime = float.NegativeInfinity;

    /// <summary>The name of the operating system in the names of folders.</summary>
    public static string SystemName { get; } = FindSystemName();

    public PlatformKind Platform { get; set; } = PlatformKind.Desktop;

    /// <summary>The device's id: a text that nobody can guess, and that stays the same as long as the saved data is kept.</summary>
    public string Id
    {
        get => id ??= LoadOrCreateId();
        set
        {
            id = value;
            isIdUnsaved = false;
        }
    }

    /// <summary>Whether the next start will find the same id; not if its file can be neither read nor written.</summary>
    public bool IsIdPersistent => Id.Length > 0 && !isIdUnsaved;

    public string Name { get; set; } = Environment.MachineName;

    public string Model { get; set; } = $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>The operating system and its version.</summary>
    public string SystemDescription { get; set; } = RuntimeInformation.OSDescription;

    /// <summary>The user's language and country, such as zh-CN.</summary>
    public string Language { get; set; } = FindLanguage();

    /// <summary>The time of the device's wall clock. If it is set, the clock goes on from there; the game reads it through <see cref="Time"/>.</summary>
    public DateTime UtcNow
    {
        get => Time.UtcNow;
        set => Runtime.Current.Clock.UtcNow = value;
    }

    public TimeZoneInfo LocalTimeZone
    {
        get => Time.LocalTimeZone;
        set => Runtime.Current.Clock.LocalTimeZone = value;
    }

    public int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public string ProcessorName { get; set; } = ProcessorInfo.Name;

    public int ProcessorCount { get; set; } = Environment.ProcessorCount;

    /// <summary>The speed of the processor; 0 when the device cannot tell.</summary>
    public int ProcessorMegahertz { get; set; } = ProcessorInfo.Megahertz;

    public BatteryStatus BatteryStatus { get; set; }

    /// <summary>The charge of the battery, from 0 to 1; negative when the device cannot tell.</summary>
    public float BatteryLevel { get; set; } = -1;

    public GraphicsInfo Graphics { get; set; } = new();

    public WindowInfo Window { get; set; } = new();

    public bool HasTouchScreen { get; set; }

    public DeviceSensor LocationSensor { get; } = new();

    public DeviceSensor Gyroscope { get; } = new();

    public DeviceSensor Compass { get; } = new();

    /// <summary>Acceleration and the seconds it was measured for, since the last frame.</summary>
    public IReadOnlyList<(Vector3 Value, float Seconds)> Accelerations { get; set; } = [];

    /// <summary>How the device reaches the internet. This is looked up once a second at most, unless it was set.</summary>
    public Reachability Reachability
    {
        get => reachability ?? CheckReachability();
        set => reachability = value;
    }

    /// <summary>Brings battery, graphics, window and touch screen up to date; set by the program that owns the window.</summary>
    public Action Refresh { get; set; } = static () => { };

    /// <summary>Shows a web page outside the game; any other address is refused.</summary>
    public void OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
            Log.Warning($"The game opens no browser, because '{address}' is not a web address.");
        else if (Runtime.Current.Options.LinkOpener is { } open)
            open(page.AbsoluteUri);
        else
            Log.Info($"The game opens no browser in this run; otherwise it would show {page.AbsoluteUri}");
    }

    private static string FindSystemName()
    {
        if (OperatingSystem.IsWindows())
            return "Windows";
        return OperatingSystem.IsMacOS() ? "OSX" : "Linux";
    }

    // If .NET's globalization is turned off, the culture has no name. The first of these variables that is set still tells the language, as in zh_CN.UTF-8.
    private static string FindLanguage()
    {
        string?[] names = [CultureInfo.InstalledUICulture.Name, .. new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)];
        return names.FirstOrDefault(static name => name?.Length > 0)?.Split('.')[0].Replace('_', '-') ?? "";
    }

    // Asks the system only once a second, because each question takes half a millisecond, too much for every frame.
    private Reachability CheckReachability()
    {
        if (Time.RealSeconds < nextReachabilityCheckTime)
            return lastReachability;
        nextReachabilityCheckTime = Time.RealSeconds + 1;
        return lastReachability = NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalNetwork : Reachability.None;
    }

    private string LoadOrCreateId()
    {
        if (DataFiles.Read(IdFileName) is { } kept)
        {
            var known = Encoding.Latin1.GetString(kept);
            if (known.Length == IdLength && known.All(char.IsAsciiHexDigit))
                return known;
            DataFiles.Quarantine(IdFileName, $"It does not hold {IdLength} hexadecimal digits, so the device gets a new id.");
        }

        // Not made from the run's seed: with the same seed, two players would get the same id.
        var fresh = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        isIdUnsaved = !DataFiles.Write(IdFileName, Encoding.UTF8.GetBytes(fresh));
        return fresh;
    }
}
