namespace Proj_pavik;

/// <summary>A goal on the way to a full crew; those with the same <see cref="MS"/> follow one another.</summary>
/// <remarks>Nothing reads NextId.</remarks>
public sealed class PilotCollectReward : ConfigRow
{
    public int MS;

    /// <summary>A text's key.</summary>
    public string Title = "";

    /// <summary>The play counter that is measured.</summary>
    public string Type = "";

    /// <summary>What it must reach.</summary>
    public int Num;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    public int NextId;
}
