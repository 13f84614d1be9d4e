namespace Proj_pavik;

/// <summary>A mission of the activity around ship parts.</summary>
public sealed class ActPieceMission : ConfigRow
{
    /// <summary>A text's key; unless the ship must only be owned, the text is told its name and the goal.</summary>
    public string TaskDes = "";

    public ShipMission Type;

    /// <summary>The ship and what it must reach.</summary>
    public int[] Count = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>Where its button leads: to the purchase of a product for a ship to own, else to a <see cref="UIEnum"/>, or to a row of <see cref="JumpUICheck"/> with an argument.</summary>
    public int[] JumpID = [];

    /// <summary>A text's key.</summary>
    public string JumpDes = "";
}
