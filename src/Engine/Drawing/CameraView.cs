namespace Pavik.Engine;

/// <summary>How one camera draws its part of the picture.</summary>
public struct CameraView
{
    public Matrix4x4 ViewProjection;

    /// <summary>The part of the picture that the camera fills, in shares of the picture's size from the lower left.</summary>
    public Rect Viewport;

    public bool ClearsColor;
    public bool ClearsDepth;
    public Color BackgroundColor;
}
