namespace Proj_pavik;

/// <summary>Steers through a world larger than the screen: the ship, in the middle of the screen, flies towards the finger, and the camera follows.</summary>
public sealed class ShipControl_Rouge : ShipControl
{
    private const string CameraRig = nameof(CameraRig);
    private const float CameraHalfHeight = 144;
    private const float DestroyAreaScale = 2;

    // How far the ship can fly from the middle of the world: almost two minutes straight on. Enemies appear further out, and would not move beyond WorldEdgeX.
    private const float MaxDistanceFromCenter = GameAgent.WorldEdgeX - 500;

    // The ship flies at full speed when the finger is at least this far from the middle of the screen, in units.
    private const float FullSpeedDistance = 27;
    private const float MinSpeedFactor = 0.1f;

    private static readonly Vector3 CameraOffset = new(0, 0, -30);

    private Transform? cameraContainer;
    private Vector2 screenCenter;

    public ShipControl_Rouge() => MoveSpeed = 90;

    protected override void OnStarted()
    {
        base.OnStarted();
        screenCenter = new Vector2(Screen.Width, Screen.Height) / 2;
        // Both axes need the same scale. Otherwise, the ship would not fly exactly in the direction of the finger.
        GlobalConstData.PrePixelOffset = new Vector2(GlobalConstData.PrePixelOffset.X);
        ResetLingmindu(GlobalConstData.lingmindu);
        MoveRectSize = GlobalConstData.MoveRectSize = new Vector2(MaxDistanceFromCenter);
        InitCamera();
    }

    /// <remarks>The camera follows the ship, but is not its child, because it is still needed when the ship is gone.</remarks>
    protected override void OnFrame()
    {
        if (Touches is [var touch, ..])
        {
            CalPoint(touch.Position - screenCenter);
            MoveShip();
        }

        if (!cameraContainer.IsAlive())
            InitCamera();
        cameraContainer?.Position = Transform.Position + CameraOffset;
    }

    /// <summary>Sets the direction of flight. In this class, TargetPoint is a direction and not a point, and its length decides the speed.</summary>
    protected override void CalPoint(Vector2 pixels) => TargetPoint = new Vector3(pixels * PrePixelOffset, 0);

    protected override void MoveShip()
    {
        var distance = TargetPoint.Length();
        if (distance <= MoveStopOffset)
            return;
        dir = TargetPoint / distance;
        Transform.Up = dir;
        var factor = Math.Clamp(distance / FullSpeedDistance, MinSpeedFactor, 1);
        var place = Transform.Position + dir * Math.Min(MoveSpeed * Time.Delta * factor, distance);
        Transform.Position = new Vector3(ClampToField(place.AsVector2()), 0);
    }

    private void InitCamera()
    {
        cameraContainer = Runtime.Current.Scenes.FindActiveObject(CameraRig)?.Transform;
        cameraContainer?.GetComponentInChildren<Camera>()?.OrthographicSize = CameraHalfHeight;
        cameraContainer?.GetComponentInChildren<VlyDestroyArea>()?.Transform.LocalScale = new Vector3(DestroyAreaScale);
    }
}
