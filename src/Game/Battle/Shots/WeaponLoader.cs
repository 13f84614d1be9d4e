namespace Proj_pavik;

/// <summary>Builds the weapons of a ship from their rows, once their templates are loaded, and lets them shoot.</summary>
public sealed class WeaponLoader
{
    private readonly List<VlyShotCtrl> weaponList = [];
    private Transform? mountPoint;
    private IRunTimeShip? ownerShip;
    private Action? onWeaponsReady;
    private float attackFactor = 1;
    private bool releaseBulletsOnRelease;

    // Templates that arrive for an earlier load build nothing.
    private int lastLoad;

    // Who is told to shoot while the weapons are still being loaded does so once they are there.
    private bool isFiring;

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
        DestroyAllWeapon();
        this.attackFactor = attackFactor;
        MyWeapons = weapons ?? [];
        (mountPoint, ownerShip, releaseBulletsOnRelease, onWeaponsReady) = (mount, owner, releaseBullets, onReady);
        PreLoad();
    }

    /// <param name="index">-1 for all.</param>
    public void Fire(int index)
    {
        isFiring |= index == -1;
        if (index == -1)
            weaponList.ForEach(static weapon => weapon.StartShotRoutine());
        else if (Find(index) is { } weapon)
            weapon.StartShotRoutine();
        else if (IsUnknown(index))
            Log.Error("武器开启超过预期 " + index);
    }

    /// <inheritdoc cref="Fire"/>
    public void Stop(int index)
    {
        isFiring &= index != -1;
        if (index == -1)
            weaponList.ForEach(static weapon => weapon.StopShotRoutineAndPlayingShot());
        else if (Find(index) is { } weapon)
            weapon.StopShotRoutineAndPlayingShot();
        else if (IsUnknown(index))
            Log.Error("武器停止超过预期 " + index);
    }

    /// <summary>Gives the weapons back, also those that are still being loaded.</summary>
    public void DestroyAllWeapon(bool releaseBullets = false)
    {
        lastLoad++;
        isFiring = false;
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

    /// <summary>Also forgets what was asked for.</summary>
    public void Clear()
    {
        DestroyAllWeapon();
        MyWeapons = [];
        (mountPoint, ownerShip, onWeaponsReady) = (null, null, null);
    }

    /// <summary>The owner is dead: the weapons aim along their mounts.</summary>
    public void SetHasEnemyDeathAttack(bool isDeathAttack)
    {
        foreach (var weapon in weaponList)
            if (weapon.m_shotInfo?.m_shotObj is { } shot)
                shot.HasEnemyDeathAttack = isDeathAttack;
    }

    /// <summary>The first one of that row.</summary>
    public VlyShotCtrl? GetWeaponNum(int weaponId)
        => weaponId == 0 ? null : weaponList.Find(weapon => weapon.m_shotInfo?.vlyShotId == weaponId);

    private VlyShotCtrl? Find(int index) => index >= 0 && index < weaponList.Count ? weaponList[index] : null;

    // A ship without weapons has none to switch, and those that are still being loaded are known.
    private bool IsUnknown(int index) => MyWeapons.Length > 0 && index >= MyWeapons.Length;

    private void PreLoad()
    {
        var load = lastLoad;
        var paths = new List<string>();
        foreach (var wanted in MyWeapons)
        {
            if (WeaponDictionary.QueryObject(wanted.id))
                paths.AddRange(WeaponBuilder.Templates(WeaponDictionary.GetParam(wanted.id)!));
            else
                WeaponBuilder.Report(wanted.id, $"{wanted.id} 在武器表中不存在");
        }

        if (paths.Count == 0)
        {
            Build(load);
            return;
        }

        var all = new WaitAllFinishHandle(() => Build(load), paths.Count);
        foreach (var path in paths)
            AssetLoader.Instance.AsyncAddPrefabToDic(path, all.UpdateNum);
    }

    private void Build(int load)
    {
        if (load != lastLoad)
            return;
        foreach (var wanted in MyWeapons)
        {
            if (!WeaponDictionary.QueryObject(wanted.id) || WeaponBuilder.Build(WeaponDictionary.GetParam(wanted.id)!, wanted.pos, mountPoint, ownerShip, attackFactor) is not { } weapon)
                continue;
            weapon.isNeedReleaseBullet = releaseBulletsOnRelease;
            weaponList.Add(weapon);
        }

        ownerShip = null;
        if (isFiring)
            Fire(-1);
        onWeaponsReady?.Invoke();
    }
}
