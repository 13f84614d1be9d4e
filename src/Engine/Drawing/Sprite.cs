namespace Pavik.Engine;

/// <summary>A part of a texture with the point it turns about and its size in the world.</summary>
public sealed class Sprite : Asset
{
    public Sprite(string name, Texture texture, Rect area, Vector2? pivot = null, float pixelsPerUnit = 100, Vector4 border = default) : base(name)
    {
        Texture = texture;
        Area = area;
        Pivot = pivot ?? new Vector2(0.5f, 0.5f);
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        var size = area.Size / pixelsPerUnit;
        Bounds = new Rect(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
        UvMin = new Vector2(area.X / texture.Width, area.MaxY / texture.Height);
        UvMax = new Vector2(area.MaxX / texture.Width, area.Y / texture.Height);
    }

    /// <summary>Makes a sprite of the whole texture, with the texture's name.</summary>
    public Sprite(Texture texture, Vector2 pivot) : this(texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height), pivot) { }

    public Texture Texture { get; }

    /// <summary>The sprite's part of the texture, in pixels; y counts down from the top row.</summary>
    public Rect Area { get; }

    /// <summary>The point about which the sprite turns, as a share of its size from the lower left.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>The edges that keep their size when the sprite is stretched: left, bottom, right and top in pixels.</summary>
    public Vector4 Border { get; }

    /// <summary>Texture coordinates of the lower left corner.</summary>
    public Vector2 UvMin { get; }

    /// <summary>Texture coordinates of the upper right corner.</summary>
    public Vector2 UvMax { get; }

    /// <summary>The rectangle that the sprite covers around its pivot, in the scene's units.</summary>
    public Rect Bounds { get; }

    /// <summary>The size in pixels.</summary>
    public Vector2 Size => Area.Size;

    /// <summary>Copies the sprite's picture into a new texture of whole pixels.</summary>
    public Texture CopyToTexture()
    {
        var (left, top, width, height) = ((int)Area.X, (int)Area.Y, (int)Area.Width, (int)Area.Height);
        var cut = new Texture(Name, width, height);
        for (var row = 0; row < height; row++)
            Texture.Pixels.Slice(((top + row) * Texture.Width + left) * 4, width * 4).CopyTo(cut.Pixels[(row * width * 4)..]);
        return cut;
    }
}
