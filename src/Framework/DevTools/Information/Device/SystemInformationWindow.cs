namespace CommonGameModule.Debugger;

/// <summary>Shows facts about the device and its operating system.</summary>
public sealed class SystemInformationWindow() : InformationWindow(new InformationSection("System Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Device Unique ID", static () => AppInfoManager.Instance.Dev_ID),
        new("Device Name", static () => Device.Name),
        new("Device Type", static () => Device.Platform),
        new("Device Model", static () => Device.Model),
        new("Processor Type", static () => Device.ProcessorName),
        new("Processor Count", static () => Device.ProcessorCount),
        new("Processor Frequency", static () => $"{Device.ProcessorMegahertz} MHz"),
        new("System Memory Size", static () => $"{Device.MemoryMegabytes} MB"),
        new("Operating System Family", static () => DeviceInfo.SystemName),
        new("Operating System", static () => Device.SystemDescription),
        new("Battery Status", static () => Device.BatteryStatus),
        new("Battery Level", static () => GetBatteryLevelString(Device.BatteryLevel)),
        .. InformationRow.CreateConstantRows(true, "Supports Audio"),
        new("Supports Location Service", static () => Device.LocationSensor.IsAvailable),
        new("Supports Accelerometer", static () => Device.Accelerations.Count > 0),
        new("Supports Gyroscope", static () => Device.Gyroscope.IsAvailable),
        new("Supports Vibration", static () => Device.Platform != PlatformKind.Desktop),
    ];

    private static DeviceInfo Device => Runtime.Current.Device;

    private static string GetBatteryLevelString(float level) => level < 0 ? "Unavailable" : level.ToString("P0");
}
