namespace Proj_pavik;

/// <summary>An enemy in battle.</summary>
public sealed class RunTimeShip_E : RunTimeShipData
{
    private readonly ShipView_Enemy shipView;

    /// <param name="onDied">Told once, with whether a hit has killed it.</param>
    public RunTimeShip_E(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied)
    {
        shipView = view;
        ShipID = row.id;
    }

    public bool isBoss { get; private set; }

    /// <summary>Ends it without effects, drops or score, whatever its state.</summary>
    public void ForceClear() { }

    /// <summary>Ends it at once by a skill.</summary>
    public void OnSecKillSelf() { }

    public override ShipView_Enemy GetShipView() => shipView;
}
