namespace Proj_pavik;

/// <summary>A ship in battle, with everything that weapons, hits, battle actions and screens need from it.</summary>
public interface IRunTimeShip
{
    /// <summary>Returns the numbers for a hit by this ship.</summary>
    BulletAttackInfo GetBulletAttackInfo();

    /// <summary>Returns the numbers for a hit by a bullet with its own strength and effect.</summary>
    /// <param name="effectId">The high action that runs on the ship that is hit; 0 or -1 for none.</param>
    BulletAttackInfo GetBulletAttackInfo(float attackRate, int effectId);

    /// <summary>Returns the visible part of the ship, or null for a ship that is never shown.</summary>
    ShipView? GetShipView();

    RunTimeShipData GetShipData();

    /// <summary>Returns the id of the ship's row, which is a <see cref="PlayerShip"/> or an <see cref="EnemyConfig"/>.</summary>
    int GetShipID();

    bool IsPlayer();

    /// <summary>Returns whether the ship is dead; false for a ship that is still dying.</summary>
    bool IsDie();

    /// <summary>Runs the buffs that wait for the event.</summary>
    /// <param name="source">The ship that caused the event.</param>
    void TriggerListener(EventEnum happened, IRunTimeShip? source);

    void DestroyAllWeapon();

    void BeAttack(BulletAttackInfo hit);

    /// <summary>Adds health; an amount below 0 takes health away.</summary>
    void AddHP(long amount);

    /// <summary>Called after each change of the health.</summary>
    void OnHPChange(long change);

    /// <summary>Called when no health is left.</summary>
    void OnHPZero();

    void AddOnHPChangeListener(Action<long> listener);

    /// <summary>Adds a listener that is called with the percentage of health that is left.</summary>
    void AddOnHPPrecentChangeListener(Action<float> listener);

    /// <summary>Adds a listener for the factor of the fire rate. It is called at once, and again after each change.</summary>
    void AddShotSpeedChangeListener(Action<float> listener);

    /// <summary>Removes a listener for the factor of the fire rate. Does nothing if the listener was never added.</summary>
    void RemoveShotSpeedChangeListener(Action<float> listener);

    void OnKillSelf();

    bool HasBuff(int id);

    /// <summary>Returns the position of the ship, or where it died.</summary>
    Vector3 GetPos();

    /// <summary>Evaluates a text from a table for this ship. The text is a number, or a formula with values of the ship.</summary>
    float GetTemp_float(string text);

    /// <inheritdoc cref="GetTemp_float"/>
    int GetTemp_int(string text);
}
