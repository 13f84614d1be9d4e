namespace Pavik.Engine;

/// <summary>Lists the textures that the graphics card holds, and what it must learn about them with the next frame.</summary>
internal sealed class TextureChanges
{
    // A texture that nobody has shown for a minute is taken off the card; shown again, it is sent again.
    // One whose pixels are nowhere else stays there as long as somebody may show it.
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

    public int IdOf(int place) => known[place].Id;

    /// <summary>The textures that the graphics card holds and somebody can still show.</summary>
    public List<Texture> FindAll()
    {
        var found = new List<Texture>();
        foreach (ref var use in known.AsSpan(0, knownCount))
            if (use.Texture is { } texture || use.Idle?.TryGetTarget(out texture) == true)
                found.Add(texture);
        return found;
    }

    public void Changed(Texture texture, int x, int y, int width, int height)
    {
        if (known[texture.Place].Id == texture.Id)
            changes.Add(new TextureChange(texture, TextureChangeKind.Update, x, y, width, height));
    }

    public void MoveTo(FrameData data)
    {
        frame++;
        for (var place = 0; place < knownCount; place++)
            if (frame - known[place].LastUse > MostIdleFrames)
                LetGo(ref known[place], place);
        data.TextureChanges.AddRange(changes);
        changes.Clear();
    }

    /// <inheritdoc cref="Texture.LetIdleGo"/>
    public void LetIdleGo()
    {
        for (var place = 0; place < knownCount; place++)
        {
            if (known[place].LastUse >= frame - 1)
                continue;
            // From now on each frame looks whether somebody still has it.
            known[place].LastUse = frame - MostIdleFrames - 1;
            LetGo(ref known[place], place);
        }
    }

    private ref Known Add(Texture texture)
    {
        ref var rested = ref known[texture.Place];
        if (rested.Id == texture.Id)
        {
            (rested.Texture, rested.Idle) = (texture, null);
            return ref rested;
        }

        if (!freePlaces.TryPop(out var place))
            place = knownCount++;
        if (place == known.Length)
            Array.Resize(ref known, place * 2);
        known[place] = new Known { Texture = texture, Id = texture.Id };
        texture.Place = place;
        changes.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, texture.Width, texture.Height));
        return ref known[place];
    }

    private void LetGo(ref Known idle, int place)
    {
        // Somebody may have asked for its pixels in the meantime.
        idle.Texture?.LetPixelsGo();
        if (idle.Texture is { IsOnCardAlone: true } texture)
            (idle.Texture, idle.Idle) = (null, new WeakReference<Texture>(texture));
        if (idle.Id == 0 || idle.Idle?.TryGetTarget(out _) == true)
            return;
        changes.Add(new TextureChange(idle.Id, null, TextureChangeKind.Delete, 0, 0, 0, 0));
        idle = default;
        freePlaces.Push(place);
    }

    private struct Known
    {
        /// <summary>None once only <see cref="Idle"/> knows it.</summary>
        public Texture? Texture;

        public WeakReference<Texture>? Idle;

        /// <summary>0 where there is no texture.</summary>
        public int Id;

        public int LastUse;
    }
}
