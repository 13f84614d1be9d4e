namespace Proj_pavik;

/// <summary>The box on an endless level.</summary>
public sealed class EndlessReward : ConfigRow
{
    /// <summary>Item and count, in turn.</summary>
    public int[] rewardLst = [];
}
