using SkiaSharp;

namespace Pavik.Engine;

/// <summary>A picture of premultiplied RGBA pixels, top row first. Changed pixels are shown only after a call of <see cref="ApplyPixelChanges"/>.</summary>
public sealed class Texture : Asset
{
    private static int lastId;

    private readonly NativePixelBuffer? nativePixels;
    private byte[]? pixels;

    public Texture(string name, int width, int height, byte[]? pixels = null) : base(name)
    {
        Width = width;
        Height = height;
        var size = width * height * 4;
        this.pixels = pixels ?? new byte[size];
        if (Pixels.Length != size)
            throw new ArgumentException($"The texture '{name}' of {width} x {height} needs {size} bytes of pixels, not {Pixels.Length}.", nameof(pixels));
    }

    /// <param name="loaded">The pixels, which can be read again from <paramref name="packed"/>; null if they have not been read yet.</param>
    internal Texture(string name, int width, int height, NativePixelBuffer? loaded, PixelSource? packed) : base(name)
    {
        Width = width;
        Height = height;
        nativePixels = loaded;
        PixelSource = packed;
    }

    /// <summary>The number by which frame data refers to the texture.</summary>
    public int Id { get; } = ++lastId;

    /// <summary>The texture's place in the list of <see cref="GpuTextureTracker"/>, if it is there.</summary>
    internal int TrackerIndex { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The pixels. A loaded texture frees them once the graphics card has them; this property then reads them from the bundle again.</summary>
    public Span<byte> Pixels
    {
        get
        {
            if (nativePixels is { IsFreed: false })
                return nativePixels.Bytes;
            pixels ??= PixelSource!.Read();
            return pixels;
        }
    }

    /// <summary>Whether the graphics card has mipmaps, so that the picture doesn't flicker when shown smaller; off for pictures that change often.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Whether the picture is repeated beyond its edges, instead of stretching its border.</summary>
    public bool Repeats { get; init; }

    /// <summary>Where the pixels can be read again; null for a texture that code has made or changed.</summary>
    internal PixelSource? PixelSource { get; private set; }

    /// <summary>Whether the pixels are only on the graphics card, and not in memory.</summary>
    internal bool IsOnlyOnGpu => pixels is null && nativePixels is not { IsFreed: false };

    /// <summary>
    /// Takes textures that the last frame has not drawn off the graphics card, as soon as nothing refers to them any more.
    /// To be called after a change of scene, before a garbage collection.
    /// </summary>
    public static void ReleaseIdleTextures() => Runtime.Current.GpuTextureTracker.ReleaseIdleTextures();

    /// <summary>To be called in the frame in which pixels were changed, to send them to the graphics card; without arguments, the whole picture.</summary>
    public void ApplyPixelChanges(int x = 0, int y = 0, int width = 0, int height = 0)
    {
        if (!IsOnlyOnGpu)
            PixelSource = null;
        Runtime.Current.GpuTextureTracker.QueueUpdate(this, x, y, width == 0 ? Width : width, height == 0 ? Height : height);
    }

    /// <summary>The pixels as the bytes of a PNG file.</summary>
    public byte[] ToPng()
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    /// <summary>Frees the pixels if they can be read again, now that the graphics card has them.</summary>
    internal void ReleaseReloadablePixels()
    {
        if (PixelSource is null)
            return;
        pixels = null;
        nativePixels?.Free();
    }
}
