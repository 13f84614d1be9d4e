/*
 * Writes textures and atlases as bytes and prepares them for loading. A texture is a 10-byte
 * header followed by its pixels; an atlas gathers the headers of its pages, then the sprites, then
 * the pixels of the pages in the same order. Both Prepare methods read the header data first and
 * pass the place of the pixels to CreateTextureFactory, which reads them now or leaves them in the
 * bundle. The functions that they return then build the textures and, for an atlas, its sprites.
 * The reader only moves forward here, so the order of reads must match the order of writes.
 */
namespace Pavik.Engine;

/// <summary>How textures and atlases are stored in bundles: pixels as the graphics card takes them, and the sprites cut out of them.</summary>
internal static class TextureSerializer
{
    // Width and height, 4 bytes each, and whether the texture has mipmaps and whether it repeats, 1 byte each.
    private const int TextureHeaderLength = 10;

    public static byte[] WriteTexture(int width, int height, bool hasMipmaps, bool repeats, byte[] pixels)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(width);
        writer.Write(height);
        writer.Write(hasMipmaps);
        writer.Write(repeats);
        writer.Write(pixels);
        return bytes.ToArray();
    }

    /// <param name="pages">The textures in their written form; several when the sprites do not fit on one.</param>
    public static byte[] WriteAtlas(IReadOnlyList<byte[]> pages, IReadOnlyList<SpriteData> sprites)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(pages.Count);
        foreach (var page in pages)
            writer.Write(page.AsSpan(0, TextureHeaderLength));
        // The sprites are written apart first, because their length must stand before them: names
        // differ in length, and ReadSprites has to know how many bytes to take.
        var written = WriteSprites(sprites);
        writer.Write(written.Length);
        writer.Write(written);
        // The pixels come last, so that tests can read the sprites without unpacking the pixels.
        foreach (var page in pages)
            writer.Write(page.AsSpan(TextureHeaderLength));
        return bytes.ToArray();
    }

    public static PreparedAsset PrepareTexture(AssetLoadContext data)
    {
        // Must come before the Position below is taken, so that this is the place of the first
        // pixel, just behind the header.
        var header = ReadTextureHeader(data.Bytes);
        return new PreparedAsset(CreateTextureFactory(data, header, data.Bytes.Position), []);
    }

    public static PreparedAsset PrepareAtlas(AssetLoadContext data)
    {
        var headers = new TextureHeader[ReadCount(data.Bytes)];
        for (var i = 0; i < headers.Length; i++)
            headers[i] = ReadTextureHeader(data.Bytes);
        var sprites = ReadSprites(data.Bytes);
        var textureFactories = new Func<Texture>[headers.Length];
        // Behind the sprites. With two pages and S bytes of sprites, this is 4 + 2 * 10 + 4 + S.
        var place = data.Bytes.Position;
        for (var i = 0; i < textureFactories.Length; i++)
        {
            // Runs in page order, since it may read this page's pixels from the shared reader. The
            // place is added up separately, because the reader stays where it is when the pixels
            // are left for later.
            textureFactories[i] = CreateTextureFactory(data, headers[i], place);
            place += headers[i].PixelByteCount;
        }

        return new PreparedAsset(() =>
        {
            // Makes one texture for a page, which the sprites on that page then share through
            // PageIndex. The textures carry the atlas's name.
            var textures = Array.ConvertAll(textureFactories, static make => make());
            return new SpriteAtlas(data.Name, sprites.Select(sprite
                => new Sprite(sprite.Name, textures[sprite.PageIndex], sprite.Area, sprite.Pivot, sprite.PixelsPerUnit, sprite.Border)));
        }, []);
    }

    private static int ReadCount(AssetByteReader bytes)
    {
        Span<byte> count = stackalloc byte[sizeof(int)];
        bytes.Read(count);
        return BitConverter.ToInt32(count);
    }

    private static TextureHeader ReadTextureHeader(AssetByteReader bytes)
    {
        Span<byte> header = stackalloc byte[TextureHeaderLength];
        bytes.Read(header);
        return new TextureHeader(BitConverter.ToInt32(header), BitConverter.ToInt32(header[4..]), header[8] != 0, header[9] != 0);
    }

    /// <summary>Reads the pixels, unless they are not needed yet, and returns a function that makes the texture.</summary>
    private static Func<Texture> CreateTextureFactory(AssetLoadContext data, TextureHeader header, int place)
    {
        // Without a way to reopen the bytes there is no source, and then the pixels are read at
        // once even if the load is lazy. So the texture gets pixels, a source or both.
        var packed = data.ReopenBytes is { } open ? new PixelSource(data.File, open, place, header.PixelByteCount) : null;
        NativePixelBuffer? pixels = null;
        if (packed is null || !data.ReadsLazily)
        {
            pixels = new NativePixelBuffer(header.PixelByteCount);
            data.Bytes.Read(pixels.Bytes);
        }

        return () => new Texture(data.Name, header.Width, header.Height, pixels, packed) { HasMipmaps = header.HasMipmaps, Repeats = header.Repeats };
    }

    private static byte[] WriteSprites(IReadOnlyList<SpriteData> sprites)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
        {
            writer.Write(sprite.Name);
            writer.Write(sprite.PageIndex);
            // The order of these 11 numbers is the format: ReadSprite takes them back by index, so
            // a new one must be added in both places, along with the size of its buffer.
            foreach (var number in (ReadOnlySpan<float>)
                [sprite.Area.X, sprite.Area.Y, sprite.Area.Width, sprite.Area.Height, sprite.Pivot.X, sprite.Pivot.Y, sprite.PixelsPerUnit,
                    sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W])
                writer.Write(number);
        }

        return bytes.ToArray();
    }

    private static SpriteData[] ReadSprites(AssetByteReader bytes)
    {
        // Takes the whole block in one read, which leaves the shared reader exactly at the first
        // pixel however the sprites are parsed afterwards.
        var written = new byte[ReadCount(bytes)];
        bytes.Read(written);
        using var reader = new BinaryReader(new MemoryStream(written));
        var sprites = new SpriteData[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader);
        return sprites;
    }

    private static SpriteData ReadSprite(BinaryReader reader)
    {
        var name = reader.ReadString();
        var page = reader.ReadInt32();
        Span<float> numbers = stackalloc float[11];
        foreach (ref var number in numbers)
            number = reader.ReadSingle();
        var area = new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
        var pivot = new Vector2(numbers[4], numbers[5]);
        var pixelsPerUnit = numbers[6];
        // The last four numbers, 7 to 10, in the order X, Y, Z, W.
        var border = new Vector4(numbers[7..]);
        return new SpriteData(name, page, area, pivot, pixelsPerUnit, border);
    }

    private readonly record struct TextureHeader(int Width, int Height, bool HasMipmaps, bool Repeats)
    {
        /// <summary>
        /// Four bytes for a pixel, without mipmaps: 256 x 128 gives 131072. Places of later atlas
        /// pages are calculated from this, so it must equal what was written for the page.
        /// </summary>
        public int PixelByteCount => Width * Height * 4;
    }
}
