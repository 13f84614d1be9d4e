namespace CommonGameModule.Debugger;

/// <summary>Shows all touches of the screen, including those on the console.</summary>
public sealed class InputTouchInformationWindow() : InformationWindow(new InformationSection("Input Touch Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Touch Supported", static () => Runtime.Current.Device.HasTouchScreen),
        .. InformationRow.CreateConstantRows(false, "Touch Pressure Supported", "Stylus Touch Supported"),
        .. InformationRow.CreateConstantRows(true, "Simulate Mouse With Touches"),
        new("Multi Touch Enabled", static () => Input.IsMultiTouchOn),
        new("Touch Count", static () => Input.Touches.Count + Gui.Touches.Count),
        new("Touches", static () => string.Join("; ", Input.Touches.Concat(Gui.Touches).Select(FormatTouch))),
    ];

    protected override bool ShouldRefreshNow => Input.Touches.Count + Gui.Touches.Count > 0;

    // Position, movement, raw position (here the same as the position), pressure (1 until the touch ends, as it is not measured) and phase.
    private static string FormatTouch(Touch touch) => $"{touch.Position}, {touch.Delta}, {touch.Position}, {(touch.HasEnded ? 0 : 1)}, {touch.Phase}";
}
