namespace Proj_pavik;

/// <summary>Steers the player's ship by touch: the ship repeats the movements of the finger, wherever on the screen the finger is.</summary>
/// <remarks>It also tells the battle how large the field is.</remarks>
public partial class ShipControl : Component
{
    private const float FieldHalfWidth = 54;
    private const float SamePositionToleranceSquared = 9.99999944e-11f;
    private const int ObstacleLayerMask = 1 << BattleLayers.Obstacle;
    private const float TiltToleranceDegrees = 5;

    /// <summary>How quickly the ship tilts in flight, in degrees a frame for each unit to the left or right of the middle of the field.</summary>
    public float RotSpeed;

    /// <summary>How fast the ship becomes level again, in degrees a second.</summary>
    public float BackSpeed = 30;

    public float RotMax = 15;

    /// <summary>The speed of the ship, in units a second.</summary>
    public float MoveSpeed = 450;

    /// <summary>A ship that is nearer than this to its target has arrived.</summary>
    public float MoveStopOffset = 2;

    /// <summary>How much room the ship keeps between itself and obstacles.</summary>
    public Vector2 ShipSize = new(6.2f, 6.2f);

    /// <summary>How far from the middle of the field the ship can fly.</summary>
    protected Vector2 MoveRectSize;

    /// <summary>How many units the ship moves for each pixel that the finger moves.</summary>
    protected Vector2 PrePixelOffset;

    /// <summary>Where the finger was last, in pixels.</summary>
    protected Vector2 LastInputPos;

    /// <summary>The point to which the ship flies.</summary>
    protected Vector3 TargetPoint;

    /// <summary>The direction of the ship's last step.</summary>
    protected Vector3 dir;

    /// <summary>Whether an obstacle has shortened the ship's last step.</summary>
    protected bool WasBlocked;

    /// <summary>Whether the next touch begins a new drag.</summary>
    protected bool firstTouch = true;

    private readonly ContactHit[] obstacleHits = new ContactHit[4];
    private InputSource? input;
    private int fingerId;
    private bool normalControl = true;

    private protected IReadOnlyList<Touch> Touches => input.IsAlive() ? input.Touches : Input.Touches;

    /// <param name="sensitivity">The sensitivity of the steering, in percent.</param>
    public void ResetLingmindu(float sensitivity) => PrePixelOffset = GlobalConstData.PrePixelOffset * (sensitivity * 0.01f);

    /// <param name="isNormal">False mirrors the steering.</param>
    public void SwitchShipControl(bool isNormal)
    {
        normalControl = isNormal;
        // From now on, positions of the finger may be mirrored, so the next one must not be compared with the last one.
        firstTouch = true;
    }

    /// <summary>Begins a new drag where the ship is.</summary>
    public void ResetShip()
    {
        firstTouch = true;
        TargetPoint = Transform.Position with { Z = 0 };
        LastInputPos = new Vector2(TargetPoint.X, TargetPoint.Y);
    }

    protected override void OnStarted()
    {
        input = RiRodiDoruRadudu.Instance.InputOverride;
        var halfHeight = GlobalConstData.BattleSceneCamera?.OrthographicSize ?? FieldHalfWidth * Screen.Height / Screen.Width;
        MoveRectSize = GlobalConstData.MoveRectSize = new Vector2(FieldHalfWidth, halfHeight);
        GlobalConstData.PrePixelOffset = 2 * MoveRectSize / new Vector2(Screen.Width, Screen.Height);
        GlobalConstData.TopCenter = new Vector3(0, halfHeight, 0);
        GlobalConstData.BottomCenter = new Vector3(0, -halfHeight, 0);
        ResetLingmindu(GlobalConstData.lingmindu);
        InitAutoStartPosition();
    }

    protected override void OnFrame()
    {
        if (GlobalConstData.IsPause || !StageConstData.CheckPlayerAbleControl())
        {
            // While the player cannot steer, the finger may move. When the player can steer again, the ship must not catch up with these movements.
            firstTouch = true;
            return;
        }

        StageCommonControler.CheckTouch();
        if (StageConstData.AutoBattle)
        {
            firstTouch = true;
            AutoSteer();
            return;
        }

        autoStartReached = false;
        var touches = Touches;
        if (touches.Count == 0)
        {
            TargetPoint = Transform.Position;
            BackShip();
            return;
        }

        var touch = touches[0];
        var point = normalControl ? touch.Position : -touch.Position;
        if (firstTouch || touch.Phase == TouchPhase.Began || touch.FingerId != fingerId)
        {
            firstTouch = false;
            fingerId = touch.FingerId;
            TargetPoint = Transform.Position;
            LastInputPos = point;
        }

        if (Vector2.DistanceSquared(point, LastInputPos) >= SamePositionToleranceSquared)
        {
            CalPoint(point - LastInputPos);
            LastInputPos = point;
        }

        MoveShip();
    }

