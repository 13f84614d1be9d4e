namespace Proj_pavik;

/// <summary>
/// An effect on a ship, such as a buff: it acts at once, for some time, or whenever a certain event happens.
/// Each ship has its own copy of the row, because the values change while the action lasts.
/// </summary>
/// <remarks>Nothing reads Des and Effect.</remarks>
public sealed class HighAction : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string name = "";

    public string Des = "";

    /// <summary>The icon in the list of active buffs; without an icon, the buff isn't listed.</summary>
    public string icon = "";

    /// <summary>0 if the action affects the ship that has it; any other number if it affects the ship that caused the event.</summary>
    public int Target;

    public Determine? Determine;
    public BuffDurationType buffDurationType;
    public bool IsDebuff;

    /// <summary>How many seconds the action lasts, or how often it can be used; -1 means without end.</summary>
    public float Duration;

    /// <summary>The seconds that must pass between two effects of the action.</summary>
    public float TriggerDelay;

    /// <summary>The event that triggers the action.</summary>
    public EventEnum TriggerTime;

    /// <summary>The event that uses up the action: each time it happens, one of the uses in <see cref="Duration"/> is gone.</summary>
    public EventEnum ConsumeTime;

    public BaseAction[] BaseActions = [];
    public BaseAction[] AddActions = [];
    public BaseAction[] RemoveActions = [];
    public string Effect = "";
    public float LeftTime;
    public float PassTime;
}
