namespace Pavik.Engine;

/// <summary>The built form of textures and atlases: pixels as the graphics card takes them, and the sprites cut out of them.</summary>
internal static class Pictures
{
    // Width, height, and whether it has smaller copies and repeats.
    private const int TextureHeadLength = 10;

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

    /// <param name="pages">Written textures; several when the sprites do not fit on one.</param>
    public static byte[] WriteAtlas(IReadOnlyList<byte[]> pages, IReadOnlyList<SpriteData> sprites)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(pages.Count);
        foreach (var page in pages)
            writer.Write(page);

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

    public static PreparedAsset PrepareTexture(AssetData data) => new(ReadTexture(data), []);

    public static PreparedAsset PrepareAtlas(AssetData data)
    {
        Span<byte> count = stackalloc byte[sizeof(int)];
        data.Bytes.Read(count);
        var pages = new Func<Texture>[BitConverter.ToInt32(count)];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = ReadTexture(data);
        using var reader = new BinaryReader(new MemoryStream(data.Bytes.ReadAll()));
        var sprites = new SpriteData[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader);
        return new PreparedAsset(() =>
        {
            var textures = Array.ConvertAll(pages, static make => make());
            return new SpriteAtlas(data.Name, sprites.Select(sprite
                => new Sprite(sprite.Name, textures[sprite.Page], sprite.Area, sprite.Pivot, sprite.PixelsPerUnit, sprite.Border)));
        }, []);
    }

    private static Func<Texture> ReadTexture(AssetData data)
    {
        Span<byte> head = stackalloc byte[TextureHeadLength];
        data.Bytes.Read(head);
        var (width, height, hasMipmaps, repeats) = (BitConverter.ToInt32(head), BitConverter.ToInt32(head[4..]), head[8] != 0, head[9] != 0);
        var length = width * height * 4;
        var pixels = new PixelMemory(length);
        var packed = data.Reopen is { } open ? new PackedPixels(data.File, open, data.Bytes.Place, length) : null;
        if (data.IsUnattended && packed is not null)
        {
            data.Bytes.Skip(length);
            pixels.Free();
        }
        else
        {
            data.Bytes.Read(pixels.Bytes);
        }

        return () => new Texture(data.Name, width, height, pixels, packed) { HasMipmaps = hasMipmaps, Repeats = repeats };
    }

    private static SpriteData ReadSprite(BinaryReader reader)
    {
        var (name, page) = (reader.ReadString(), reader.ReadInt32());
        Span<float> numbers = stackalloc float[11];
        foreach (ref var number in numbers)
            number = reader.ReadSingle();
        return new SpriteData(name, page, new Rect(numbers[0], numbers[1], numbers[2], numbers[3]), new Vector2(numbers[4], numbers[5]), numbers[6], new Vector4(numbers[7..]));
    }
}
