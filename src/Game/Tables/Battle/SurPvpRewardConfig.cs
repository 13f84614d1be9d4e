namespace Proj_pavik;

/// <summary>A weekly reward of the survival battles.</summary>
public sealed class SurPvpRewardConfig : ConfigRow
{
    /// <summary>1 counts victories, others what was shared.</summary>
    public int type;

    public int NeedTimes;

    /// <summary>One item and its count.</summary>
    public int[] Rewards = [];
}
