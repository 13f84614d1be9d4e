namespace Proj_pavik;

/// <summary>Packs of every day.</summary>
[StandIn("shop")]
public sealed class DailyPackControl : RichControlBase<DailyPackControl>
{
    public void ResetDayAndADPack() { }

    public void ResetReChargeTag() { }

    public void GetDailyPackReward(int packId, bool isFree) { }
}
