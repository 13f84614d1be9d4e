namespace Proj_pavik;

/// <summary>The base of lasers with a thick beam. Their template has a part that carries the beam and turns with it.</summary>
public abstract class BeamLaser : LaserShot
{
    /// <summary>The part that carries the beam and turns with it. The beam points upwards from this part.</summary>
    public Transform? RotateCtr;

    /// <summary>The beam itself, which has a <see cref="LaserRenderCtr"/>.</summary>
    public SceneObject? LaserEffects;

    /// <summary>The effect that is shown where the beam hits.</summary>
    public SceneObject? AttackEffects;

    /// <summary>The effect that is shown where the beam begins.</summary>
    public SceneObject? HeadEffect;

    /// <summary>The parent of the beam, which gives it its size. Not all templates have one.</summary>
    public SceneObject? Head;

    /// <summary>The size of <see cref="HeadEffect"/>, as a multiple of the beam's width. If this is 0, the effect keeps its own size.</summary>
    public float HeadFactor = 1;

    /// <summary>The size of <see cref="AttackEffects"/>, as a multiple of the beam's width. If this is 0, the effects keep their own size.</summary>
    public float AttackFactor = 1;

    /// <summary>The row of <see cref="Warnline"/> that announces the beam.</summary>
    public int warnLineId = 2;

    private LaserRenderCtr? laserRender;
    private SceneObject? warnLine;
    private float beamWidth = 1;

    protected Transform RotatingPart => RotateCtr ?? Transform;

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        growTime = param[1];
        laserRender = LaserEffects?.GetComponentInChildren<LaserRenderCtr>(includeInactive: true);
        var beamSize = param[2];
        if (Head is not null)
            Head.Transform.LocalScale = new Vector3(beamSize);
        beamWidth = Head is null ? beamSize : 1;
        SetEffectSize(HeadEffect, HeadFactor);
        SetEffectSize(AttackEffects, AttackFactor);
    }

    /// <summary>Turns the beam, and the line that announces it, to that angle.</summary>
    protected void SetHeading(float heading) => RotatingPart.LocalRotation = Rotations.AboutZ(heading);

    /// <param name="isStopped">Whether the beam ends at this length because something stops it.</param>
    protected void Draw(float length, bool isStopped)
    {
        if (AttackEffects is not null)
        {
            AttackEffects.Transform.LocalPosition = new Vector3(0, length, 0);
            AttackEffects.SetActive(isStopped);
        }

        if (laserRender is null)
            return;
        if (Head is not null)
            length = length / Head.Transform.LocalScale.X + laserRender.Transform.LocalPosition.Y;
        laserRender.SetScale(new Vector3(beamWidth, length, 1));
    }

    /// <summary>Harms the ship that the beam has hit.</summary>
    protected void Strike(in ContactHit hit, int count = 1)
    {
        if (m_BulletInfo is null)
            return;
        m_BulletInfo.HitPosition = hit.Point;
        hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(m_BulletInfo, count);
    }

    protected override void SetWarningVisible(bool isOn)
    {
        base.SetWarningVisible(isOn);
        if (isOn && !warnLine.IsAlive())
            warnLine = WarnlineCtrl.CreateLineNotDestroy(warnLineId, Vector3.Zero, Vector3.Zero, RotatingPart);
        if (warnLine.IsAlive())
            warnLine.SetActive(isOn);
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        LaserEffects?.SetActive(isOn);
        (HeadEffect ?? Head)?.SetActive(isOn);
        if (!isOn)
            AttackEffects?.SetActive(false);
    }

    private void SetEffectSize(SceneObject? effect, float factor)
    {
        if (effect is not null && factor != 0)
            effect.Transform.LocalScale = new Vector3(factor * beamWidth);
    }
}
