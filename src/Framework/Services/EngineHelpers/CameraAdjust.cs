namespace Ferrox;

/// <summary>On screens that are taller than the design, widens the camera's view once, so that the whole width of the design stays visible.</summary>
public sealed class CameraAdjust : Component
{
    public int ManualWidth = 720;
    public int ManualHeight = 1280;

    protected override void OnStarted()
    {
        if (GetComponent<Camera>() is not { } camera)
            return;
        var height = (float)Screen.Height / Screen.Width > (float)ManualHeight / ManualWidth
            ? MathF.Round((float)ManualWidth / Screen.Width * Screen.Height)
            : ManualHeight;
        var factor = height / ManualHeight;
        if (camera.IsOrthographic)
            camera.OrthographicSize *= factor;
        else
            camera.FieldOfView *= factor;
    }
}
