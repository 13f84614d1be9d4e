namespace Pavik.Engine;

/// <summary>Lists the textures that the graphics card holds, and what it must learn about them with the next frame.</summary>
internal sealed class TextureChanges
{
    // A texture that nobody has shown for a minute is taken off the card; shown again, it is sent again.
    private const int MostIdleFrames = 3600;

    private readonly List<TextureChange> changes = [];
    private readonly Stack<int> freePlaces = [];
    private Known[] known = new Known[64];
    private int knownCount;
    private int frame;

    /// <summary>Called for each texture that a frame draws; the first time its pixels go along.</summary>
    /// <returns>The texture's place in the list, which holds for this frame.</returns>
    public int Use(Texture texture)
    {
        ref var use = ref known[texture.Place];
        if (use.Texture != texture)
            use = ref Add(texture);
        use.LastUse = frame;
        return texture.Place;
    }

    public int IdOf(int place) => known[place].Texture!.Id;

    public void Changed(Texture texture, int x, int y, int width, int height)
    {
        if (known[texture.Place].Texture == texture)
            changes.Add(new TextureChange(texture, TextureChangeKind.Update, x, y, width, height));
    }

    public void MoveTo(FrameData data)
    {
        frame++;
        for (var place = 0; place < knownCount; place++)
            if (known[place].Texture is not null && frame - known[place].LastUse > MostIdleFrames)
                Release(place);
        data.TextureChanges.AddRange(changes);
        changes.Clear();
    }

    private ref Known Add(Texture texture)
    {
        if (!freePlaces.TryPop(out var place))
            place = knownCount++;
        if (place == known.Length)
            Array.Resize(ref known, place * 2);
        known[place].Texture = texture;
        texture.Place = place;
        changes.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, texture.Width, texture.Height));
        return ref known[place];
    }

    private void Release(int place)
    {
        changes.Add(new TextureChange(known[place].Texture!, TextureChangeKind.Delete, 0, 0, 0, 0));
        known[place].Texture = null;
        freePlaces.Push(place);
    }

    private struct Known
    {
        public Texture? Texture;
        public int LastUse;
    }
}
