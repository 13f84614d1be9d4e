namespace Proj_pavik;

/// <summary>An item in the shop of the event "CallOfShip". The ids count from 1 on.</summary>
/// <remarks>Nothing reads sprite and type.</remarks>
public sealed class CallOfShipActShop : ConfigRow
{
    /// <summary>What the player gets: pairs of item id and count. The shop shows only the first item.</summary>
    public int[] item = [];

    /// <summary>How many times the player can buy the item; 0 for no limit.</summary>
    public int LimitCount;

    /// <summary>The price: an item and its count.</summary>
    public int[] Consume = [];

    /// <summary>The sprite behind the item.</summary>
    public string sprite = "";

    /// <summary>The number of the colour in which the item's count is shown: 1, 2, or any other number for a third colour.</summary>
    public int type;
}
