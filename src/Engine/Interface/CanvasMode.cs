namespace Pavik.Engine;

public enum CanvasMode
{
    /// <summary>The canvas covers the whole picture and is drawn after all cameras.</summary>
    Overlay,

    /// <summary>The canvas stands in front of a camera, scaled to fill its view, so that everything on it has a place in the world.</summary>
    Camera,

    /// <summary>The canvas stands in the world, where its transform puts it.</summary>
    World,
}
