namespace Proj_pavik;

/// <summary>The base of thick beams that sweep from one angle to another. 0 points up, 90 left.</summary>
public abstract class SweepingBeam : BeamLaser
{
    private const int FirstSweepParameterIndex = 4;

    /// <summary>Whether the beam follows its ship. It is not a child of the ship, so that the ship's size and shaking do not change it.</summary>
    public bool LinkPos = true;

    /// <summary>Whether the beam also turns with its ship.</summary>
    public bool LinkRot = true;

    private Transform? linkTarget;
    private Vector3 linkOffset;
    private float linkAngle;

    /// <summary>The size of the box that is moved along the beam to find targets. The box stays upright however the beam turns.</summary>
    protected Vector2 HitBoxSize { get; private set; }

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        HitBoxSize = new Vector2(MathF.Max(param[2] / 4, 1), 1);
        SetSweeps(LaserData.ReadSweeps(param.AsSpan(Math.Min(FirstSweepParameterIndex, param.Length))));
        if (LinkPos || LinkRot)
            LinkToShip();
    }

    protected override void SetWarningVisible(bool isOn)
    {
        if (isOn)
            SetHeading(CurrentSweep.StartAngel);
        base.SetWarningVisible(isOn);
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

    protected override void UpdateBeam() => SetHeading(Angle);

    private void LinkToShip()
    {
        linkTarget = null;
        if (Transform.Parent is not { Parent: { } ship } weapon)
            return;
        linkTarget = ship;
        linkOffset = weapon.Position - ship.Position;
        linkAngle = ship.EulerAngles.Z;
        weapon.SetParent(NewObjectPoolMgr.Instance.VlyShootPool.GetPoolRoot());
        weapon.Rotation = Quaternion.Identity;
        weapon.LocalScale = Vector3.One;
    }
}
