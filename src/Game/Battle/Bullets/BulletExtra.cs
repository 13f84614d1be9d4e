using System.Collections;

namespace Proj_pavik;

/// <summary>Lets its object shoot by itself for a while, such as a bomb that bursts into bullets.</summary>
public sealed class BulletExtra : Component
{
    /// <summary>The weapon's row; 0 for none.</summary>
    public int ShotId;

    /// <summary>Scaled seconds until it begins.</summary>
    public float StartTime;

    /// <summary>Scaled seconds that the weapon stays; as long as its object when 0 or below.</summary>
    public float ReleaseTime;

    private readonly WeaponLoader loader = new();

    protected override void OnEnabled()
    {
        if (ShotId != 0)
            StartRoutine(Shoot());
    }

    // Its object may come from a pool and be used again.
    protected override void OnDisabled() => loader.Clear();

    private IEnumerator Shoot()
    {
        yield return Wait.Seconds(StartTime);
        var owner = GetComponentInChildren<VlyBaseShot>()?.runTimeShip ?? StageDataManager.RuntimePlayer;
        var isReady = false;
        loader.Init([new WeaponInfo { id = ShotId }], Transform, owner, releaseBullets: false, () =>
        {
            loader.SetHasEnemyDeathAttack(true);
            isReady = true;
        });
        yield return Wait.Until(() => isReady);
        if (ReleaseTime <= 0)
            yield break;
        yield return Wait.Seconds(ReleaseTime);
        loader.Clear();
    }
}
