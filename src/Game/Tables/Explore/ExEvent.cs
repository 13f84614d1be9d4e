namespace Proj_pavik;

/// <summary>Something that a flight may meet.</summary>
public sealed class ExEvent : ConfigRow
{
    /// <summary>The voyages on which it may come; empty for all.</summary>
    public int[] Limit_Chapters = [];

    /// <summary>The least and the most that is explored, in percent; empty for any.</summary>
    public int[] Limit_Progress = [];

    /// <summary>0 when nobody counts how often it came; 1 also keeps it off the points of a map.</summary>
    public int RepeatType;

    /// <summary>How likely it comes by chance; 0 for never.</summary>
    public int Weight;

    /// <summary>A text's key.</summary>
    public string Des = "";

    /// <summary>The <see cref="EventOption"/> of its first answer; 0 for none.</summary>
    public int option1;

    /// <inheritdoc cref="option1"/>
    public int option2;

    public ExEventGroup groupID;

    /// <summary>A text's key; empty for no tip.</summary>
    public string uiTip = "";

    /// <summary>The number of its panel.</summary>
    public int uiType;

    /// <summary>What its panel wants to know, by places.</summary>
    public string[] extrainfo = [];

    /// <summary>The <see cref="ExNPC"/> who speaks.</summary>
    public int npcID;
}
