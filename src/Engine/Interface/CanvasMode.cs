namespace Pavik.Engine;

public enum CanvasMode
{
    /// <summary>Over the whole picture, after all cameras.</summary>
    Overlay,

    /// <summary>Before a camera, scaled to fill its view, so that everything on it has a place in the world.</summary>
    Camera,

    /// <summary>Where its transform puts it.</summary>
    World,
}
