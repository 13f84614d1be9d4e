namespace Proj_pavik;

/// <summary>The base of lasers with a thin beam, which is drawn as a line.</summary>
public abstract class LineLaser : LaserShot
{
    /// <summary>The effect that is shown where the beam hits, below "Effect/Scene/"; empty for none.</summary>
    public string M_HitEffect = "PaVik_eff_shouji";

    /// <summary>How far in front of the hit ship the effect is shown.</summary>
    public float HitOffset;

    /// <summary>The effect that is shown where the beam begins.</summary>
    public SceneObject? FasheEffects;

    private LineRenderer? line;
    private string hitEffectPath = "";

    // The game looks for the line when it is first needed. OnCreated would be too late, because it may only run when the weapon is switched on.
    protected LineRenderer Line => line ??= GetComponentInChildren<LineRenderer>(includeInactive: true) ?? SceneObject.AddComponent<LineRenderer>();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (M_HitEffect.Length > 0)
            hitEffectPath = StrConst.EffectPath + M_HitEffect;
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        Line.Enabled = isOn;
        FasheEffects?.SetActive(isOn);
    }

    protected void SetWidth(float start, float end) => (Line.StartWidth, Line.EndWidth) = (start, end);

    /// <summary>Harms the ship that the beam has hit, and shows an effect there.</summary>
    protected void Strike(in ContactHit hit)
    {
        if (hitEffectPath.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(hitEffectPath, new Vector3(hit.Point + hit.Normal * HitOffset, 0), -Vector3.One, null);
        if (m_BulletInfo is null)
            return;
        m_BulletInfo.HitPosition = hit.Point;
        hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(m_BulletInfo);
    }
}
