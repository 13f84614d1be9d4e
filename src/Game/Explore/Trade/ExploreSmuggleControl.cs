namespace Proj_pavik;

/// <summary>What the player has paid for the smuggled goods that he holds, in honour.</summary>
public sealed class ExploreSmuggleControl
{
    public int GetCost(int goods) => PlayDataControl.I.GetData(GlobalConst.SmuggleCostprefix + goods);

    /// <summary>What one of those that the player holds has cost him.</summary>
    public int GetAverageCost(int goods) => UserItemControl.I.GetItemNum(goods) is > 0 and var held ? GetCost(goods) / held : 0;

    public void ChangeCost(int goods, int change) => PlayDataControl.I.AddData(GlobalConst.SmuggleCostprefix + goods, change);

    /// <summary>For when none is left.</summary>
    public void ResetCost(int goods) => PlayDataControl.I.SetData(GlobalConst.SmuggleCostprefix + goods, 0);
}
