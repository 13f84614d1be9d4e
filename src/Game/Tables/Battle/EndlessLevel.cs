namespace Proj_pavik;

/// <summary>One level of the endless lane. The ids begin with 200001.</summary>
public sealed class EndlessLevel : ConfigRow
{
    /// <summary>The description of the level, as the key of a localised text.</summary>
    public string levelAttribute = "";

    /// <summary>The ships that are shown on the panel of the level.</summary>
    public int[] shipIDLst = [];

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewardLst = [];
}
