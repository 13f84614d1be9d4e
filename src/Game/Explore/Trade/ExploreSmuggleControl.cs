namespace Proj_pavik;

/// <summary>What the player has paid for the smuggled goods that he holds, in honour.</summary>
public sealed class ExploreSmuggleControl
{
    private const string Cost = "Smuggle_Cost_";

    public int GetCost(int goods) => PlayDataControl.I.GetData(Cost + goods);

    public void ChangeCost(int goods, int change) => PlayDataControl.I.AddData(Cost + goods, change);

    /// <summary>For when none is left.</summary>
    public void ResetCost(int goods) => PlayDataControl.I.SetData(Cost + goods, 0);
}
