namespace Pavik.Engine;

/// <summary>How a camera fills its part of the screen before it draws what it sees.</summary>
public enum CameraBackground
{
    Color,

    /// <summary>The scene's sky, see <see cref="DrawingOptions.SkyMaterial"/>; the colour where there is none.</summary>
    Sky,

    /// <summary>Keeps what the cameras before it have drawn.</summary>
    None,
}
