namespace Pavik.Engine;

public enum BatteryStatus
{
    Unknown,

    /// <summary>There is no battery.</summary>
    None,
    Discharging,
    Charging,
    Full,
}
