namespace CommonGameModule.Debugger;

/// <summary>Shows the values of the compass.</summary>
public sealed class InputCompassInformationWindow() : SensorInformationWindow(new InformationSection("Input Compass Information", Rows), Find)
{
    private static readonly InformationRow[] Rows =
    [
        new("Enabled", static () => Find().IsOn),
        .. CreateSensorValueRows(Find, "Heading Accuracy", "Magnetic Heading", "Raw Vector", "Timestamp", "True Heading"),
    ];

    private static DeviceSensor Find() => Runtime.Current.Device.Compass;
}
