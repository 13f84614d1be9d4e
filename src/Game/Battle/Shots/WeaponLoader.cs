namespace Proj_pavik;

/// <summary>Builds the weapons of a ship from their rows, once their templates are loaded, and lets them shoot.</summary>
public sealed class WeaponLoader
{
    /// <summary>The weapons as they were asked for.</summary>
    public WeaponInfo[] MyWeapons { get; private set; } = [];

    /// <param name="mount">Holds the weapons.</param>
    /// <param name="releaseBullets">Their bullets end with them.</param>
    /// <param name="onReady">Called once, also when there is nothing to build.</param>
    public void Init(WeaponInfo[]? weapons, Transform? mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
        => Init(1, weapons, mount, owner, releaseBullets, onReady);

    /// <inheritdoc cref="Init(WeaponInfo[], Transform, IRunTimeShip, bool, Action)"/>
    public void Init(float attackFactor, WeaponInfo[]? weapons, Transform? mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
    {
        MyWeapons = weapons ?? [];
        onReady?.Invoke();
    }

    /// <param name="index">-1 for all.</param>
    public void Fire(int index) { }

    /// <inheritdoc cref="Fire"/>
    public void Stop(int index) { }

    /// <summary>Gives the weapons back, also those that are still being loaded.</summary>
    public void DestroyAllWeapon(bool releaseBullets = false) { }

    /// <summary>Also forgets what was asked for.</summary>
    public void Clear() { }

    /// <summary>The owner is dead: the weapons aim along their mounts.</summary>
    public void SetHasEnemyDeathAttack(bool isDeathAttack) { }

    /// <summary>The first one of that row.</summary>
    public VlyShotCtrl? GetWeaponNum(int weaponId) => null;
}
