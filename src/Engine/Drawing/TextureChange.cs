namespace Pavik.Engine;

/// <summary>What the graphics card must learn about one texture before the frame is drawn.</summary>
/// <param name="Texture">None when it leaves the card.</param>
public readonly record struct TextureChange(int Id, Texture? Texture, TextureChangeKind Kind, int X, int Y, int Width, int Height)
{
    public TextureChange(Texture texture, TextureChangeKind kind, int x, int y, int width, int height)
        : this(texture.Id, texture, kind, x, y, width, height)
    {
    }
}
