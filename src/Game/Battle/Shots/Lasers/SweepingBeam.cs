namespace Proj_pavik;

/// <summary>The base of thick beams that sweep from one angle to another. 0 points up, 90 left.</summary>
public abstract class SweepingBeam : BeamLaser
{
    private const int FirstSweep = 4;

    /// <summary>Follows its ship without hanging on it, so that neither its size nor its tremors reach the beam.</summary>
    public bool LinkPos = true;

    /// <summary>Also turns with its ship.</summary>
    public bool LinkRot = true;

    private Transform? linkTarget;
    private Vector3 linkOffset;
    private float linkAngle;

    /// <summary>Of the box that goes along the beam. It stays upright however the beam turns.</summary>
    protected Vector2 BoxSize { get; private set; }

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        BoxSize = new Vector2(MathF.Max(param[2] / 4, 1), 1);
        SetSweeps(LaserData.ReadAll(param.AsSpan(Math.Min(FirstSweep, param.Length))));
        if (LinkPos || LinkRot)
            Link();
    }

    protected override void Announce(bool isOn)
    {
        if (isOn)
            Turn(Sweep.StartAngel);
        base.Announce(isOn);
    }

    protected override void OnFrame()
    {
        if (linkTarget.IsAlive() && Transform.Parent is { } weapon)
        {
            var turn = LinkRot ? Rotations.AboutZ(linkTarget.EulerAngles.Z - linkAngle) : Quaternion.Identity;
            weapon.SetPositionAndRotation(linkTarget.Position + Vector3.Transform(linkOffset, turn), turn);
        }

        base.OnFrame();
    }

    protected override void UpdateBeam() => Turn(Angle);

    private void Link()
    {
        linkTarget = null;
        if (Transform.Parent is not { Parent: { } ship } weapon)
            return;
        (linkTarget, linkOffset, linkAngle) = (ship, weapon.Position - ship.Position, ship.EulerAngles.Z);
        weapon.SetParent(NewObjectPoolMgr.Instance.VlyShootPool.GetPoolRoot());
        weapon.Rotation = Quaternion.Identity;
        weapon.LocalScale = Vector3.One;
    }
}
