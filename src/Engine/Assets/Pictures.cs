/*
 * Converts textures and sprite atlases to bytes and back, with each write method paired to a read
 * method that must follow the same field order. Loading has two steps: the prepare methods read
 * heads, sprites and usually pixels from the data, and return a function that builds the textures
 * and sprites later. An atlas stores its page heads together, then the sprites, then the pixels of
 * its pages, so the reader works out by addition where each page's pixels begin.
 */
namespace Pavik.Engine;

/// <summary>How textures and atlases are stored in bundles: pixels as the graphics card takes them, and the sprites cut out of them.</summary>
internal static class Pictures
{
    // Width and height, 4 bytes each, and whether the texture has mipmaps and whether it repeats, 1 byte each.
    private const int TextureHeadLength = 10;

    /// <summary>
    /// The pixel length isn't stored: readers take width × height × 4 bytes, so the array must have
    /// just that length.
    /// </summary>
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
        // Splits each page after its first 10 bytes. Two pages give 4 bytes of count, 20 of heads,
        // 4 of sprite length, the sprites, then both pixel blocks in page order.
        foreach (var page in pages)
            writer.Write(page.AsSpan(0, TextureHeadLength));
        var written = WriteSprites(sprites);
        writer.Write(written.Length);
        writer.Write(written);
        // The pixels come last, so that tests can read the sprites without unpacking the pixels.
        foreach (var page in pages)
            writer.Write(page.AsSpan(TextureHeadLength));
        return bytes.ToArray();
    }

    public static PreparedAsset PrepareTexture(AssetData data)
    {
        // Must come before the place is taken, since reading the head moves on to the first pixel.
        var head = ReadHead(data.Bytes);
        return new PreparedAsset(GetTextureMaker(data, head, data.Bytes.Place), []);
    }

    public static PreparedAsset PrepareAtlas(AssetData data)
    {
        var heads = new TextureHead[ReadCount(data.Bytes)];
        for (var i = 0; i < heads.Length; i++)
            heads[i] = ReadHead(data.Bytes);
        var sprites = ReadSprites(data.Bytes);
        var textureMakers = new Func<Texture>[heads.Length];
        // Counted on by hand from here, because a page whose pixels are left unread doesn't move
        // the reader. After a page of 64 × 64 the next one begins 16384 bytes later.
        var place = data.Bytes.Place;
        for (var i = 0; i < textureMakers.Length; i++)
        {
            textureMakers[i] = GetTextureMaker(data, heads[i], place);
            place += heads[i].PixelLength;
        }

        return new PreparedAsset(() =>
        {
            // Makes one texture per page first, so that sprites with the same page number share
            // it.
            var textures = Array.ConvertAll(textureMakers, static make => make());
            return new SpriteAtlas(data.Name, sprites.Select(sprite
                => new Sprite(sprite.Name, textures[sprite.Page], sprite.Area, sprite.Pivot, sprite.PixelsPerUnit, sprite.Border)));
        }, []);
    }

    private static int ReadCount(AssetBytes bytes)
    {
        Span<byte> count = stackalloc byte[sizeof(int)];
        bytes.Read(count);
        return BitConverter.ToInt32(count);
    }

    private static TextureHead ReadHead(AssetBytes bytes)
    {
        Span<byte> head = stackalloc byte[TextureHeadLength];
        bytes.Read(head);
        return new TextureHead(BitConverter.ToInt32(head), BitConverter.ToInt32(head[4..]), head[8] != 0, head[9] != 0);
    }

    /// <summary>Reads the pixels, unless they are not needed yet, and returns a function that makes the texture.</summary>
    private static Func<Texture> GetTextureMaker(AssetData data, TextureHead head, int place)
    {
        var packed = data.Reopen is { } open ? new PackedPixels(data.File, open, place, head.PixelLength) : null;
        PixelMemory? pixels = null;
        // Pixels are skipped only if they can be reopened later and the data is marked unseen, so
        // the texture gets the pixels, their place, or both.
        if (packed is null || !data.IsUnseen)
        {
            pixels = new PixelMemory(head.PixelLength);
            data.Bytes.Read(pixels.Bytes);
        }

        return () => new Texture(data.Name, head.Width, head.Height, pixels, packed) { HasMipmaps = head.HasMipmaps, Repeats = head.Repeats };
    }

    private static byte[] WriteSprites(IReadOnlyList<SpriteData> sprites)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
        {
            writer.Write(sprite.Name);
            writer.Write(sprite.Page);
            foreach (var number in (ReadOnlySpan<float>)
                [sprite.Area.X, sprite.Area.Y, sprite.Area.Width, sprite.Area.Height, sprite.Pivot.X, sprite.Pivot.Y, sprite.PixelsPerUnit,
                    sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W])
                writer.Write(number);
        }

        return bytes.ToArray();
    }

    private static SpriteData[] ReadSprites(AssetBytes bytes)
    {
        // This count is the block's length in bytes; the number of sprites is the first value
        // inside it. Taking the whole block leaves the data at the first pixel.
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
        // Four for the area, two for the pivot, one for the scale and four for the border, in the
        // order of WriteSprites.
        Span<float> numbers = stackalloc float[11];
        foreach (ref var number in numbers)
            number = reader.ReadSingle();
        var area = new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
        var pivot = new Vector2(numbers[4], numbers[5]);
        var pixelsPerUnit = numbers[6];
        var border = new Vector4(numbers[7..]);
        return new SpriteData(name, page, area, pivot, pixelsPerUnit, border);
    }

    private readonly record struct TextureHead(int Width, int Height, bool HasMipmaps, bool Repeats)
    {
        /// <summary>
        /// Four bytes per pixel, without extra room for mipmaps: 256 × 128 gives 131072.
        /// </summary>
        public int PixelLength => Width * Height * 4;
    }
}
