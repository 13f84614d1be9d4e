namespace Proj_pavik;

/// <summary>One level of a resource challenge.</summary>
public sealed class ResourceChallenge : ConfigRow
{
    /// <summary>The battle mode: 21, 22 or 23.</summary>
    public int modelId;

    public int StageID;

    /// <summary>The mission that unlocks the level.</summary>
    public int LockID;

    public int Level;

    /// <summary>The rewards: "item-fixed count-variable count", joined by ";". The variable count is multiplied by how well the player has done.</summary>
    public string Rewards = "";

    /// <summary>The factor for the rewards that is shown to the player, in thousandths.</summary>
    public int Bonus;
}
