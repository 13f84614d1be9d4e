namespace Proj_pavik;

public sealed partial class ShipView_Player
{
    private readonly WeaponLoader mainWeaponLoader = new();
    private readonly List<ExtraWeaponGroup> extraWeaponGroups = [];

    // The salvo of each ship that has flown in this battle. The player pays for each use,
    // so a salvo shoots on to its end, even if the ship or its weapons change.
    private readonly List<WeaponLoader> bigSkillWeaponLoaders = [];

    /// <summary>The salvo of the present ship.</summary>
    private WeaponLoader? bigSkillWeaponLoader;

    /// <summary>The row of <see cref="PlayerShipWeapon"/> from which the present weapons come.</summary>
    private int weaponRowId;

    /// <summary>Adds an extra weapon, or raises the level of one that the ship already has.</summary>
    /// <param name="level">1 raises the weapon by one level. A higher number raises it to that level.</param>
    public void InitExtraWeapon(int seriesId, int level)
    {
        if (!ExtraWeaponControl.I.CheckSeriesIdExist(seriesId))
            return;
        if (FindExtraWeapon(seriesId) is not { } group)
            extraWeaponGroups.Add(new ExtraWeaponGroup(seriesId, Transform, runTimeShip, false, level - 1));
        else if (level == 1)
            group.InitOrUpdateWeapon(Transform, runTimeShip, false, null);
        else
            group.UpdateWeapon(level, Transform, runTimeShip, false, null);
    }

    /// <summary>Returns the level of an extra weapon, or 0 if the ship does not have it.</summary>
    public int CheckExtraWeaponLv(int seriesId) => FindExtraWeapon(seriesId)?.Level ?? 0;

    /// <summary>Lets all weapons shoot, or stops them. The salvo is not affected.</summary>
    public void SwitchWeapon(bool on)
    {
        Switch(mainWeaponLoader, on);
        foreach (var group in extraWeaponGroups)
            Switch(group.MyExtraWeapon, on);
    }

    public void DestroyAllWeapon(bool releaseBullets) => mainWeaponLoader.DestroyAllWeapon(releaseBullets);

    /// <summary>Returns all weapons to their pool, before the ship is removed.</summary>
    public void ClearWeapons()
    {
        runTimeShip = null;
        bigSkillWeaponLoaders.ForEach(static skill => skill.Clear());
        bigSkillWeaponLoaders.Clear();
        mainWeaponLoader.Clear();
        foreach (var group in extraWeaponGroups)
            group.Clear();
        extraWeaponGroups.Clear();
    }

    private static void Switch(WeaponLoader? weapons, bool on)
    {
        if (on)
            weapons?.Fire(-1);
        else
            weapons?.Stop(-1);
    }

    private ExtraWeaponGroup? FindExtraWeapon(int seriesId) => extraWeaponGroups.Find(group => group.SeriesId == seriesId);

    private void InitAllWeapon(PlayerShipWeapon row)
    {
        weaponRowId = row.id;
        if (row.BigSkillWeapons is { } bigSkill)
            bigSkillWeaponLoader = bigSkillWeaponLoaders.Find(known => known.MyWeapons.SequenceEqual(bigSkill)) ?? CreateBigSkillWeaponLoader(bigSkill);

        mainWeaponLoader.Init(row.WeaponInfos, Transform, runTimeShip, false, OnWeaponReset);
        foreach (var group in extraWeaponGroups)
            group.UpdateWeapon(group.Level, Transform, runTimeShip, false, null);
    }

    private WeaponLoader CreateBigSkillWeaponLoader(WeaponInfo[] weapons)
    {
        var built = new WeaponLoader();
        built.Init(weapons, Transform, runTimeShip, false, null);
        bigSkillWeaponLoaders.Add(built);
        return built;
    }

    // Tells the mirror image of the ship, and the bars of skill and shield, that the ship has new weapons.
    private void OnWeaponReset()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_ReSetWeapon, weaponRowId);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetSkillCharge, weaponRowId, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, weaponRowId, 1);
    }
}
