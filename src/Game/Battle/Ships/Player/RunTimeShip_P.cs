namespace Proj_pavik;

/// <summary>The player's ship in battle.</summary>
public sealed class RunTimeShip_P : RunTimeShipData
{
    private readonly ShipView_Player svp;

    public RunTimeShip_P(PlayerShip row, ShipView_Player view)
    {
        svp = view;
        ShipID = row.id;
        isP = true;
    }

    /// <summary>The skill and the values with which the ship enters a battle; once, until it dies or is switched.</summary>
    public void AddEnterEffect() { }

    /// <summary>Runs a high action on the ship.</summary>
    public void AddBuff(int highActionId) { }

    public void ReviveShip(int playerShipId) { }

    public void SwitchShip(int oldPlayerShipId, int newPlayerShipId) { }

    /// <summary>The weapon level has changed.</summary>
    public void UpgradeShip() { }

    /// <summary>How strong the ship is at its weapon level.</summary>
    public float GetPlayerBattleRank(float factor) => 0;

    public bool IsInfinitePower() => false;

    /// <summary>Each on needs an off.</summary>
    public void SwitchInfinitePower(bool on) { }

    /// <inheritdoc cref="SwitchInfinitePower"/>
    public void SwitchDivineShield(bool on) { }

    public void AddDivineShield(float seconds) { }

    /// <summary>One hit more that does no harm.</summary>
    public void AddBlockShield(int unused) { }

    /// <summary>One more piece that flies around the ship.</summary>
    public void AddAroundShield() { }

    /// <summary>Turns so many bullets back, for as many seconds at most.</summary>
    public void AddCounterShield(int buffId, int count, float duration) { }

    public void RemoveCounterShield(int buffId) { }

    public override ShipView_Player GetShipView() => svp;
}
