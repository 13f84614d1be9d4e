namespace Proj_pavik;

/// <summary>The shop.</summary>
[StandIn("shop")]
public sealed class StoreControl : RichControlBase<StoreControl>
{
    /// <summary>What the shop can offer today.</summary>
    public List<DailyGoods> GetDailyGoods() => [];
}
