namespace Proj_pavik;

/// <summary>An extra weapon of the player's ship, at its level.</summary>
public sealed class ExtraWeaponGroup
{
    /// <summary>Builds the weapon one level above the given one. Does nothing for a series that the table does not have.</summary>
    public ExtraWeaponGroup(int seriesId, Transform mount, IRunTimeShip? owner, bool releaseBullets, int level = 0, Action? onReady = null)
    {
        if (!ExtraWeaponControl.I.CheckExtraWeaponExist(seriesId, 1))
            return;
        SeriesId = seriesId;
        Level = level;
        InitOrUpdateWeapon(mount, owner, releaseBullets, onReady);
    }

    public int Level { get; private set; }

    public int SeriesId { get; }

    public WeaponLoader? MyExtraWeapon { get; private set; }

    /// <summary>Raises the weapon by one level, if there is a higher one.</summary>
    public void InitOrUpdateWeapon(Transform mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
        => Build(Level + 1, mount, owner, releaseBullets, onReady);

    /// <summary>Builds the weapon at the given level, or at its present level if that is higher.</summary>
    public void UpdateWeapon(int level, Transform mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
    {
        if (ExtraWeaponControl.I.CheckExtraWeaponExist(SeriesId, level))
            Build(Math.Max(Level, level), mount, owner, releaseBullets, onReady);
    }

    public void Clear() => MyExtraWeapon?.Clear();

    private void Build(int level, Transform mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
    {
        if (!ExtraWeaponControl.I.CheckExtraWeaponExist(SeriesId, level) || ExtraWeaponControl.I.GetExtraWeaponInfo(SeriesId, level) is not { } row)
            return;
        MyExtraWeapon ??= new WeaponLoader();
        MyExtraWeapon.DestroyAllWeapon();
        if (owner is null)
            return;
        Level = level;
        MyExtraWeapon.Init(row.weaponInfos, mount, owner, releaseBullets, onReady);
    }
}
