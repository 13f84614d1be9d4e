namespace Proj_pavik;

/// <summary>Has one of the crew stand on a page of the shop, alive.</summary>
public sealed class ShopKeeper : Component
{
    public int Pilot;

    protected override void OnCreated() => GetComponent<HomePilotItem>()?.ShowPilot(Pilot, isUnlocked: true);
}
