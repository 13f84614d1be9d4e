namespace Proj_pavik;

/// <summary>What a bullet, a beam or a blast does to the ships that it hits.</summary>
public sealed class BulletInfo
{
    private IRunTimeShip? m_runTimeShip;
    private float m_attackRate;
    private int m_effectId;
    private float[]? m_bulletParam;
    private float m_decayRate;
    private bool ownsParameters;

    /// <summary>Creates an empty object, which <see cref="CloneValue"/> has to fill.</summary>
    public BulletInfo() { }

    /// <param name="parameters">The weapon's own list of parameters. <see cref="SetParam"/> changes a copy of it.</param>
    public BulletInfo(IRunTimeShip? owner, float attackRate, float decayRate, int effectId, float[]? parameters)
    {
        m_runTimeShip = owner;
        m_attackRate = attackRate;
        m_decayRate = decayRate;
        m_effectId = effectId;
        m_bulletParam = parameters;
        if (attackRate == 0)
            Utils_Log.LogError("somebody Atk==0");
    }

    /// <summary>Where in the world the hit lands, if that is known.</summary>
    public Vector2? HitPosition { get; set; }

    public IRunTimeShip? GetRunTimeShip() => m_runTimeShip;

    public float GetDecayRate() => m_decayRate;

    public void CloneValue(BulletInfo other)
    {
        m_runTimeShip = other.m_runTimeShip;
        m_attackRate = other.m_attackRate;
        m_decayRate = other.m_decayRate;
        m_effectId = other.m_effectId;
        m_bulletParam = other.m_bulletParam;
        ownsParameters = false;
    }

    /// <summary>Returns a parameter of the weapon, or 0 if the weapon does not have it.</summary>
    public float GetParam(int index) => index < m_bulletParam?.Length ? m_bulletParam[index] : 0;

    /// <summary>Changes a parameter; does nothing if the weapon does not have it.</summary>
    public void SetParam(int index, float value)
    {
        if (m_bulletParam is null || index >= m_bulletParam.Length)
            return;
        if (!ownsParameters)
            m_bulletParam = [.. m_bulletParam];
        ownsParameters = true;
        m_bulletParam[index] = value;
    }

    /// <summary>Called after a hit: makes the next hit weaker.</summary>
    public void TriggerOnce() => m_attackRate *= m_decayRate;

    /// <summary>Returns the next hit, with the present values of the shooter.</summary>
    public BulletAttackInfo GetDamage() => m_runTimeShip?.GetBulletAttackInfo(m_attackRate, m_effectId) ?? new BulletAttackInfo { EffectID = m_effectId };

    public bool IsPlayer()
    {
        if (m_runTimeShip is null)
            Utils_Log.LogError("Enter BulletInfo  RuntimeShip is Null");
        return m_runTimeShip?.IsPlayer() ?? false;
    }

    public void Clear() => CloneValue(new BulletInfo());
}
