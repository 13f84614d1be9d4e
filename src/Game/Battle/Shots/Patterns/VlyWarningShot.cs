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

    private SceneObject? warnLine;

    internal override string? Problem => null;

    public override void Shot()
    {
        Clear();
        var angles = new Vector3(0, 0, GetShotAngleZ());
        warnLine = FollowPlayer
            ? WarnlineCtrl.CreateLine(WarnID, angles, Vector3.Zero, Transform)
            : WarnlineCtrl.CreateLine(WarnID, angles, Transform.Position, null);
    }

    // Its ship is gone, and nothing will strike there any more.
    public override void ReSetShot()
    {
        Clear();
        base.ReSetShot();
    }

    protected override float GetShotAngleZ()
        => AimsAtPlayer && VlyUtil.IsInPlay(StageDataManager.PlayerTrans)
            ? VlyUtil.GetAngle(Transform.Position, StageDataManager.PlayerTrans.Position, VlyUtil.AXIS.X_AND_Y)
            : base.GetShotAngleZ();

    private void Clear()
    {
        if (warnLine.IsAlive())
            warnLine.Destroy();
        warnLine = null;
    }
}
