namespace Proj_pavik;

/// <summary>Shows a pilot as the keeper of a page in the shop.</summary>
public sealed class ShopKeeper : Component
{
    public int PilotId;

    protected override void OnCreated() => GetComponent<HomePilotItem>()?.ShowPilot(PilotId, isUnlocked: true);
}
