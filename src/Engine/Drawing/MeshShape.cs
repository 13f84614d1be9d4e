namespace Pavik.Engine;

/// <summary>Surfaces that are made by the engine, one unit in size.</summary>
public enum MeshShape
{
    /// <summary>No shape of the engine: the renderer shows its own mesh.</summary>
    None,

    /// <summary>Upright and facing the camera, as a sprite does.</summary>
    Plane,

    Box,

    Sphere,
}
