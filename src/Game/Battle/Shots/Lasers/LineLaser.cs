namespace Proj_pavik;

/// <summary>The base of lasers that are drawn as a line.</summary>
public abstract class LineLaser : LaserShot
{
    /// <summary>Shown where it strikes, below "Effect/Scene/"; none when empty.</summary>
    public string M_HitEffect = "PaVik_eff_shouji";

    /// <summary>How far before what it strikes the hit is shown.</summary>
    public float HitOffset;

    /// <summary>Shown where the beam begins.</summary>
    public SceneObject? FasheEffects;

    private LineRenderer? line;
    private string hitEffect = "";

    // It may be asked for before the weapon is switched on.
    protected LineRenderer Line => line ??= GetComponentInChildren<LineRenderer>(includeInactive: true) ?? SceneObject.AddComponent<LineRenderer>();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (M_HitEffect.Length > 0)
            hitEffect = StrConst.EffectPath + M_HitEffect;
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        Line.Enabled = isOn;
        FasheEffects?.SetActive(isOn);
    }

    protected void SetWidth(float start, float end) => (Line.StartWidth, Line.EndWidth) = (start, end);

    /// <summary>Harms whom the beam has struck, and shows where.</summary>
    protected void Strike(in ContactHit hit)
    {
        if (hitEffect.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(hitEffect, new Vector3(hit.Point + hit.Normal * HitOffset, 0), -Vector3.One, null);
        if (m_BulletInfo is null)
            return;
        m_BulletInfo.Place = hit.Point;
        hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(m_BulletInfo);
    }
}
