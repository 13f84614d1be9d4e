namespace Proj_pavik;

/// <summary>Enlarges the view of an orthographic camera on tall screens, so that the whole width of the scene is visible.</summary>
public sealed class AutoCameraSize : Component
{
    public Vector2 TargetSize = new(1080, 1920);

    protected override void OnCreated()
    {
        var taller = TargetSize.X * Screen.Height / (TargetSize.Y * Screen.Width);
        if (taller > 1 && GetComponent<Camera>() is { } camera)
            camera.OrthographicSize *= taller;
    }
}
