namespace Proj_pavik;

/// <summary>The base of bullets that slow down, and harm everything around them again and again.</summary>
public abstract class LingeringBullet : VlyBullet
{
    /// <summary>How strongly the bullet slows down, over the seconds of its flight.</summary>
    public Curve animationCurve = new();

    /// <summary>The effect that is shown each time the bullet harms the ships around it.</summary>
    public SceneObject? DamageEffect;

    public Vector3 DamageScale = Vector3.One;

    /// <summary>Harms the ships around the bullet if enough time has passed since the last time, and returns whether it has.</summary>
    protected abstract bool TryStrike(float elapsed);

    protected override void UpdateMove(float elapsed)
    {
        if (TryStrike(elapsed) && DamageEffect is not null)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(DamageEffect, Position, DamageScale, null);
        ApplyTurnRate(elapsed);
        if (m_speed > 0)
        {
            Position += Direction * (m_speed * elapsed);
            m_speed -= m_accelSpeed * elapsed * animationCurve.Evaluate(m_selfTimeCount);
        }

        m_speed = ClampSpeed(m_speed);
        ApplyToTransform();
    }
}
