namespace Proj_pavik;

/// <summary>Packs that are offered when something has happened.</summary>
[StandIn("shop")]
public sealed class ConPackControl : RichControlBase<ConPackControl>
{
    public void ResetRewardTimes() { }

    public void GivePlayerLTC(int packId) { }
}
