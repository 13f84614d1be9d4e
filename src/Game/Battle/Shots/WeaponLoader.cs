namespace Proj_pavik;

/// <summary>Builds the weapons of a ship from their rows, once their templates are loaded, and lets them shoot.</summary>
public sealed class WeaponLoader
{
    private readonly List<VlyShotCtrl> weaponList = [];
    private Transform? mountPoint;
    private IRunTimeShip? ownerShip;
    private Action? onWeaponsReady;
    private float attackFactor = 1;
    private bool releaseBulletsWithWeapons;

    // The number of the latest load. When the templates of an earlier load arrive, they are ignored.
    private int latestLoadId;

    // Remembers a call of Fire while the weapons are still being loaded, so that they shoot as soon as they are built.
    private bool isFireRequested;

    /// <summary>The weapons that the ship should have.</summary>
    public WeaponInfo[] MyWeapons { get; private set; } = [];

    /// <param name="mount">The parent of the weapons.</param>
    /// <param name="releaseBullets">Whether the bullets of the weapons end together with them.</param>
    /// <param name="onReady">Called once when all weapons are built, even if there are none.</param>
    public void Init(WeaponInfo[]? weapons, Transform? mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
        => Init(1, weapons, mount, owner, releaseBullets, onReady);

    /// <inheritdoc cref="Init(WeaponInfo[], Transform, IRunTimeShip, bool, Action)"/>
    public void Init(float attackFactor, WeaponInfo[]? weapons, Transform? mount, IRunTimeShip? owner, bool releaseBullets, Action? onReady)
    {
        DestroyAllWeapon();
        this.attackFactor = attackFactor;
        MyWeapons = weapons ?? [];
        mountPoint = mount;
        ownerShip = owner;
        releaseBulletsWithWeapons = releaseBullets;
        onWeaponsReady = onReady;
        PreLoad();
    }

    /// <param name="index">The index of the weapon; -1 for all weapons.</param>
    public void Fire(int index)
    {
        if (index == -1)
        {
            isFireRequested = true;
            weaponList.ForEach(static weapon => weapon.StartShotRoutine());
            return;
        }

        if (FindWeapon(index) is { } weapon)
            weapon.StartShotRoutine();
        else if (IsInvalidIndex(index))
            Log.Error("武器开启超过预期 " + index);
    }

    /// <inheritdoc cref="Fire"/>
    public void Stop(int index)
    {
        if (index == -1)
        {
            isFireRequested = false;
            weaponList.ForEach(static weapon => weapon.StopShotRoutineAndPlayingShot());
            return;
        }

        if (FindWeapon(index) is { } weapon)
            weapon.StopShotRoutineAndPlayingShot();
        else if (IsInvalidIndex(index))
            Log.Error("武器停止超过预期 " + index);
    }

    /// <summary>Returns the weapons to their pool. Weapons that are still being loaded are not built any more.</summary>
    public void DestroyAllWeapon(bool releaseBullets = false)
    {
        latestLoadId++;
        isFireRequested = false;
        foreach (var weapon in weaponList)
        {
            if (!weapon.IsAlive())
                continue;
            if (releaseBullets)
                weapon.ReleaseAllBullet(showsEffect: false);
            NewObjectPoolMgr.Instance.VlyShootPool.Release(weapon);
        }

        weaponList.Clear();
    }

    /// <summary>Returns the weapons to their pool, and forgets which weapons the ship should have.</summary>
    public void Clear()
    {
        DestroyAllWeapon();
        MyWeapons = [];
        mountPoint = null;
        ownerShip = null;
        onWeaponsReady = null;
    }

    /// <summary>Lets the weapons shoot in the direction of their mounts and not of their owner, for example because the owner has died.</summary>
    public void SetHasEnemyDeathAttack(bool isDeathAttack)
    {
        foreach (var weapon in weaponList)
            if (weapon.m_shotInfo?.m_shotObj is { } shot)
                shot.HasEnemyDeathAttack = isDeathAttack;
    }

    /// <summary>Returns the first weapon that was built from that row.</summary>
    public VlyShotCtrl? GetWeaponNum(int weaponId)
        => weaponId == 0 ? null : weaponList.Find(weapon => weapon.m_shotInfo?.vlyShotId == weaponId);

    private VlyShotCtrl? FindWeapon(int index) => index >= 0 && index < weaponList.Count ? weaponList[index] : null;

    // An index without a weapon is no mistake while that weapon is still loading, or if the ship has no weapons at all.
    private bool IsInvalidIndex(int index) => MyWeapons.Length > 0 && index >= MyWeapons.Length;

    private void PreLoad()
    {
        var load = latestLoadId;
        var paths = new List<string>();
        foreach (var wanted in MyWeapons)
        {
            if (WeaponDictionary.QueryObject(wanted.id))
                paths.AddRange(WeaponBuilder.GetTemplatePaths(WeaponDictionary.GetParam(wanted.id)!));
            else
                WeaponBuilder.LogErrorOnce(wanted.id, $"{wanted.id} 在武器表中不存在");
        }

        if (paths.Count == 0)
        {
            BuildWeapons(load);
            return;
        }

        var all = new WaitAllFinishHandle(() => BuildWeapons(load), paths.Count);
        foreach (var path in paths)
            AssetLoader.Instance.AsyncAddPrefabToDic(path, all.UpdateNum);
    }

    private void BuildWeapons(int load)
    {
        if (load != latestLoadId)
            return;
        foreach (var wanted in MyWeapons)
        {
            if (!WeaponDictionary.QueryObject(wanted.id))
                continue;
            var row = WeaponDictionary.GetParam(wanted.id)!;
            if (WeaponBuilder.Build(row, wanted.pos, mountPoint, ownerShip, attackFactor) is not { } weapon)
                continue;
            weapon.isNeedReleaseBullet = releaseBulletsWithWeapons;
            weaponList.Add(weapon);
        }

        ownerShip = null;
        if (isFireRequested)
            Fire(-1);
        onWeaponsReady?.Invoke();
    }
}
