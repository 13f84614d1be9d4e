namespace Proj_pavik;

/// <summary>Packs of every day.</summary>
[StandIn("shop")]
public sealed class DailyPackControl : RichControlBase<DailyPackControl>
{
    public void ResetDayAndADPack() { }

    public void ResetReChargeTag() { }

    /// <summary>Something was bought: today counts once enough was.</summary>
    public void CountPurchaseDay() { }

    public void GetDailyPackReward(int packId, bool isFree) { }
}
