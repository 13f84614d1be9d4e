namespace Proj_pavik;

/// <summary>A city on the explore map, where events take place.</summary>
public sealed class ExploreMapCity : ConfigRow
{
    /// <summary>The x coordinate of the position to which the map scrolls when the player reaches the city. <see cref="posY"/> is the y coordinate.</summary>
    public int posX;

    public int posY;

    /// <summary>The key of the city's name, which is also the name of the sprite for its picture.</summary>
    public string name = "";

    /// <summary>
    /// How far the city is from (<see cref="posX"/>, <see cref="posY"/>), along the x axis.
    /// <see cref="offsetY"/> is the same along the y axis.
    /// </summary>
    public int offsetX;

    public int offsetY;

    /// <summary>The groups of events that can happen in the city; empty for all.</summary>
    public ExEventGroup[] GroupId = [];
}
