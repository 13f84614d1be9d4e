using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows one of the weapons that exist only for test battles, together with the warning that belongs to it.</summary>
internal sealed class WeaponExhibit(Weapon[] weapons) : TestBattleExhibit("Weapons", weapons[0].id)
{
    /// <summary>All weapons for test battles. A weapon that only shows a warning has no exhibit of its own, but belongs to the weapon before it.</summary>
    public static IEnumerable<WeaponExhibit> All
    {
        get
        {
            var testWeapons = WeaponDictionary.GetParamList().Where(static row => row.id >= FirstTestRowId && row.id != EmptyWeaponId).ToList();
            return testWeapons.Index().Where(static entry => !IsWarning(entry.Item))
                .Select(entry => new WeaponExhibit([entry.Item, .. testWeapons.Skip(entry.Index + 1).Take(1).Where(IsWarning)]));
        }
    }

    // The ship flies aside while the first bullets are on their way, because only then do homing bullets look different from aimed ones.
    private const float ShipMoveDelaySeconds = 2.2f;
    private const float ShipMoveSeconds = 1.2f;
    private const float ShipTargetX = 36;

    protected override string Detail => weapons[0].Remark;

    // In frames since the enemy has appeared. At the first of them, the enemy stands still and can be aimed at, and every weapon has begun to fire.
    protected override IReadOnlyList<int> CaptureFrameNumbers => [130, 165, 215];

    protected override bool IsAnythingVisible
        => WeaponParents.Any(holder => holder.SceneObject.GetComponentsInChildren<VlyShotCtrl>()
            .Exists(weapon => weapon.m_shotInfo?.vlyShotId == weapons[0].id && IsFiring(weapon)));

    // The objects that may contain weapons. The pool is one of them, because a sweeping beam stays there and only follows its ship.
    private static IEnumerable<Transform> WeaponParents =>
    [
        .. Stage_EnemyControl.GetAliveEnemy().Select(static enemy => enemy.Transform),
        StageDataManager.PlayerTrans!,
        NewObjectPoolMgr.Instance.VlyShootPool.GetPoolRoot(),
    ];

    protected override void ConfigureBattle() => TestBattle.ChooseEnemyTeam(TargetTeamId, [.. weapons.Select(static row => row.id)]);

    protected override void OnEnemiesAppeared(Studio studio)
    {
        if (weapons[0].id < FirstEnemyTestRowId)
        {
            StageConstData.EnemyCanShoot = false;
            return;
        }

        StopPlayerFireAndClearBullets();
        StageDataManager.PlayerTrans!.TweenLocalX(ShipTargetX, ShipMoveSeconds).Delay(ShipMoveDelaySeconds);
    }

    private static bool IsFiring(VlyShotCtrl weapon)
        => weapon.m_RuningBulletList.Count > 0 || weapon.SceneObject.GetComponentsInChildren<Renderer>().Exists(static part => part.Enabled);
}
