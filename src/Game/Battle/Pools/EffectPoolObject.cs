/*
 * Sends releases to the shared effect pool, and plays or stops one particle system that is looked
 * up on creation.
 */
namespace Proj_pavik;

/// <summary>An effect that comes from a pool and can return there.</summary>
public class EffectPoolObject : PoolObjectBase
{
    /// <summary>
    /// Null if the effect has no particle system; Play and Stop then do nothing.
    /// </summary>
    private ParticleSystem? particles;

    public override void Release() => NewObjectPoolMgr.Instance.NewEffectPool.Release(this);

    public override void Release(float delay) => NewObjectPoolMgr.Instance.NewEffectPool.Release(this, delay);

    public virtual void Play() => particles?.Play();

    public virtual void Stop() => particles?.Stop();

    protected override void OnCreated() => particles = GetComponentInChildren<ParticleSystem>(includeInactive: true);
}
