namespace Proj_pavik;

/// <summary>An answer that the player can choose in an event of the explore mode.</summary>
public sealed class EventOption : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Des = "";

    /// <summary>The effects of the answer, in the order in which they are carried out.</summary>
    public EAction[] action = [];
}
