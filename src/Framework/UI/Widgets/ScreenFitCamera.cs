namespace Ferrox;

/// <summary>Widens the view of an orthographic camera until a fixed width of the world is seen.</summary>
public sealed class ScreenFitCamera : Component
{
    /// <summary>What must be seen, in world units.</summary>
    public float devWidth = 7.2f;

    /// <summary>The height of the design, for reference: the width alone decides.</summary>
    public float devHeight = 12.8f;

    protected override void OnStarted()
    {
        const float Aspect = (float)Screen.Width / Screen.Height;
        if (GetComponent<Camera>() is { } camera)
            camera.OrthographicSize = Math.Max(camera.OrthographicSize, devWidth / (2 * Aspect));
    }
}
