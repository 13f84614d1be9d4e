namespace Proj_pavik;

/// <summary>The base of thick beams, whose template has a part that turns and carries them.</summary>
public abstract class BeamLaser : LaserShot
{
    /// <summary>Turns with the beam, which leaves it upwards.</summary>
    public Transform? RotateCtr;

    /// <summary>The beam itself, with a <see cref="LaserRenderCtr"/>.</summary>
    public SceneObject? LaserEffects;

    /// <summary>Shown where the beam strikes.</summary>
    public SceneObject? AttackEffects;

    /// <summary>Shown where the beam begins.</summary>
    public SceneObject? HeadEffect;

    /// <summary>Holds the beam and sizes it, in templates that have one.</summary>
    public SceneObject? Head;

    /// <summary>How large those two effects are beside the beam; 0 leaves them as they are.</summary>
    public float HeadFactor = 1;

    /// <inheritdoc cref="HeadFactor"/>
    public float AttackFactor = 1;

    /// <summary>The row of <see cref="Warnline"/> that announces the beam.</summary>
    public int warnLineId = 2;

    private LaserRenderCtr? laserRender;
    private SceneObject? warnLine;
    private float width = 1;

    protected Transform Turning => RotateCtr ?? Transform;

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        growTime = param[1];
        laserRender = LaserEffects?.GetComponentInChildren<LaserRenderCtr>(includeInactive: true);
        var beamSize = param[2];
        if (Head is not null)
            Head.Transform.LocalScale = new Vector3(beamSize);
        width = Head is null ? beamSize : 1;
        SetSize(HeadEffect, HeadFactor);
        SetSize(AttackEffects, AttackFactor);
    }

    /// <summary>Points the beam, and the line that announces it, that way.</summary>
    protected void Turn(float heading) => Turning.LocalRotation = Rotations.AboutZ(heading);

    /// <param name="isStopped">Something ends it there.</param>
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
        laserRender.SetScale(new Vector3(width, length, 1));
    }

    /// <summary>Harms whom the beam has struck.</summary>
    protected void Strike(in ContactHit hit, int count = 1)
    {
        if (m_BulletInfo is null)
            return;
        m_BulletInfo.Place = hit.Point;
        hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(m_BulletInfo, count);
    }

    protected override void Announce(bool isOn)
    {
        base.Announce(isOn);
        if (isOn && !warnLine.IsAlive())
            warnLine = WarnlineCtrl.CreateLineNotDestroy(warnLineId, Vector3.Zero, Vector3.Zero, Turning);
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

    private void SetSize(SceneObject? effect, float factor)
    {
        if (effect is not null && factor != 0)
            effect.Transform.LocalScale = new Vector3(factor * width);
    }
}
