namespace Proj_pavik;

/// <summary>An effect on a ship: at once, for a time, or whenever something happens. Whoever holds one has a copy and changes it.</summary>
/// <remarks>Nothing reads Des and Effect.</remarks>
public sealed class HighAction : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string name = "";

    public string Des = "";

    /// <summary>Without one it is not shown among the buffs.</summary>
    public string icon = "";

    /// <summary>0 acts on the ship that holds it, others on the one that caused the event.</summary>
    public int Target;

    public Determine? Determine;
    public BuffDurationType buffDurationType;
    public bool IsDebuff;

    /// <summary>Seconds, -1 without end; or how often it can be used.</summary>
    public float Duration;

    /// <summary>Seconds between two runs.</summary>
    public float TriggerDelay;

    /// <summary>What makes it act.</summary>
    public EventEnum TriggerTime;

    /// <summary>What uses it up.</summary>
    public EventEnum ConsumeTime;

    public BaseAction[] BaseActions = [];
    public BaseAction[] AddActions = [];
    public BaseAction[] RemoveActions = [];
    public string Effect = "";
    public float LeftTime;
    public float PassTime;
}
