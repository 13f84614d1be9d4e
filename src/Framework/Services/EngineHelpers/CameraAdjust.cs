namespace Ferrox;

/// <summary>Widens its camera's view once on screens taller than the design, so that the design's whole width stays in view.</summary>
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
