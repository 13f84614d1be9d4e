namespace Proj_pavik;

public sealed partial class ShipView_Player
{
    private readonly WeaponLoader mainWeaponLoader = new();
    private readonly List<ExtraWeaponGroup> extraWeaponGroups = [];

    // One for each ship that has flown in this battle. Every use is paid for, so what was begun is shot to its end, whatever weapons come next.
    private readonly List<WeaponLoader> bigSkills = [];

    /// <summary>That of the present ship.</summary>
    private WeaponLoader? bigSkillWeaponLoader;

    /// <summary>The row of <see cref="PlayerShipWeapon"/> that its weapons are from.</summary>
    private int weaponRowId;

    /// <summary>Adds an extra weapon, or raises one that the ship has.</summary>
    /// <param name="level">1 raises it by one level, more to that level.</param>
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

    /// <summary>0 for an extra weapon that the ship lacks.</summary>
    public int CheckExtraWeaponLv(int seriesId) => FindExtraWeapon(seriesId)?.Level ?? 0;

    /// <summary>Lets all weapons but the big skill's shoot, or stops them.</summary>
    public void SwitchWeapon(bool on)
    {
        Switch(mainWeaponLoader, on);
        foreach (var group in extraWeaponGroups)
            Switch(group.MyExtraWeapon, on);
    }

    public void DestroyAllWeapon(bool releaseBullets) => mainWeaponLoader.DestroyAllWeapon(releaseBullets);

    /// <summary>Gives all weapons back, before the ship goes.</summary>
    public void ClearWeapons()
    {
        runTimeShip = null;
        bigSkills.ForEach(static skill => skill.Clear());
        bigSkills.Clear();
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
            bigSkillWeaponLoader = bigSkills.Find(known => known.MyWeapons.SequenceEqual(bigSkill)) ?? BuildBigSkill(bigSkill);

        mainWeaponLoader.Init(row.WeaponInfos, Transform, runTimeShip, false, OnWeaponReset);
        foreach (var group in extraWeaponGroups)
            group.UpdateWeapon(group.Level, Transform, runTimeShip, false, null);
    }

    private WeaponLoader BuildBigSkill(WeaponInfo[] weapons)
    {
        var built = new WeaponLoader();
        built.Init(weapons, Transform, runTimeShip, false, null);
        bigSkills.Add(built);
        return built;
    }

    // The bars read what the weapons' row says of them, so the ship's mirror image comes first.
    private void OnWeaponReset()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_ReSetWeapon, weaponRowId);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetSkillCharge, weaponRowId, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, weaponRowId, 1);
    }
}
