namespace Proj_pavik;

/// <summary>Fits a tilted orthographic camera to the screen, and moves it back as far as its view has grown.</summary>
public sealed class AutoOrthographicCameraScale : Component
{
    private const float Height = 10;

    /// <summary>The screen that the scene was made for.</summary>
    public Vector2 PreScreenSize = new(1080, 1920);

    protected override void OnStarted()
    {
        if (GetComponent<Camera>() is not { } camera)
            return;
        var growth = PreScreenSize.X * Screen.Height / Screen.Width / PreScreenSize.Y;
        camera.OrthographicSize *= growth;
        Transform.Position = new Vector3(0, Height, Transform.Position.Z * growth);
    }
}
