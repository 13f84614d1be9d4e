namespace Proj_pavik;

/// <summary>A goal for one ship in an event, and its reward.</summary>
public abstract class ShipGoal : ConfigRow
{
    /// <summary>The key of a localised text. The name of the ship and the goal are inserted into it, unless the player only has to own the ship.</summary>
    public string TaskDes = "";

    public ShipMission Type;

    /// <summary>The id of the ship, and the level or star that the ship must reach.</summary>
    public int[] Count = [];

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>The text of the goal's button, as the key of a localised text.</summary>
    public string JumpDes = "";
}
