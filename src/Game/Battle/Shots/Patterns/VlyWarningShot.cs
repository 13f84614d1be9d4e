namespace Proj_pavik;

/// <summary>Shows where another weapon of its ship is about to strike.</summary>
public sealed class VlyWarningShot : VlyBaseShot
{
    /// <summary>A row of <see cref="Warnline"/>.</summary>
    public int WarnID;

    /// <summary>The line moves with the weapon.</summary>
    public bool FollowPlayer;

    /// <summary>Points at the player's ship instead of ahead.</summary>
    public bool AimsAtPlayer;

    /// <summary>Keeps its angle however the ship turns, as thin lasers do.</summary>
    public bool IgnoresTurns;

    private SceneObject? warnLine;
    private float heading;

    internal override string? Problem => null;

    public override void Shot()
    {
        Clear();
        heading = GetShotAngleZ();
        warnLine = FollowPlayer
            ? WarnlineCtrl.CreateLine(WarnID, Vector3.Zero, Vector3.Zero, Transform)
            : WarnlineCtrl.CreateLine(WarnID, Vector3.Zero, Transform.Position, null);
        Point();
    }

    // Its ship is gone, and nothing will strike there any more.
    public override void ReSetShot()
    {
        Clear();
        base.ReSetShot();
    }

    protected override float GetShotAngleZ()
    {
        if (AimsAtPlayer && VlyUtil.IsInPlay(StageDataManager.PlayerTrans))
            return VlyUtil.GetAngle(Transform.Position, StageDataManager.PlayerTrans.Position, VlyUtil.AXIS.X_AND_Y);
        return IgnoresTurns ? -PreSetAngle : base.GetShotAngleZ();
    }

    protected override void OnLateFrame()
    {
        if (IgnoresTurns)
            Point();
    }

    private void Point()
    {
        if (warnLine.IsAlive())
            warnLine.Transform.Rotation = Rotations.AboutZ(heading);
    }

    private void Clear()
    {
        if (warnLine.IsAlive())
            warnLine.Destroy();
        warnLine = null;
    }
}
