namespace Proj_pavik;

/// <summary>An extra weapon of the player's ship, at its level.</summary>
public sealed class ExtraWeaponGroup
{
    /// <summary>Builds the weapon one level above the given one.</summary>
    public ExtraWeaponGroup(int seriesId, Transform mount, IRunTimeShip? owner, bool releaseBullets, int level = 0, Action? onReady = null)
        => (SeriesId, Level) = (seriesId, level);

    public int Level { get; private set; }

    public int SeriesId { get; }

    public WeaponLoader? MyExtraWeapon { get; private set; }

    /// <summary>One level more, if there is one.</summary>
    public void InitOrUpdateWeapon(Transform mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady) { }

    /// <summary>That level, or the present one if it is higher.</summary>
    public void UpdateWeapon(int level, Transform mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady) { }

    public void Clear() => MyExtraWeapon?.Clear();
}
