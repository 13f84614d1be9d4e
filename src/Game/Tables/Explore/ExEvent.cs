namespace Proj_pavik;

/// <summary>An event that the player can meet on a flight in the explore mode.</summary>
public sealed class ExEvent : ConfigRow
{
    /// <summary>The voyages on which the event can happen; empty for all.</summary>
    public int[] Limit_Chapters = [];

    /// <summary>The lowest and the highest progress of the voyage, in percent, at which the event can happen; empty for any.</summary>
    public int[] Limit_Progress = [];

    /// <summary>0 if the game doesn't count how often the event has happened. With 1, it also never happens at the points of the explore map.</summary>
    public int RepeatType;

    /// <summary>The weight with which the event is drawn at random; 0 for never.</summary>
    public int Weight;

    /// <summary>The key of a localised text.</summary>
    public string Des = "";

    /// <summary>The first answer, a row of <see cref="EventOption"/>; 0 for none.</summary>
    public int option1;

    /// <inheritdoc cref="option1"/>
    public int option2;

    public ExEventGroup groupID;

    /// <summary>The key of a localised text; empty for no tip.</summary>
    public string uiTip = "";

    /// <summary>The number of the panel that shows the event.</summary>
    public int uiType;

    /// <summary>Additional values for the panel. What they mean depends on the kind of panel (<see cref="uiType"/>).</summary>
    public string[] extrainfo = [];

    /// <summary>The character who speaks in the event, a row of <see cref="ExNPC"/>.</summary>
    public int npcID;
}
