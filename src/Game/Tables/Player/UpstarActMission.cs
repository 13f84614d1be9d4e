namespace Proj_pavik;

/// <summary>A task of the activity around a ship's stars.</summary>
public sealed class UpstarActMission : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string TaskDes = "";

    public ShipMission Type;

    /// <summary>The ship and what it must reach.</summary>
    public int[] Count = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    public int[] JumpID = [];

    /// <summary>A text's key.</summary>
    public string JumpDes = "";
}
