namespace Pavik.Engine;

/// <summary>Surfaces that are made by the engine, one unit in size.</summary>
public enum MeshShape
{
    /// <summary>Shows the mesh that the renderer names.</summary>
    None,

    /// <summary>Upright and facing the camera, as a sprite does.</summary>
    Plane,

    Box,

    Sphere,
}
