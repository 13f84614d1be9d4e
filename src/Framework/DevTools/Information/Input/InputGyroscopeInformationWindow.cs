namespace CommonGameModule.Debugger;

/// <summary>Shows the values of the gyroscope: how the device is held and turned.</summary>
public sealed class InputGyroscopeInformationWindow() : SensorInformationWindow(new InformationSection("Input Gyroscope Information", Rows), Find)
{
    private static readonly InformationRow[] Rows =
    [
        new("Enabled", static () => Find().IsOn),
        .. CreateSensorValueRows(Find, "Update Interval", "Attitude", "Gravity", "Rotation Rate", "Rotation Rate Unbiased", "User Acceleration"),
    ];

    private static DeviceSensor Find() => Runtime.Current.Device.Gyroscope;
}