    // A ship that comes back must not jump, even if the finger was never lifted and has moved in the meantime.
    protected override void OnDisabled() => firstTouch = true;

    /// <summary>Moves the point to which the ship flies.</summary>
    /// <param name="pixels">How far the finger has moved.</param>
    protected virtual void CalPoint(Vector2 pixels)
        => TargetPoint = new Vector3(ClampToField(new Vector2(TargetPoint.X, TargetPoint.Y) + pixels * PrePixelOffset), TargetPoint.Z);

    /// <summary>Flies one step towards the point.</summary>
    protected virtual void MoveShip()
    {
        var position = Transform.Position;
        var way = TargetPoint - position;
        var distance = way.Length();
        WasBlocked = false;
        if (distance <= MoveStopOffset)
        {
            TargetPoint = new Vector3(ClampToField(TargetPoint.AsVector2()), TargetPoint.Z);
            Transform.Position = new Vector3(GetReachablePosition(position.AsVector2(), TargetPoint.AsVector2()), TargetPoint.Z);
            BackShip();
            return;
        }

        dir = way / distance;
        var speed = StageConstData.AutoBattle ? ConfigMgr.Instance.constSettingConfig.AutoBattleMove : MoveSpeed;
        var step = dir * Math.Min(speed * Time.Delta, distance);
        var place = GetReachablePosition(position.AsVector2(), (position + step).AsVector2());
        RotShip(place);
        Transform.Position = new Vector3(place, step.Z);
    }

    /// <summary>Brings the ship level again.</summary>
    protected void BackShip()
    {
        var angles = Transform.EulerAngles;
        if (angles == Vector3.Zero)
            return;
        var turn = BackSpeed * Time.Delta;
        Transform.EulerAngles = angles.Y switch
        {
            > 180 => angles with { Y = angles.Y + turn },
            > TiltToleranceDegrees => angles with { Y = angles.Y - turn },
            _ => Vector3.Zero,
        };
    }

    private void RotShip(Vector2 place)
    {
        if (RotSpeed == 0)
            return;
        var angle = Transform.EulerAngles.Y;
        if ((place.X > 0 && angle < 180) || (place.X < 0 && angle > 180))
            angle = 0;
        angle += place.X * RotSpeed;
        if (angle > 180)
            angle -= 360;
        Transform.EulerAngles = new Vector3(0, Math.Clamp(angle, -RotMax, RotMax), 0);
    }

    private protected Vector2 ClampToField(Vector2 point) => Vector2.Clamp(point, -MoveRectSize, MoveRectSize);

    /// <summary>Returns where a flight from one point to another ends. An obstacle stops the ship, or pushes it back if it is too near.</summary>
    private Vector2 GetReachablePosition(Vector2 from, Vector2 to)
    {
        if (from == to)
            return to;
        // First moves along x, then along y from there. If both were checked from the old place, the ship could cut through a corner.
        var turn = ClampToField(new Vector2(GetReachableCoordinate(from, Vector2.UnitX, to.X, ShipSize.X), from.Y));
        return ClampToField(new Vector2(turn.X, GetReachableCoordinate(turn, Vector2.UnitY, to.Y, ShipSize.Y)));
    }

    /// <summary>Returns where the ship ends up when it tries to fly along one axis, as the coordinate on this axis.</summary>
    private float GetReachableCoordinate(Vector2 from, Vector2 axis, float to, float clearance)
    {
        var start = Vector2.Dot(from, axis);
        var direction = to > start ? axis : -axis;
        var reach = Math.Abs(to - start) + clearance;
        foreach (ref readonly var hit in obstacleHits.AsSpan(0, Contacts.RayCast(from, direction, obstacleHits, reach, ObstacleLayerMask)))
        {
            // An obstacle that already covers the ship (distance 0) does not stop it, but the next one behind it does.
            if (hit.Distance == 0 || hit.Distance >= reach)
                continue;
            WasBlocked = true;
            var free = hit.Distance - clearance;
            // Between two obstacles, the ship stays where it is.
            if (free < 0 && Contacts.RayCast(from, -direction, out _, -free, ObstacleLayerMask))
                return start;
            return to > start ? start + free : start - free;
        }

        return to;
    }
}
