/*
 * Turns a weapon's table row into a configured weapon from the object pool. WeaponLoader first
 * loads the paths from GetTemplatePaths, then calls Build, which looks templates up by the same
 * paths and does not load them itself. Build takes a holder with the pattern from the pool, and
 * ConfigureWeapon fills it from the row and the owner's values. A WeaponBuildException on the way
 * is logged, the weapon goes back to the pool, and the caller gets null.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Builds a weapon from its table row. If that is impossible, the log says why, and the ship flies without this weapon.</summary>
internal static class WeaponBuilder
{
    private const string HolderTemplatePath = "Shot/_BulletParent";
    private const string PatternFolder = "Shot/";
    private const string BulletFolder = "Bullet/";

    /// <summary>Returns the paths of the templates that must be loaded before the weapon is built.</summary>
    public static IEnumerable<string> GetTemplatePaths(Weapon row)
    {
        // The pattern and bullet paths must match the strings given to RequireTemplate, or the
        // lookup there fails although the template was loaded.
        yield return PatternFolder + row.Prefab;
        if (row.bulletName.Length > 0)
            yield return BulletFolder + row.bulletName;
        if (row.SEffectName.Length > 0)
            yield return SetShotBase.MuzzleEffectFolder + row.SEffectName;
    }

    /// <param name="mount">The parent of the weapon. Without one, the weapon never shoots.</param>
    /// <param name="attackFactor">The factor for the weapon's attack. The share of the attack that is left after each hit is multiplied by it, too.</param>
    public static VlyShotCtrl? Build(Weapon row, Vector3 offset, Transform? mount, IRunTimeShip? owner, float attackFactor)
    {
        if (owner is null)
        {
            LogErrorOnce(row.id, $"武器主体错误:{row.id}---");
            return null;
        }

        // A mount point named by the row takes precedence over the caller's mount. The result can
        // still be null, which is handled after configuration.
        mount = FindBossMount(row, owner) ?? mount;
        VlyShotCtrl? weapon = null;
        try
        {
            RequireTemplate(PatternFolder + row.Prefab);
            weapon = NewObjectPoolMgr.Instance.VlyShootPool.GetPoolObject(HolderTemplatePath, PatternFolder + row.Prefab, offset, mount);
            if (weapon is null)
                return null;
            ConfigureWeapon(weapon, row, owner, attackFactor);
        }
        catch (WeaponBuildException problem)
        {
            LogErrorOnce(row.id, $"发射器错误:{row.Prefab}--武器ID:{row.id}---{mount?.Name}: {problem.Message}; ships fly without this weapon.");
            NewObjectPoolMgr.Instance.VlyShootPool.Release(weapon);
            return null;
        }

        // Must follow ConfigureWeapon, which creates m_shotInfo and sets m_startOnAwake from the
        // row. Clearing the flag prevents the start below; the bullet count of 0 covers later
        // calls such as WeaponLoader.Fire, which do not look at the flag.
        if (!mount.IsAlive())
        {
            weapon.m_startOnAwake = false;
            weapon.m_shotInfo!.m_shotObj!.m_bulletNum = 0;
        }

        if (weapon.m_startOnAwake)
            weapon.StartShotRoutine();
        return weapon;
    }

    /// <summary>Writes a mistake in a weapon's row to the log, but only once for each row.</summary>
    public static void LogErrorOnce(int weaponId, string text)
    {
        // Add returns false for an id already in the set. The id alone counts, so a second,
        // different mistake in the same row is not logged.
        if (PerGame<ReportedWeaponIds>.Instance.Add(weaponId))
            Log.Error(text);
    }

    private static SceneObject RequireTemplate(string template)
        => AssetLoader.Instance.PrefabDic.GetValueOrDefault(template) ?? throw new WeaponBuildException($"there is no template '{template}'");

    private static void ConfigureWeapon(VlyShotCtrl weapon, Weapon row, IRunTimeShip owner, float attackFactor)
    {
        var pattern = weapon.Transform.FirstChild?.GetComponent<VlyBaseShot>() ?? throw new WeaponBuildException("the template has no pattern");
        var settings = pattern.GetComponent<SetShotBase>() ?? throw new WeaponBuildException("the template has no settings beside its pattern");
        settings.InitBullet(owner, row);
        // A row without a bullet name uses the pattern's own bullet.
        pattern.m_bulletPrefab = row.bulletName.Length > 0 ? RequireTemplate(BulletFolder + row.bulletName) : pattern.TemplateBullet;
        if (pattern.ConfigurationError is { } problem)
            throw new WeaponBuildException(problem);

        pattern.m_BulletInfo = new BulletInfo(
            owner,
            owner.GetTemp_float(row.AttackRate) * attackFactor,
            owner.GetTemp_float(row.DecayRate) * attackFactor,
            owner.GetTemp_int(row.EffectID),
            row.bulletParam);
        // The text is first resolved for the owner, then parsed with a decimal point whatever the
        // system's language. Text that is not a number gives a delay of 0.
        var frequency = AttributeInterPreter.ConvorStringAttribute(row.Frequency, owner);
        var delay = float.TryParse(frequency, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
        weapon.m_loop = row.Loop;
        weapon.m_startOnAwake = row.AutoShot;
        weapon.m_startOnAwakeDelay = row.AwakeDelay;
        weapon.isPlayer = owner.IsPlayer();
        // WeaponLoader.GetWeaponNum finds the weapon by vlyShotId.
        weapon.m_shotInfo = new VlyShotCtrl.ShotInfo { m_shotObj = pattern, m_afterDelay = delay, Finial_afterDelay = delay, vlyShotId = row.id };
        weapon.FollowShotSpeed(owner);
    }

    /// <summary>
    /// Returns null unless ParentObject is a valid index into the boss's InsPoints, so Build keeps
    /// the caller's mount. With 4 points, "3" gives the last one; "4", "-1" and "left" give null.
    /// </summary>
    private static Transform? FindBossMount(Weapon row, IRunTimeShip owner)
    {
        if (row.ParentObject.Length == 0 || owner.GetShipView() is not ShipView_Enemy { bvc: { } boss })
            return null;
        var isNumber = int.TryParse(row.ParentObject, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        return isNumber && number >= 0 && number < boss.InsPoints.Length ? boss.InsPoints[number] : null;
    }

    private sealed class ReportedWeaponIds : HashSet<int>;
}
