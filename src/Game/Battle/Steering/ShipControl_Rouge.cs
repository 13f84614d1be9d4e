namespace Proj_pavik;

/// <summary>Steers through a world far larger than the screen: the ship flies in the direction of the finger, as seen from the middle of the screen, and the camera follows.</summary>
public sealed class ShipControl_Rouge : ShipControl
{
    private const string CameraRig = nameof(CameraRig);
    private const float HalfHeight = 144;
    private const float FieldScale = 2;

    // How far the ship can fly from the middle of the world: almost two minutes straight on. It must stop before WorldEnd, because enemies appear further out than the ship, and would not move there.
    private const float HalfWorld = GameAgent.WorldEnd - 500;

    // The ship flies at full speed when the finger is at least this far from the middle of the screen, in units.
    private const float FullSpeedDistance = 27;
    private const float LeastSpeedShare = 0.1f;

    private static readonly Vector3 AboveShip = new(0, 0, -30);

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
        MoveRectSize = GlobalConstData.MoveRectSize = new Vector2(HalfWorld);
        TakeCamera();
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
            TakeCamera();
        cameraContainer?.Position = Transform.Position + AboveShip;
    }

    /// <summary>Sets the direction in which the ship flies. In this class, TargetPoint is not a point but a direction, and its length decides how fast the ship flies.</summary>
    protected override void CalPoint(Vector2 pixels) => TargetPoint = new Vector3(pixels * PrePixelOffset, 0);

    protected override void MoveShip()
    {
        var distance = TargetPoint.Length();
        if (distance <= MoveStopOffset)
            return;
        dir = TargetPoint / distance;
        Transform.Up = dir;
        var share = Math.Clamp(distance / FullSpeedDistance, LeastSpeedShare, 1);
        var place = Transform.Position + dir * Math.Min(MoveSpeed * Time.Delta * share, distance);
        Transform.Position = new Vector3(KeepInside(place.AsVector2()), 0);
    }

    private void TakeCamera()
    {
        cameraContainer = Runtime.Current.Scenes.Find(CameraRig)?.Transform;
        cameraContainer?.GetComponentInChildren<Camera>()?.OrthographicSize = HalfHeight;
        cameraContainer?.GetComponentInChildren<VlyDestroyArea>()?.Transform.LocalScale = new Vector3(FieldScale);
    }
}
