using SkiaSharp;

namespace Pavik.Engine;

/// <summary>A picture of premultiplied RGBA pixels, top row first; what is shown follows the pixels in the same frame.</summary>
public sealed class Texture : Asset
{
    private static int lastId;

    private readonly PixelMemory? loaded;
    private byte[]? pixels;

    public Texture(string name, int width, int height, byte[]? pixels = null) : base(name)
    {
        Width = width;
        Height = height;
        this.pixels = pixels ?? new byte[width * height * 4];
        if (Pixels.Length != width * height * 4)
            throw new ArgumentException($"The texture '{name}' of {width} x {height} needs {width * height * 4} bytes of pixels, not {Pixels.Length}.", nameof(pixels));
    }

    /// <param name="loaded">Its pixels, which <paramref name="packed"/> can bring again; none if nobody has asked for them yet.</param>
    internal Texture(string name, int width, int height, PixelMemory? loaded, PackedPixels? packed) : base(name)
        => (Width, Height, this.loaded, Packed) = (width, height, loaded, packed);

    /// <summary>How frame data names the texture.</summary>
    public int Id { get; } = ++lastId;

    /// <summary>Where <see cref="TextureChanges"/> lists it, if it does.</summary>
    internal int Place { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Those of a loaded texture leave the memory once the graphics card has them, and are read again for whoever asks.</summary>
    public Span<byte> Pixels => loaded is { IsFree: false } ? loaded.Bytes : pixels ??= Packed!.Read();

    /// <summary>Smaller copies keep scaled-down art calm; off for pictures that change often.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Repeats beyond its edges instead of stretching its border.</summary>
    public bool Repeats { get; init; }

    /// <summary>Where its pixels can be read again; none for one that was made or changed by code.</summary>
    internal PackedPixels? Packed { get; private set; }

    /// <summary>Whether only the graphics card has its pixels.</summary>
    internal bool IsOnCardAlone => pixels is null && loaded is not { IsFree: false };

    /// <summary>Takes everything off the graphics card that the last frame has not shown, as soon as nobody can show it any more. To be called before a collection, when another scene stands.</summary>
    public static void LetIdleGo() => Runtime.Current.Textures.LetIdleGo();

    /// <summary>Call in the frame in which pixels were written; without arguments the whole picture is taken again.</summary>
    public void Apply(int x = 0, int y = 0, int width = 0, int height = 0)
    {
        if (!IsOnCardAlone)
            Packed = null;
        Runtime.Current.Textures.Changed(this, x, y, width == 0 ? Width : width, height == 0 ? Height : height);
    }

    /// <summary>The pixels as the bytes of a PNG file.</summary>
    public byte[] ToPng()
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    /// <summary>The graphics card has them.</summary>
    internal void LetPixelsGo()
    {
        if (Packed is null)
            return;
        pixels = null;
        loaded?.Free();
    }
}
