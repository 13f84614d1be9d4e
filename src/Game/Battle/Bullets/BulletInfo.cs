namespace Proj_pavik;

/// <summary>What a bullet, a beam or an area carries to whoever it strikes.</summary>
public sealed class BulletInfo
{
    private IRunTimeShip? m_runTimeShip;
    private float m_attackRate;
    private int m_effectId;
    private float[]? m_bulletParam;
    private float m_decayRate;

    /// <summary>Carries nothing until <see cref="CloneValue"/>.</summary>
    public BulletInfo() { }

    /// <param name="parameters">The weapon's own list: it is copied before somebody writes into it.</param>
    public BulletInfo(IRunTimeShip? owner, float attackRate, float decayRate, int effectId, float[]? parameters)
        => (m_runTimeShip, m_attackRate, m_decayRate, m_effectId, m_bulletParam) = (owner, attackRate, decayRate, effectId, parameters);

    public IRunTimeShip? GetRunTimeShip() => m_runTimeShip;

    public float GetDecayRate() => m_decayRate;

    public void CloneValue(BulletInfo other)
    {
        m_runTimeShip = other.m_runTimeShip;
        m_attackRate = other.m_attackRate;
        m_effectId = other.m_effectId;
        m_bulletParam = other.m_bulletParam;
        m_decayRate = other.m_decayRate;
    }

    /// <summary>0 for a parameter that the weapon does not have.</summary>
    public float GetParam(int index) => index < m_bulletParam?.Length ? m_bulletParam[index] : 0;

    public void SetParam(int index, float value) { }

    /// <summary>One hit was spent.</summary>
    public void TriggerOnce() { }

    /// <summary>The hit as the shooter deals it now.</summary>
    public BulletAttackInfo GetDamage() => default;

    public bool IsPlayer() => m_runTimeShip?.IsPlayer() ?? false;

    public void Clear() { }
}
