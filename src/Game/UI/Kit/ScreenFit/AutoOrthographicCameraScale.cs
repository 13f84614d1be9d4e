namespace Proj_pavik;

/// <summary>Adapts the view of a tilted orthographic camera to the screen, and moves the camera back accordingly.</summary>
public sealed class AutoOrthographicCameraScale : Component
{
    private const float CameraHeight = 10;

    /// <summary>The size of the screen for which the scene was designed.</summary>
    public Vector2 PreScreenSize = new(1080, 1920);

    protected override void OnStarted()
    {
        if (GetComponent<Camera>() is not { } camera)
            return;
        var growth = PreScreenSize.X * Screen.Height / Screen.Width / PreScreenSize.Y;
        camera.OrthographicSize *= growth;
        Transform.Position = new Vector3(0, CameraHeight, Transform.Position.Z * growth);
    }
}
