namespace Ferrox;

/// <summary>Adapts the view of an orthographic camera to the screen, so that a fixed width of the world is visible.</summary>
public sealed class ScreenFitCamera : Component
{
    /// <summary>The width that must be visible, in world units.</summary>
    public float devWidth = 7.2f;

    /// <summary>The height of the design. It is not used, because only the width counts.</summary>
    public float devHeight = 12.8f;

    protected override void OnStarted()
    {
        const float Aspect = (float)Screen.Width / Screen.Height;
        if (GetComponent<Camera>() is { } camera)
            camera.OrthographicSize = Math.Max(camera.OrthographicSize, devWidth / (2 * Aspect));
    }
}
