namespace Proj_pavik;

/// <summary>A ship in battle, as weapons, hits, battle actions and screens know it.</summary>
public interface IRunTimeShip
{
    /// <summary>What the ship puts into each of its hits.</summary>
    BulletAttackInfo GetBulletAttackInfo();

    /// <summary>The same for one kind of bullet.</summary>
    /// <param name="effectId">A high action on whoever is struck; 0 or -1 for none.</param>
    BulletAttackInfo GetBulletAttackInfo(float attackRate, int effectId);

    /// <summary>None for a ship that nobody sees.</summary>
    ShipView? GetShipView();

    RunTimeShipData GetShipData();

    /// <summary>The row of <see cref="PlayerShip"/> or <see cref="EnemyConfig"/>.</summary>
    int GetShipID();

    bool IsPlayer();

    /// <summary>False for a ship that is still dying.</summary>
    bool IsDie();

    /// <summary>Runs the buffs that wait for the event.</summary>
    /// <param name="source">The ship that caused it.</param>
    void TriggerListener(EventEnum happened, IRunTimeShip? source);

    void DestroyAllWeapon();

    void BeAttack(BulletAttackInfo hit);

    /// <summary>Heals, or harms below 0.</summary>
    void AddHP(long amount);

    /// <summary>Called after each change of the health.</summary>
    void OnHPChange(long change);

    /// <summary>Called when no health is left.</summary>
    void OnHPZero();

    void AddOnHPChangeListener(Action<long> listener);

    /// <summary>The listener hears what percentage is left.</summary>
    void AddOnHPPrecentChangeListener(Action<float> listener);

    /// <summary>The listener hears the multiplier at once, and again with each change.</summary>
    void AddShotSpeedChangeListener(Action<float> listener);

    /// <summary>For weapons that go back to their pool; harmless for one that never listened.</summary>
    void RemoveShotSpeedChangeListener(Action<float> listener);

    void OnKillSelf();

    bool HasBuff(int id);

    /// <summary>Where the ship is, or where it died.</summary>
    Vector3 GetPos();

    /// <summary>What a table's text stands for with this ship: a number, or an expression over its values.</summary>
    float GetTemp_float(string text);

    /// <inheritdoc cref="GetTemp_float"/>
    int GetTemp_int(string text);
}
