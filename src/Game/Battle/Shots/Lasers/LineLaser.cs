namespace Proj_pavik;

/// <summary>The base of lasers that are drawn as a line.</summary>
public abstract class LineLaser : LaserShot
{
    private const string HitEffect = "Effect/Scene/PaVik_eff_shouji";

    /// <summary>How far before what it strikes the hit is shown.</summary>
    public float HitOffset;

    /// <summary>Shown where the beam begins.</summary>
    public SceneObject? FasheEffects;

    private LineRenderer? line;

    // It may be asked for before the weapon is switched on.
    protected LineRenderer Line => line ??= GetComponentInChildren<LineRenderer>(includeInactive: true) ?? SceneObject.AddComponent<LineRenderer>();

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
        NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(HitEffect, new Vector3(hit.Point + hit.Normal * HitOffset, 0), -Vector3.One, null);
        if (m_BulletInfo is not null)
            hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(m_BulletInfo);
    }
}
