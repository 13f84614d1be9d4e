/*
 * Fills one section with rows about the screen, the window and the display modes. Live rows hold
 * delegates that read Screen, AppSetting or the runtime's window when a value is requested, and
 * small helpers turn lengths, modes, cutouts and the sleep timeout into text. The other rows are
 * constants that do not depend on the device.
 */
namespace CommonGameModule.Debugger;

/// <summary>Shows the size of the game's screen, and facts about the physical display.</summary>
public sealed class ScreenInformationWindow() : InformationWindow(new InformationSection("Screen Information", Rows))
{
    private const int SystemSleepTimeout = -2;
    private const int NeverSleepTimeout = -1;

    private static readonly InformationRow[] Rows =
    [
        new("Current Resolution", static () => GetResolutionString(Window.DisplayMode)),
        new("Screen Width", static () => GetLengthString(Screen.Width)),
        new("Screen Height", static () => GetLengthString(Screen.Height)),
        new("Screen DPI", static () => Screen.Dpi.ToString("F2")),
        .. InformationRow.CreateConstantRows("Portrait", "Screen Orientation"),
        new("Is Full Screen", static () => Window.IsFullScreen),
        new("Full Screen Mode", static () => Window.IsFullScreen ? "FullScreenWindow" : "Windowed"),
        new("Sleep Timeout", static () => GetSleepTimeoutDescription(Screen.SleepTimeout)),
        .. InformationRow.CreateConstantRows("0.00", "Brightness"),
        .. InformationRow.CreateConstantRows(true, "Cursor Visible"),
        .. InformationRow.CreateConstantRows("None", "Cursor Lock State"),
        .. InformationRow.CreateConstantRows(false, "Auto Landscape Left", "Auto Landscape Right", "Auto Portrait", "Auto Portrait Upside Down"),
        new("Safe Area", static () => Screen.SafeArea),
        new("Cutouts", static () => GetCutoutsString(Cutouts)),
        new("Support Resolutions", static () => GetResolutionsString(Window.OtherDisplayModes)),
    ];

    private static WindowInfo Window => Runtime.Current.Device.Window;

    /// <summary>
    /// Yields at most one rectangle, as wide as the screen and BangsPixel high, at the end of the Y
    /// range. With a 1080 x 2400 screen and 80 pixels it is (0, 2320, 1080, 80). Without IsBangs
    /// the array is empty, and the row's text is empty too.
    /// </summary>
    private static Rect[] Cutouts => AppSetting.IsBangs ? [new Rect(0, Screen.Height - AppSetting.BangsPixel, Screen.Width, AppSetting.BangsPixel)] : [];

    /// <summary>
    /// Takes pixels and converts them twice, to inches and to centimetres, each rounded to two
    /// decimals.
    /// </summary>
    private static string GetLengthString(int pixels)
        => $"{pixels} px / {Utility.Converter.GetInchesFromPixels(pixels):F2} in / {Utility.Converter.GetCentimetersFromPixels(pixels):F2} cm";

    private static string GetResolutionString(DisplayMode resolution) => $"{resolution.Width} x {resolution.Height} @ {resolution.RefreshRate}Hz";

    /// <summary>
    /// Joins modes like "1920 x 1080 @ 60Hz; 1280 x 720 @ 60Hz"; no modes give an empty string.
    /// </summary>
    private static string GetResolutionsString(IEnumerable<DisplayMode> resolutions) => string.Join("; ", resolutions.Select(GetResolutionString));

    private static string GetCutoutsString(IEnumerable<Rect> cutouts) => string.Join("; ", cutouts);

    /// <summary>
    /// Only -2 and -1 have names. Any other value is shown as the plain number, so 30 becomes "30".
    /// </summary>
    private static string GetSleepTimeoutDescription(int sleepTimeout) => sleepTimeout switch
    {
        SystemSleepTimeout => "System Setting",
        NeverSleepTimeout => "Never Sleep",
        _ => sleepTimeout.ToString(),
    };
}
