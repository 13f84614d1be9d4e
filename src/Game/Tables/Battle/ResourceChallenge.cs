namespace Proj_pavik;

/// <summary>One level of a resource challenge.</summary>
public sealed class ResourceChallenge : ConfigRow
{
    /// <summary>The battle mode: 21, 22 or 23.</summary>
    public int modelId;

    public int StageID;

    /// <summary>The mission that must have been passed.</summary>
    public int LockID;

    public int Level;

    /// <summary>"item-fixed count-count by result", joined by ";".</summary>
    public string Rewards = "";

    /// <summary>Thousandths.</summary>
    public int Bonus;
}
