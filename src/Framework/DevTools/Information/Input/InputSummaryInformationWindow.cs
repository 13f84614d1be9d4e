namespace CommonGameModule.Debugger;

/// <summary>Shows the state of the mouse and the keyboard.</summary>
public sealed class InputSummaryInformationWindow() : InformationWindow(new InformationSection("Input Summary Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        .. InformationRow.CreateConstantRows(false, "Back Button Leaves App"),
        .. InformationRow.CreateConstantRows("Unknown", "Device Orientation"),
        new("Mouse Present", static () => Runtime.Current.Device.Platform == PlatformKind.Desktop),
        new("Mouse Position", static () => Gui.MousePosition),
        new("Mouse Scroll Delta", static () => WheelDelta),
        new("Any Key", static () => Input.HeldKeys.Count > 0 || Touches.Any()),
        new("Any Key Down", static () => Input.KeyEvents.Any(static key => key is { IsDown: true, IsRepeat: false })
            || Touches.Any(static touch => touch.Phase == TouchPhase.Began)),
        new("Input String", static () => Input.TypedText),
        .. InformationRow.CreateConstantRows(false, "IME Is Selected"),
        .. InformationRow.CreateConstantRows("", "IME Composition Mode"),
        .. InformationRow.CreateConstantRows(false, "Compensate Sensors"),
        .. InformationRow.CreateConstantRows(Vector2.Zero, "Composition Cursor Position"),
        .. InformationRow.CreateConstantRows("", "Composition String"),
    ];

    protected override bool ShouldRefreshNow
        => WheelDelta != 0 || Input.KeyEvents.Count > 0 || Input.TypedText.Length > 0 || Input.Touches.Count + Gui.Touches.Count > 0;

    private static IEnumerable<Touch> Touches => Input.Touches.Concat(Gui.Touches);

    private static float WheelDelta => Input.WheelDelta + Gui.WheelDelta;
}
