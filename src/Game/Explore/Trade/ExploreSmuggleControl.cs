namespace Proj_pavik;

/// <summary>Remembers how much honour the player has paid for the smuggled goods in the bag.</summary>
public sealed class ExploreSmuggleControl
{
    public int GetCost(int goods) => PlayDataControl.I.GetData(GlobalConst.SmuggleCostprefix + goods);

    /// <summary>The average price that the player has paid for one of these items in the bag.</summary>
    public int GetAverageCost(int goods) => UserItemControl.I.GetItemNum(goods) is > 0 and var held ? GetCost(goods) / held : 0;

    public void ChangeCost(int goods, int change) => PlayDataControl.I.AddData(GlobalConst.SmuggleCostprefix + goods, change);

    /// <summary>Sets the cost to 0. To be called when the player has none of these items left.</summary>
    public void ResetCost(int goods) => PlayDataControl.I.SetData(GlobalConst.SmuggleCostprefix + goods, 0);
}
