namespace Proj_pavik;

/// <summary>Steers through a world far larger than the screen: the ship flies to where the finger lies from the middle of the screen, and the camera goes with it.</summary>
public sealed class ShipControl_Rouge : ShipControl
{
    private const string CameraRig = nameof(CameraRig);
    private const float HalfHeight = 144;
    private const float FieldScale = 2;

    // Two minutes of straight flight; those who come from further out still find their way.
    private const float HalfWorld = GameAgent.WorldEnd - 500;

    // Full speed comes with this distance of the finger from the middle, in units.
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
        // The ship goes exactly where the finger points only if both axes count alike.
        GlobalConstData.PrePixelOffset = new Vector2(GlobalConstData.PrePixelOffset.X);
        ResetLingmindu(GlobalConstData.lingmindu);
        MoveRectSize = GlobalConstData.MoveRectSize = new Vector2(HalfWorld);
        TakeCamera();
    }

    /// <remarks>The camera follows, but never belongs to the ship: it has to outlast that.</remarks>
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

    /// <summary>Here the target is a direction, and its length says how fast.</summary>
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
