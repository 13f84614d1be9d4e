namespace Proj_pavik;

/// <summary>What players get who come back to a newer version.</summary>
public sealed class VersionReward : ConfigRow
{
    /// <summary>The version from which on it is offered.</summary>
    public int versionID;

    /// <summary>Whoever began with a later version gets nothing.</summary>
    public int playerVersion;

    public string Des = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] rewards = [];

    /// <summary>Old item, how many of it, new item and how many of that, in turn.</summary>
    public int[] trans = [];
}
