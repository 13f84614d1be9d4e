namespace CommonGameModule.Debugger;

/// <summary>Shows the values of the acceleration sensor.</summary>
public sealed class InputAccelerationInformationWindow() : InformationWindow(new InformationSection("Input Acceleration Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Acceleration", static () => Accelerations.LastOrDefault().Value),
        new("Acceleration Event Count", static () => Accelerations.Count),
        new("Acceleration Events", static () => string.Join("; ", Accelerations.Select(static one => $"{one.Value}, {one.Seconds}"))),
    ];

    private static IReadOnlyList<(Vector3 Value, float Seconds)> Accelerations => Runtime.Current.Device.Accelerations;
}
