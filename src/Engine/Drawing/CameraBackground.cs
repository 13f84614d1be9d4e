namespace Pavik.Engine;

/// <summary>What a camera draws over before it draws what it sees.</summary>
public enum CameraBackground
{
    Color,

    /// <summary>The scene's sky, see <see cref="DrawingOptions.Sky"/>; the colour where there is none.</summary>
    Sky,

    /// <summary>Keeps what the cameras before it have drawn.</summary>
    None,
}
