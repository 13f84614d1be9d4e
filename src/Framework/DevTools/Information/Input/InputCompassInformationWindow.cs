namespace CommonGameModule.Debugger;

/// <summary>Shows the values of the compass.</summary>
public sealed class InputCompassInformationWindow() : SensorInformationWindow(new InformationSection("Input Compass Information", Rows), GetCompass)
{
    private static readonly InformationRow[] Rows =
    [
        new("Enabled", static () => GetCompass().IsOn),
        .. CreateSensorValueRows(GetCompass, "Heading Accuracy", "Magnetic Heading", "Raw Vector", "Timestamp", "True Heading"),
    ];

    private static DeviceSensor GetCompass() => Runtime.Current.Device.Compass;
}
