namespace Pavik.Engine;

/// <summary>Something that measures where the device is or how it lies, such as a compass; desktops have none.</summary>
public sealed class DeviceSensor
{
    private readonly Dictionary<string, object> readings = [];

    /// <summary>Whether the device has this sensor, and lets the game use it.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>Whether the sensor measures; stays off if the device has none.</summary>
    public bool IsOn
    {
        get => field && IsAvailable;
        set;
    }

    /// <summary>The last measurements, by name; an empty text for those that never came.</summary>
    public object this[string name]
    {
        get => readings.GetValueOrDefault(name, "");
        set => readings[name] = value;
    }
}
