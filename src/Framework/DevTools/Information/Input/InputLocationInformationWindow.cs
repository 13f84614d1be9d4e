namespace CommonGameModule.Debugger;

/// <summary>Shows the geographical position of the device.</summary>
public sealed class InputLocationInformationWindow() : SensorInformationWindow(new InformationSection("Input Location Information", Rows), Find)
{
    private static readonly InformationRow[] Rows =
    [
        new("Is Enabled By User", static () => Find().IsAvailable),
        new("Status", static () => Find().IsOn ? "Running" : "Stopped"),
        .. CreateSensorValueRows(Find, "Horizontal Accuracy", "Vertical Accuracy", "Longitude", "Latitude", "Altitude", "Timestamp"),
    ];

    private static DeviceSensor Find() => Runtime.Current.Device.Location;
}
