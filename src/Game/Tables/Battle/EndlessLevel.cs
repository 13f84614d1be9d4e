namespace Proj_pavik;

/// <summary>One level of the endless challenge; they begin with 200001.</summary>
public sealed class EndlessLevel : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string levelAttribute = "";

    /// <summary>Ships that the level's panel shows.</summary>
    public int[] shipIDLst = [];

    /// <summary>Item and count, in turn.</summary>
    public int[] rewardLst = [];
}
