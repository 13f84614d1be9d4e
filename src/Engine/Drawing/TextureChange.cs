namespace Pavik.Engine;

/// <summary>A change of one texture that must reach the graphics card before the frame is drawn.</summary>
/// <param name="Texture">Null when the texture is removed from the graphics card.</param>
public readonly record struct TextureChange(int TextureId, Texture? Texture, TextureChangeKind Kind, int X, int Y, int Width, int Height)
{
    public TextureChange(Texture texture, TextureChangeKind kind, int x, int y, int width, int height)
        : this(texture.Id, texture, kind, x, y, width, height)
    {
    }
}
