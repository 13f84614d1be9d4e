namespace Proj_pavik;

/// <summary>An answer to an event.</summary>
public sealed class EventOption : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Des = "";

    /// <summary>What it does, in this order.</summary>
    public EAction[] action = [];
}
