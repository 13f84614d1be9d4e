namespace Proj_pavik;

/// <summary>A thick beam that aims at the player's ship until it fires, and then turns after it more slowly.</summary>
public sealed class VlyEnhanceLaserLockOnShot : BeamLaser
{
    // The most hits in one frame, so that a wrong table row cannot freeze the game.
    private const int MaxHitsPerFrame = 60;

    private float turnSpeed = 75;
    private float heading;

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        SetSweeps([new LaserData(param[3], param[4], 0, 0)]);
        turnSpeed = MathF.Max(param[5], 0);
        // Cancels out the scale of the ship, so that the beam always has the same size.
        RotatingPart.LocalScale = Vector3.One;
        RotatingPart.LocalScale = new Vector3(1 / RotatingPart.WorldScale.X);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsIdle || !VlyUtil.IsTargetable(StageDataManager.PlayerTrans))
            return;
        var goal = VlyUtil.GetAngle(Transform.Position, StageDataManager.PlayerTrans.Position, VlyUtil.AXIS.X_AND_Y);
        heading = VlyUtil.TurnTowards(heading, goal, Play ? turnSpeed * Time.Delta : 360);
        RotatingPart.Rotation = Rotations.AboutZ(heading);
    }

    protected override void UpdateBeam()
    {
        var (from, way) = (Transform.Position.AsVector2(), RotatingPart.Up.AsVector2());
        var length = lengthRate * MaxLength;
        var isBlocked = Contacts.RayCast(from, way, out var hit, length, blockLayerMask);
        var hasStruck = !isBlocked && Contacts.RayCast(from, way, out hit, length, hitLayerMask);
        if (isBlocked || hasStruck)
        {
            length = hit.Distance;
            lengthRate = length / MaxLength;
        }

        Draw(length, isBlocked || hasStruck);
        if (CountDueHits(MaxHitsPerFrame) is > 0 and var count && hasStruck)
            Strike(hit, count);
    }
}
