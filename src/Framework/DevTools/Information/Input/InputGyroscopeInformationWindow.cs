namespace CommonGameModule.Debugger;

/// <summary>Shows the values of the gyroscope: how the device is held and turned.</summary>
public sealed class InputGyroscopeInformationWindow() : SensorInformationWindow(new InformationSection("Input Gyroscope Information", Rows), GetGyroscope)
{
    private static readonly InformationRow[] Rows =
    [
        new("Enabled", static () => GetGyroscope().IsOn),
        .. CreateSensorValueRows(GetGyroscope, "Update Interval", "Attitude", "Gravity", "Rotation Rate", "Rotation Rate Unbiased", "User Acceleration"),
    ];

    private static DeviceSensor GetGyroscope() => Runtime.Current.Device.Gyroscope;
}
