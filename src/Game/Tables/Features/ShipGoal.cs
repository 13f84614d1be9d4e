namespace Proj_pavik;

/// <summary>What an event asks of a ship, and pays for it.</summary>
public abstract class ShipGoal : ConfigRow
{
    /// <summary>A text's key; unless the ship must only be owned, the text is told its name and the goal.</summary>
    public string TaskDes = "";

    public ShipMission Type;

    /// <summary>The ship and what it must reach.</summary>
    public int[] Count = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>A text's key.</summary>
    public string JumpDes = "";
}
