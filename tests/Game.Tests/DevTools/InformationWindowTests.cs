/*
 * Reads the debugger's information windows as a player would see them and compares their rows with
 * values set on the device and the engine. ReadLines hands a window to the Panel component, runs
 * the game so that OnGui draws it, and collects the rows by title; AssertShown repeats this for a
 * list of values. The byte formatter and the console's saved layout are checked without ReadLines.
 */
using CommonGameModule.Debugger;

namespace Pavik.Game.Tests;

public sealed class InformationWindowTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly Panel panel = new SceneObject("panel").AddComponent<Panel>();

    public InformationWindowTests() => Utility.Converter.ScreenDpi = 400;

    private static DeviceInfo Device => Runtime.Current.Device;

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryInformationWindowShowsSomething()
    {
        // Finds the windows by type, so a new subclass is tested without being named here, but the
        // count below must be raised with it. Each needs a constructor without parameters.
        var windows = TypeCatalogue.Of(typeof(InformationWindow).Assembly).FindTypesDerivedFrom<InformationWindow>();
        Assert.Equal(16, windows.Count);
        Assert.All(windows, type => Assert.NotEmpty(ReadLines((InformationWindow)Activator.CreateInstance(type)!)));
        Assert.Equal(46, ReadLines(new GraphicsInformationWindow()).Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void DeviceValuesAreShownAsReadableText()
    {
        Device.Window = new WindowInfo { DisplayMode = new(2560, 1440, 60), OtherDisplayModes = [new(2560, 1440, 60), new(1280, 720, 50)] };
        var screen = ReadLines(new ScreenInformationWindow());
        Assert.Equal("2560 x 1440 @ 60Hz", screen["Current Resolution"]);
        Assert.Equal("2560 x 1440 @ 60Hz; 1280 x 720 @ 50Hz", screen["Support Resolutions"]);
        // With the 400 DPI from the constructor, 1080 / 400 = 2.70 inches, and 2.70 * 2.54 = 6.86
        // cm.
        Assert.Equal("1080 px / 2.70 in / 6.86 cm", screen["Screen Width"]);
        Assert.Equal("(x:0, y:0, width:1080, height:1920)", screen["Safe Area"]);
        // The row must hold an empty text and not null, because ReadLines drops null values and
        // this lookup would then throw.
        Assert.Equal("", screen["Cutouts"]);

        AssertShown<ScreenInformationWindow, int>(
            "Sleep Timeout",
            static seconds => Screen.SleepTimeout = seconds,
            (-2, "System Setting"),
            (-1, "Never Sleep"),
            (30, "30"));
        AssertShown<SystemInformationWindow, float>("Battery Level", static level => Device.BatteryLevel = level, (-1, "Unavailable"), (0.85f, "85%"));
        AssertShown<TimeInformationWindow, float>(
            "Time Scale",
            static scale => Time.Scale = scale,
            (0, "0 [Pause]"),
            (0.5f, "0.5 [Slower]"),
            (1, "1 [Normal]"),
            (2, "2 [Faster]"));
        AssertShown<GraphicsInformationWindow, (int, int)>("Shader Level", static version => Device.Graphics = new GraphicsInfo { OpenGLVersion = version },
            ((0, 0), "Shader Model 0.0"), ((4, 0), "Shader Model 4.5"), ((4, 6), "Shader Model 5.0"));
        // Stays last because it leaves the DPI at 0, with which no length can be converted. The
        // constructor sets it again for the next test.
        AssertShown<ScreenInformationWindow, float>("Screen Height", static dpi => Utility.Converter.ScreenDpi = dpi, (0, "You must set screen DPI first."));
    }

    [Fact]
    public void ASensorsValuesAreShownOnlyIfTheDeviceHasTheSensor()
    {
        var window = new InputCompassInformationWindow();
        Device.Compass["True Heading"] = 270;
        Device.Compass.IsOn = true;
        // The compass is on and has a heading, yet without IsAvailable all its other rows have no
        // value and are dropped by ReadLines.
        Assert.Equal(["Enabled"], ReadLines(window).Keys);
        Device.Compass.IsAvailable = true;
        Assert.Equal("270", ReadLines(window)["True Heading"]);
    }

    /// <summary>
    /// Units change at powers of 1024: 1,572,864 is 1.5 * 1024 * 1024. One byte below a gigabyte is
    /// still counted in megabytes and rounds up to 1024.00, and long.MaxValue, just under 2 to the
    /// power of 63, rounds to 8 exabytes.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 Bytes")]
    [InlineData(1024, "1.00 KB")]
    [InlineData(1_572_864, "1.50 MB")]
    [InlineData(1_073_741_823, "1024.00 MB")]
    [InlineData(long.MaxValue, "8.00 EB")]
    public void ByteCountsAreShownWithUnits(long bytes, string expected) => Assert.Equal(expected, SizeFormatter.Describe(bytes));

    [Fact]
    public void TheConsoleKeepsItsLayout()
    {
        // Stored before the console exists, so that it finds them when it starts. What is not
        // stored must keep its default, as the comparison with DefaultIconRect shows.
        Preferences.Set("Debugger.Icon.X", 300f);
        Preferences.Set("Debugger.Window.Scale", 2f);
        var console = new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        game.RunFrames();
        Assert.Equal(
            (DebuggerSystem.DefaultIconRect with { X = 300 }, DebuggerSystem.DefaultWindowRect, 2),
            (console.IconRect, console.WindowRect, console.WindowScale));

        // The flag takes the result of the selection, so a wrong path would leave the full window
        // closed and the sizes below unsaved.
        console.ShowFullWindow = console.SelectDebuggerWindow("Other/Settings");
        game.RunFrames(2);
        Assert.Equal((Screen.Width - 20, Screen.Height - 20), (Preferences.GetInt("Debugger.Window.Width"), Preferences.GetInt("Debugger.Window.Height")));
        console.ResetLayout();
        game.RunFrames(2);
        Assert.Equal((10, 1), (Preferences.GetInt("Debugger.Icon.X"), Preferences.GetInt("Debugger.Window.Scale")));
        Assert.Empty(game.Errors);
    }

    private void AssertShown<TWindow, TValue>(string title, Action<TValue> set, params (TValue Value, string Expected)[] cases)
        where TWindow : InformationWindow, new()
    {
        foreach (var (value, expected) in cases)
        {
            set(value);
            // Makes a new window for each value, so nothing remembered from the last case can be
            // shown.
            Assert.Equal(expected, ReadLines(new TWindow())[title]);
        }
    }

    private Dictionary<string, string> ReadLines(InformationWindow window)
    {
        window.OnEnter();
        panel.Window = window;
        game.RunFrames();
        // Titles must be unique among a window's rows with values, or ToDictionary throws.
        return window.Sections.SelectMany(static section => Enumerable.Range(0, section.RowCount).Select(index => section[index]))
            .Where(static line => line.Value is not null).ToDictionary(static line => line.Title, static line => line.Value!);
    }

    private sealed class Panel : Component
    {
        public IDebuggerWindow? Window { get; set; }

        protected internal override void OnGui() => Window?.OnDraw();
    }

    private sealed class SizeFormatter : ScrollableDebuggerWindowBase
    {
        /// <summary>
        /// Deriving from the window base gives access to its formatter; no instance is needed.
        /// </summary>
        public static string Describe(long bytes) => GetByteLengthString(bytes);

        protected override void DrawWindowContent() { }
    }
}
