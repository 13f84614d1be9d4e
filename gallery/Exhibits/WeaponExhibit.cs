using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A weapon that is there to be tried, and the warning that is fired with it.</summary>
internal sealed class WeaponExhibit(Weapon[] weapons) : TrialExhibit("Weapons", weapons[0].id)
{
    /// <summary>A weapon that only warns is shown with the one before it.</summary>
    public static IEnumerable<WeaponExhibit> All
    {
        get
        {
            var trials = WeaponDictionary.GetParamList().Where(static row => row.id >= FirstTrial && row.id != NoWeapon).ToList();
            return trials.Index().Where(static entry => !IsWarning(entry.Item))
                .Select(entry => new WeaponExhibit([entry.Item, .. trials.Skip(entry.Index + 1).Take(1).Where(IsWarning)]));
        }
    }

    // What is aimed and what follows differ only when the ship does not stay: it leaves when the first bullets are on their way.
    private const float SecondsAtRest = 2.2f;
    private const float SecondsAside = 1.2f;
    private const float Aside = 36;

    protected override string Detail => weapons[0].Remark;

    // From the moment when the enemy stands and is there to be aimed at; no weapon needs longer to begin.
    protected override IReadOnlyList<int> Moments => [130, 165, 215];

    protected override bool IsSeen
        => Holders.Any(holder => holder.SceneObject.GetComponentsInChildren<VlyShotCtrl>().Exists(weapon => weapon.m_shotInfo?.vlyShotId == weapons[0].id && IsAtWork(weapon)));

    // Sweeping beams only follow their ships, and rest in the pool.
    private static IEnumerable<Transform> Holders
        => [.. Stage_EnemyControl.GetAliveEnemy().Select(static enemy => enemy.Transform), StageDataManager.PlayerTrans!, NewObjectPoolMgr.Instance.VlyShootPool.GetPoolRoot()];

    protected override void Choose() => TestBattle.Choose(Target, [.. weapons.Select(static row => row.id)]);

    protected override void Begin(Studio studio)
    {
        if (weapons[0].id < FirstOfEnemies)
        {
            StageConstData.EnemyCanShoot = false;
            return;
        }

        HoldPlayersFire();
        StageDataManager.PlayerTrans!.TweenLocalX(Aside, SecondsAside).Delay(SecondsAtRest);
    }

    private static bool IsAtWork(VlyShotCtrl weapon)
        => weapon.m_RuningBulletList.Count > 0 || weapon.SceneObject.GetComponentsInChildren<Renderer>().Exists(static part => part.Enabled);
}
