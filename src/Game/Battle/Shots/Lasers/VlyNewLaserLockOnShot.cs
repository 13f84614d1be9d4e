namespace Proj_pavik;

/// <summary>A thin beam that is aimed at the player's ship when it fires, and then keeps turning after it. It does not wait for the charging effect.</summary>
public sealed class VlyNewLaserLockOnShot : StraightLaser
{
    /// <summary>Seconds until the beam begins. In this time, another weapon shows where the beam will be.</summary>
    public float WarningTime;

    /// <summary>How fast the beam turns, in degrees a second.</summary>
    public float TurnSpeed = 75;

    private float heading;

    public override bool Play => !IsIdle && playTime >= WarningTime;

    protected override Vector2 Direction
    {
        get
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
            return new Vector2(-sin, cos);
        }
    }

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        SetSweeps([new LaserData(WarningTime + param[3], param[4], 0, 0)]);
    }

    public override void Shot()
    {
        base.Shot();
        lengthRate = 0;
        TurnTowardsPlayer(360);
    }

    protected override void UpdateBeam()
    {
        TurnTowardsPlayer(TurnSpeed * Time.Delta);
        base.UpdateBeam();
    }

    private void TurnTowardsPlayer(float most)
    {
        if (StageDataManager.PlayerTrans is not { } player || !VlyUtil.IsTargetable(player))
            return;
        Transform.LookAt2D(player);
        heading = VlyUtil.TurnTowards(heading, VlyUtil.GetAngle(Transform.Position, player.Position, VlyUtil.AXIS.X_AND_Y), most);
    }
}
