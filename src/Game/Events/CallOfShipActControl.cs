namespace Proj_pavik;

/// <summary>The activity that calls for ships.</summary>
[StandIn("events")]
public sealed class CallOfShipActControl : RichControlBase<CallOfShipActControl>
{
    public void ResetDailyPack() { }

    public void SetDailyMissionState(int mission, int state) { }

    public void SetPackState(int pack) { }
}
