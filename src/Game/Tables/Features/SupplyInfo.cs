namespace Proj_pavik;

/// <summary>A kind of supply box; the id is a <see cref="SupplyType"/>.</summary>
/// <remarks>Nothing reads name, rare, describe and freeCount.</remarks>
public sealed class SupplyInfo : ConfigRow
{
    public string name = "";
    public int rare;
    public string describe = "";

    /// <summary>The play counter of boxes opened; without one it is always 0.</summary>
    public string Count = "";

    public SupplyRewards[] BaseRewards = [];

    /// <summary>Rows of <see cref="SupplyInfoEx"/> that take the place of the rewards later on, the latest last.</summary>
    public int[] Extention = [];

    /// <summary>The item that pays for it.</summary>
    public int purchaseType;

    /// <summary>The price of one.</summary>
    public int consume;

    /// <summary>The price of ten.</summary>
    public int DiamondConsumeTen;

    /// <summary>How many items come out and the weight of that, in turn.</summary>
    public int[] boxReward = [];

    /// <summary>How many more items an advertisement brings.</summary>
    public int adReward;

    /// <summary>Every so many boxes hold a guaranteed item; 0 for never.</summary>
    public int boxUpdate;

    /// <summary>The row whose rewards that item comes from.</summary>
    public int updateId;

    /// <summary>The mission that must have been passed.</summary>
    public int limitLevel;

    /// <summary>Free ones a day.</summary>
    public int freeCount;

    /// <summary>The minutes between two free ones.</summary>
    public int freeCD;

    /// <summary>The row of <see cref="BoxRule"/> that explains it.</summary>
    public int tipId;

    /// <summary>The item that opens it in place of a payment.</summary>
    public int KeyId;

    /// <summary>The count of boxes at which a further reward is due and the pool it comes from, in turn.</summary>
    public int[] exRewardPools = [];
}
