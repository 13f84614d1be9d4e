namespace Proj_pavik;

/// <summary>An offer for money; all of them share one window.</summary>
/// <remarks>Nothing reads its columns.</remarks>
public sealed class ChargeInfos : ConfigRow
{
    /// <summary>The page: 0 a privilege for good, 1 items, 2 the first purchase.</summary>
    public int packType;

    /// <summary>A text's key.</summary>
    public string packName = "";

    public string icon = "";

    /// <summary>Item and count, in turn; the first is shown.</summary>
    public int[] reward = [];

    /// <summary>The product of the store.</summary>
    public int pId;

    /// <summary>The key of a text beside the store's own price.</summary>
    public string price = "";

    /// <summary>Percent.</summary>
    public int discount;

    /// <summary>The mission that must have been passed.</summary>
    public int unlockMission;
}
