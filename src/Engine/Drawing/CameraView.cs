namespace Pavik.Engine;

/// <summary>One camera's pass over the picture.</summary>
public struct CameraView
{
    public Matrix4x4 ViewProjection;

    /// <summary>The part of the picture it fills, in shares of it from the lower left.</summary>
    public Rect Viewport;

    public bool ClearsColor;
    public bool ClearsDepth;
    public Color Background;
}
