namespace Proj_pavik;

/// <summary>A pack that is offered in the event "CallOfShip". The ids count from 1 on.</summary>
public sealed class CallOfShipActPack : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string PackDes = "";

    /// <summary>The price: 0 for a free pack, 1 with an item and its count, 2 with a product of the store. No other pack can be bought.</summary>
    public int[] Type = [];

    /// <summary>The period of the limit for purchases: 0 for a day, 1 for a week, any other number for the whole event.</summary>
    public int LimitType;

    /// <summary>How many times the player can buy the pack in that period.</summary>
    public int DailyCount;

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewards = [];
}
