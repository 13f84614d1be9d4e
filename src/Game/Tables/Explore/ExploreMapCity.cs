namespace Proj_pavik;

/// <summary>A city where events take place.</summary>
public sealed class ExploreMapCity : ConfigRow
{
    /// <summary>Where the map stands still when the city is reached.</summary>
    public int posX;

    public int posY;

    /// <summary>A text's key, and the name of the sprite that is its picture.</summary>
    public string name = "";

    /// <summary>From there to the city itself.</summary>
    public int offsetX;

    public int offsetY;

    /// <summary>The events that it admits; empty for all.</summary>
    public ExEventGroup[] GroupId = [];
}
