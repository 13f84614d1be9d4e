namespace Proj_pavik;

/// <summary>A level of the pass fund. The ids count from 1 on.</summary>
public sealed class PassFund : ConfigRow
{
    /// <summary>Item and count, for everybody, for the "M" fund and for the "L" fund: always six numbers.</summary>
    public int[] rewards = [];

    /// <summary>The stage that must have been passed.</summary>
    public int stageId;

    /// <summary>The goal as it is shown; no key.</summary>
    public string MissionDes = "";
}
