namespace Proj_pavik;

/// <summary>Steers the player's ship by touches: it goes as the finger goes, wherever that lies.</summary>
/// <remarks>It also tells the battle how large the field is.</remarks>
public partial class ShipControl : Component
{
    private const float HalfWidth = 54;
    private const float SamePlace = 9.99999944e-11f;
    private const float Sight = 30;
    private const int ObstacleLayerMask = 1 << BattleLayers.Obstacle;
    private const float LevelDegrees = 5;

    /// <summary>Degrees of bank for each unit that the ship stands beside the middle.</summary>
    public float RotSpeed;

    /// <summary>Degrees a second in which the ship comes level again.</summary>
    public float BackSpeed = 30;

    public float RotMax = 15;

    /// <summary>Units a second.</summary>
    public float MoveSpeed = 450;

    /// <summary>Nearer than this the ship is where it should be.</summary>
    public float MoveStopOffset = 2;

    /// <summary>What is kept free between the ship and obstacles.</summary>
    public Vector2 ShipSize = new(6.2f, 6.2f);

    /// <summary>How far from the middle the ship can go.</summary>
    protected Vector2 MoveRectSize;

    /// <summary>Units for each pixel that the finger moves.</summary>
    protected Vector2 PrePixelOffset;

    /// <summary>In pixels.</summary>
    protected Vector2 LastInputPos;

    /// <summary>Where the ship flies.</summary>
    protected Vector3 TargetPoint;

    /// <summary>The way of the last step.</summary>
    protected Vector3 dir;

    /// <summary>An obstacle has shortened the last step.</summary>
    protected bool WasBlocked;

    /// <summary>The next touch begins a new drag.</summary>
    protected bool firstTouch = true;

    private InputSource? input;
    private int finger;
    private bool normalControl = true;

    private protected IReadOnlyList<Touch> Touches => input.IsAlive() ? input.Touches : Input.Touches;

    /// <param name="sensitivity">In percent.</param>
    public void ResetLingmindu(float sensitivity) => PrePixelOffset = GlobalConstData.PrePixelOffset * (sensitivity * 0.01f);

    /// <param name="isNormal">False mirrors the steering.</param>
    public void SwitchShipControl(bool isNormal)
    {
        normalControl = isNormal;
        // The finger's last place counts the other way now.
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
        var halfHeight = GlobalConstData.BattleSceneCamera?.OrthographicSize ?? HalfWidth * Screen.Height / Screen.Width;
        MoveRectSize = GlobalConstData.MoveRectSize = new Vector2(HalfWidth, halfHeight);
        GlobalConstData.PrePixelOffset = 2 * MoveRectSize / new Vector2(Screen.Width, Screen.Height);
        GlobalConstData.TopCenter = new Vector3(0, halfHeight, 0);
        GlobalConstData.BottomCenter = new Vector3(0, -halfHeight, 0);
        ResetLingmindu(GlobalConstData.lingmindu);
        InitAutoSteer();
    }

    protected override void OnFrame()
    {
        if (GlobalConstData.IsPause || !StageConstData.CheckPlayerAbleControl())
        {
            // What the finger does meanwhile must not move the ship afterwards.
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
        if (firstTouch || touch.Phase == TouchPhase.Began || touch.Finger != finger)
        {
            (firstTouch, finger) = (false, touch.Finger);
            (TargetPoint, LastInputPos) = (Transform.Position, point);
        }

        if (Vector2.DistanceSquared(point, LastInputPos) >= SamePlace)
        {
            CalPoint(point - LastInputPos);
            LastInputPos = point;
        }

        MoveShip();
    }

    // A ship that comes back starts from where it is, also under a finger that was never lifted.
    protected override void OnDisabled() => firstTouch = true;

    /// <summary>Moves the point to which the ship flies.</summary>
    /// <param name="pixels">What the finger has moved.</param>
    protected virtual void CalPoint(Vector2 pixels)
        => TargetPoint = new Vector3(KeepInside(new Vector2(TargetPoint.X, TargetPoint.Y) + pixels * PrePixelOffset), TargetPoint.Z);

    /// <summary>Flies one step towards the point.</summary>
    protected virtual void MoveShip()
    {
        var position = Transform.Position;
        var way = TargetPoint - position;
        var distance = way.Length();
        var from = new Vector2(position.X, position.Y);
        WasBlocked = false;
        if (distance > 0)
            dir = way / distance;
        if (distance <= MoveStopOffset)
        {
            TargetPoint = new Vector3(KeepInside(new Vector2(TargetPoint.X, TargetPoint.Y)), TargetPoint.Z);
            // Nor does a slow finger lead it into a wall.
            var near = distance > 0 ? KeepClear(from, way, isSlow: true) : from;
            Transform.Position = WasBlocked ? new Vector3(near, TargetPoint.Z) : TargetPoint;
            BackShip();
            return;
        }

        var speed = StageConstData.AutoBattle ? ConfigMgr.Instance.constSettingConfig.AutoBattleMove : MoveSpeed;
        var step = dir * Math.Min(speed * Time.Delta, distance);
        var place = KeepClear(from, step, isSlow: false);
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
            > LevelDegrees => angles with { Y = angles.Y - turn },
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

    private protected Vector2 KeepInside(Vector2 point) => Vector2.Clamp(point, -MoveRectSize, MoveRectSize);

    /// <summary>Where a step ends that obstacles make shorter.</summary>
    private Vector2 KeepClear(Vector2 from, Vector3 step, bool isSlow)
    {
        from.X += KeepClear(from, dir.X > 0 ? Vector2.UnitX : -Vector2.UnitX, step.X, ShipSize.X, isSlow);
        // From where that ends: a corner between the two ways would be cut.
        from = KeepInside(from);
        from.Y += KeepClear(from, dir.Y > 0 ? Vector2.UnitY : -Vector2.UnitY, step.Y, ShipSize.Y, isSlow);
        return KeepInside(from);
    }

    /// <summary>The step along one axis, shorter or backwards when an obstacle is too near.</summary>
    /// <param name="isSlow">Never backwards, and free where a wall has come over the ship.</param>
    private float KeepClear(Vector2 from, Vector2 direction, float step, float clearance, bool isSlow)
    {
        // A long frame may take it further than it sees.
        var reach = Math.Abs(step) + clearance;
        if (!Contacts.Ray(from, direction, out var hit, Math.Max(Sight, reach), ObstacleLayerMask) || hit.Distance >= reach || (isSlow && hit.Distance == 0))
            return step;
        WasBlocked = true;
        var free = hit.Distance - clearance;
        return (direction.X + direction.Y) * (isSlow ? Math.Max(free, 0) : free);
    }
}
