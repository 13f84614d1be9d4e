namespace CommonGameModule.Debugger;

/// <summary>Shows the geographical position of the device.</summary>
public sealed class InputLocationInformationWindow() : SensorInformationWindow(new InformationSection("Input Location Information", Rows), GetLocationSensor)
{
    private static readonly InformationRow[] Rows =
    [
        new("Is Enabled By User", static () => GetLocationSensor().IsAvailable),
        new("Status", static () => GetLocationSensor().IsOn ? "Running" : "Stopped"),
        .. CreateSensorValueRows(GetLocationSensor, "Horizontal Accuracy", "Vertical Accuracy", "Longitude", "Latitude", "Altitude", "Timestamp"),
    ];

    private static DeviceSensor GetLocationSensor() => Runtime.Current.Device.LocationSensor;
}
