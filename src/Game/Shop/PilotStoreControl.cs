namespace Proj_pavik;

/// <summary>The pilots' store.</summary>
[StandIn("shop")]
public sealed class PilotStoreControl : RichControlBase<PilotStoreControl>
{
    /// <summary>What the week's pack brings.</summary>
    public List<UserItemData> WeekRewards => [];

    public void ResetFreeState() { }

    public void ResetPilotPackState() { }
}
