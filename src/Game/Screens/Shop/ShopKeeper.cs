namespace Proj_pavik;

/// <summary>Shows a pilot as the keeper of a page in the shop.</summary>
public sealed class ShopKeeper : Component
{
    public int Pilot;

    protected override void OnCreated() => GetComponent<HomePilotItem>()?.ShowPilot(Pilot, isUnlocked: true);
}
