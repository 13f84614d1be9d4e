using System.Collections;

namespace Proj_pavik;

/// <summary>Lets its object shoot by itself for a while, such as a bomb that bursts into bullets.</summary>
public sealed class BulletExtra : Component
{
    /// <summary>The row of the weapon; 0 for no weapon.</summary>
    public int ShotId;

    /// <summary>How many seconds of game time pass before the weapon begins to shoot.</summary>
    public float StartTime;

    /// <summary>How many seconds of game time the weapon stays. With 0 or less, it stays as long as its object.</summary>
    public float ReleaseTime;

    private readonly WeaponLoader weaponLoader = new();

    protected override void OnEnabled()
    {
        if (ShotId != 0)
            StartRoutine(ShootAfterDelay());
    }

    // The object may come from a pool and be used again, so it must not keep the weapon.
    protected override void OnDisabled() => weaponLoader.Clear();

    private IEnumerator ShootAfterDelay()
    {
        yield return Wait.Seconds(StartTime);
        var owner = GetComponentInChildren<VlyBaseShot>()?.runTimeShip ?? StageDataManager.RuntimePlayer;
        var isReady = false;
        weaponLoader.Init([new WeaponInfo { id = ShotId }], Transform, owner, releaseBullets: false, () =>
        {
            weaponLoader.SetHasEnemyDeathAttack(true);
            isReady = true;
        });
        yield return Wait.Until(() => isReady);
        if (ReleaseTime <= 0)
            yield break;
        yield return Wait.Seconds(ReleaseTime);
        weaponLoader.Clear();
    }
}
