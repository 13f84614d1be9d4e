namespace Proj_pavik;

/// <summary>Lets an orthographic camera see the whole width of its design on a taller screen.</summary>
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
