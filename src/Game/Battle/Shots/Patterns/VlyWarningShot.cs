namespace Proj_pavik;

/// <summary>A weapon without bullets: it shows a line where another weapon of its ship is about to hit.</summary>
public sealed class VlyWarningShot : VlyBaseShot
{
    /// <summary>The row of <see cref="Warnline"/> for the line.</summary>
    public int WarnID;

    /// <summary>Whether the line moves with the weapon.</summary>
    public bool FollowPlayer;

    /// <summary>Whether the line points at the player's ship, and not straight ahead.</summary>
    public bool AimsAtPlayer;

    /// <summary>Whether the line keeps its angle when the ship turns, as thin lasers do.</summary>
    public bool IgnoresTurns;

    private SceneObject? warnLine;
    private float heading;

    internal override string? ConfigurationError => null;

    public override void Shot()
    {
        DestroyWarnLine();
        heading = GetShotAngleZ();
        warnLine = FollowPlayer
            ? WarnlineCtrl.CreateLine(WarnID, Vector3.Zero, Vector3.Zero, Transform)
            : WarnlineCtrl.CreateLine(WarnID, Vector3.Zero, Transform.Position, null);
        RotateWarnLine();
    }

    // The weapon goes back to its pool. The warning line is removed, because no attack will follow.
    public override void ReSetShot()
    {
        DestroyWarnLine();
        base.ReSetShot();
    }

    protected override float GetShotAngleZ()
    {
        if (AimsAtPlayer && VlyUtil.IsTargetable(StageDataManager.PlayerTrans))
            return VlyUtil.GetAngle(Transform.Position, StageDataManager.PlayerTrans.Position, VlyUtil.AXIS.X_AND_Y);
        return IgnoresTurns ? -PreSetAngle : base.GetShotAngleZ();
    }

    protected override void OnLateFrame()
    {
        if (IgnoresTurns)
            RotateWarnLine();
    }

    private void RotateWarnLine()
    {
        if (warnLine.IsAlive())
            warnLine.Transform.Rotation = Rotations.AboutZ(heading);
    }

    private void DestroyWarnLine()
    {
        if (warnLine.IsAlive())
            warnLine.Destroy();
        warnLine = null;
    }
}
