namespace Proj_pavik;

/// <summary>Packs that are offered when something has happened.</summary>
[StandIn("shop")]
public sealed class ConPackControl : RichControlBase<ConPackControl>
{
    public void ResetRewardTimes() { }

    /// <summary>Whether a pack of the group is offered now.</summary>
    public bool HasActivePack(int group) => false;

    public void GivePlayerLTC(int packId) { }

    /// <summary>Shows the first pack on offer.</summary>
    public void TryOpenFirst() { }

    public void AddLTCByID(int packId) { }
}
