namespace Proj_pavik;

/// <summary>A kind of supply box; the id is a <see cref="SupplyType"/>.</summary>
/// <remarks>Nothing reads name, rare, describe and freeCount.</remarks>
public sealed class SupplyInfo : ConfigRow
{
    public string name = "";
    public int rare;
    public string describe = "";

    /// <summary>The name of the counter for boxes of this kind that the player has opened. If this is empty, the game takes their number as 0.</summary>
    public string Count = "";

    public SupplyRewards[] BaseRewards = [];

    /// <summary>
    /// Rows of <see cref="SupplyInfoEx"/> with the box's later contents, for players who have opened many boxes or come further.
    /// The latest is the last one.
    /// </summary>
    public int[] Extention = [];

    /// <summary>The item with which the player pays.</summary>
    public int purchaseType;

    /// <summary>The price of one box.</summary>
    public int consume;

    /// <summary>The price of ten boxes.</summary>
    public int DiamondConsumeTen;

    /// <summary>Pairs of a number of items and the weight with which that number is drawn.</summary>
    public int[] boxReward = [];

    /// <summary>How many additional items the player gets for watching an advertisement.</summary>
    public int adReward;

    /// <summary>After how many boxes the player gets a guaranteed item: with 10, every tenth box contains one; 0 for never.</summary>
    public int boxUpdate;

    /// <summary>The row of this table from whose rewards the guaranteed item is drawn.</summary>
    public int updateId;

    /// <summary>The mission that the player must have won.</summary>
    public int limitLevel;

    /// <summary>The number of free boxes per day.</summary>
    public int freeCount;

    /// <summary>The minutes between two free boxes.</summary>
    public int freeCD;

    /// <summary>The row of <see cref="BoxRule"/> that describes the contents of the box to the player.</summary>
    public int tipId;

    /// <summary>The key: an item with which the player can open the box instead of paying.</summary>
    public int KeyId;

    /// <summary>Additional rewards for opening many boxes: pairs of a number of opened boxes, and the pool from which the game draws the reward.</summary>
    public int[] exRewardPools = [];
}
