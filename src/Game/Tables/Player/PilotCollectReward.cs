namespace Proj_pavik;

/// <summary>A goal for collecting and improving pilots. Goals with the same <see cref="MS"/> follow one another.</summary>
/// <remarks>Nothing reads NextId.</remarks>
public sealed class PilotCollectReward : ConfigRow
{
    public int MS;

    /// <summary>The key of a localised text.</summary>
    public string Title = "";

    /// <summary>The name of the counter that measures the progress.</summary>
    public string Type = "";

    /// <summary>The number that the counter must reach.</summary>
    public int Num;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    public int NextId;
}
