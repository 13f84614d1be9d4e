namespace Proj_pavik;

/// <summary>The energy that battles cost; it comes back with time.</summary>
public sealed class EnergyControl : SingletonComponent<EnergyControl>
{
    private const int Energy = 1000;

    public void AddEnergy(int amount, ItemWayInfo way) => UserItemControl.I.AddItem(Energy, amount, way, autoConsume: false);
}
