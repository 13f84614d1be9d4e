namespace Proj_pavik;

/// <summary>A beam that swings like a whip when its ship moves sideways. Once it fires it stays on.</summary>
public sealed class VlyCurvedLaserShot : LineLaser
{
    private const int MinPoints = 2;
    private const float Width = 2;

    // When the ship moves less than this to the side, it counts as standing still, and the beam straightens.
    private const float MinMoveDistance = 0.01f;

    /// <summary>How quickly the end of the beam follows the ship. At 1, this takes <see cref="ReformTime"/> seconds; at 2, half as long.</summary>
    public float EndLerp = 0.7f;

    /// <summary>How quickly the middle of the beam follows the ship. At 1, this takes <see cref="ReformTime"/> seconds; at 2, half as long.</summary>
    public float MidLerp = 0.4f;

    /// <summary>How quickly the beam straightens after a swing. At 1, this takes <see cref="ReformTime"/> seconds; at 2, half as long.</summary>
    public float OffsetLerp = 1.2f;

    public float ReformTime = 1;

    /// <summary>Where the beam bends, as a share of its length.</summary>
    public float CurveFactor = 0.8f;

    /// <summary>How far the beam swings at most for each unit that the ship has moved to the side.</summary>
    public float CurveFac = 1;

    public int PointNum = 20;

    private Vector3[] points = [];
    private Vector2 endControl;
    private Vector2 midControl;
    private Vector2 trailStart;
    private Vector2 startDirection;
    private float sideOffset;
    private float settleTime;
    private float rechargeTimeLeft;
    private bool isHitDue;

    protected override bool IsCharging => base.IsCharging || rechargeTimeLeft > 0;

    // The player's beam begins in the middle of the ship, wherever the weapon is.
    private Vector2 ShipPosition => runTimeShip?.IsPlayer() == false
        ? Transform.Position.AsVector2()
        : StageDataManager.RuntimePlayer?.GetPos().AsVector2() ?? Vector2.Zero;

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        growTime = param[1];
        SetSweeps([new LaserData(param[2], float.PositiveInfinity, 0, 0)]);
        SetWidth(Width, Width);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(param[5]));
        startDirection = new Vector2(sin, cos);
        points = new Vector3[Math.Max(PointNum, MinPoints)];
    }

    public override void Shot()
    {
        if (Play)
            rechargeTimeLeft = CurrentSweep.StartTime;
        else
            base.Shot();
    }

    protected override void Reset()
    {
        rechargeTimeLeft = 0;
        base.Reset();
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        endControl = midControl = trailStart = ShipPosition;
        sideOffset = 0;
        settleTime = 0;
    }

    protected override void UpdateBeam()
    {
        rechargeTimeLeft -= Time.Delta;
        isHitDue |= CountDueHits() > 0;
        UpdateCurve(ShipPosition);
        var hasStruck = TryCutAtHit(out var hit);
        Line.SetPoints(points);
        if (!hasStruck || !isHitDue)
            return;
        isHitDue = false;
        Strike(hit);
    }

    private void UpdateCurve(Vector2 ship)
    {
        var end = ship + startDirection * (lengthRate * MaxLength);
        var lag = trailStart.X - ship.X;
        if (MathF.Abs(lag) > MathF.Abs(sideOffset))
            sideOffset = -MathF.Sign(lag) * CurveFac * Utils_Random.GetRandom(MathF.Abs(lag) / 2, MathF.Abs(lag));
        var middle = Vector2.Lerp(ship, end, CurveFactor) + new Vector2(sideOffset, 0);
        settleTime = MathF.Abs(lag) > MinMoveDistance ? Time.Delta : settleTime + Time.Delta;

        sideOffset *= 1 - GetFollowShare(OffsetLerp);
        endControl = Vector2.Lerp(endControl, end, GetFollowShare(EndLerp));
        midControl = Vector2.Lerp(midControl, middle, GetFollowShare(MidLerp));
        for (var i = 0; i < points.Length; i++)
        {
            var t = i / (float)(points.Length - 1);
            points[i] = new Vector3(Vector2.Lerp(Vector2.Lerp(ship, midControl, t), Vector2.Lerp(midControl, endControl, t), t), 0);
        }

        trailStart = Vector2.Lerp(trailStart, ship, GetFollowShare(1));
    }

    private float GetFollowShare(float speed) => ReformTime > 0 ? Math.Clamp(settleTime * speed / ReformTime, 0, 1) : 1;

    // Moves all points beyond the hit to the place of the hit, so that the line ends there.
    private bool TryCutAtHit(out ContactHit hit)
    {
        var way = 0f;
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (from, to) = (points[i].AsVector2(), points[i + 1].AsVector2());
            var length = Vector2.Distance(from, to);
            if (length > 0 && Contacts.RayCast(from, (to - from) / length, out hit, length, hitLayerMask))
            {
                lengthRate = (way + hit.Distance) / MaxLength;
                points.AsSpan(i + 1).Fill(new Vector3(hit.Point, 0));
                return true;
            }

            way += length;
        }

        hit = default;
        return false;
    }
}
