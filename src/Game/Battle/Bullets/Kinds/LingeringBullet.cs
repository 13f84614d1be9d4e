namespace Proj_pavik;

/// <summary>The base of bullets that slow down and harm all around them, again and again.</summary>
public abstract class LingeringBullet : VlyBullet
{
    /// <summary>How strongly it slows down, over its time.</summary>
    public Curve animationCurve = new();

    /// <summary>Shown each time it strikes.</summary>
    public SceneObject? DamageEffect;

    public Vector3 DamageScale = Vector3.One;

    /// <summary>Tells whether it struck.</summary>
    protected abstract bool Strike(float elapsed);

    protected override void UpdateMove(float elapsed)
    {
        if (Strike(elapsed) && DamageEffect is not null)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(DamageEffect, Position, DamageScale, null);
        Bend(elapsed);
        if (m_speed > 0)
        {
            Position += Direction * (m_speed * elapsed);
            m_speed -= m_accelSpeed * elapsed * animationCurve.Evaluate(m_selfTimeCount);
        }

        m_speed = LimitSpeed(m_speed);
        Settle();
    }
}
