namespace Pavik.Engine;

/// <summary>Lists the textures that the graphics card holds, and their changes that must be sent to it with the next frame.</summary>
internal sealed class TextureChanges
{
    // A texture that no frame has drawn for a minute is taken off the graphics card; when it is drawn again, it is sent again.
    // If its pixels are no longer in memory, it stays on the card as long as anything refers to it.
    private const int MostIdleFrames = 3600;

    private readonly List<TextureChange> changes = [];
    private readonly Stack<int> freePlaces = [];
    private Known[] known = new Known[64];
    private int knownCount;
    private int frame;

    /// <summary>Called for each texture that a frame draws; the first time, its pixels are sent to the graphics card.</summary>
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

    /// <summary>The textures on the graphics card that something still refers to.</summary>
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
            // Makes the texture count as idle, so that from now on each frame checks whether anything still refers to it.
            known[place].LastUse = frame - MostIdleFrames - 1;
            LetGo(ref known[place], place);
        }
    }

    private ref Known Add(Texture texture)
    {
        ref var rested = ref known[texture.Place];
        if (rested.Id == texture.Id)
        {
            rested.Texture = texture;
            rested.Idle = null;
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
        // Game code may have read the pixels back into memory since they were sent to the graphics card.
        idle.Texture?.LetPixelsGo();
        if (idle.Texture is { IsOnCardAlone: true } texture)
        {
            idle.Texture = null;
            idle.Idle = new WeakReference<Texture>(texture);
        }

        if (idle.Id == 0 || idle.Idle?.TryGetTarget(out _) == true)
            return;
        changes.Add(new TextureChange(idle.Id, null, TextureChangeKind.Delete, 0, 0, 0, 0));
        idle = default;
        freePlaces.Push(place);
    }

    private struct Known
    {
        /// <summary>Null as soon as only <see cref="Idle"/> refers to the texture.</summary>
        public Texture? Texture;

        public WeakReference<Texture>? Idle;

        /// <summary>The texture's number; 0 if this place in the list is free.</summary>
        public int Id;

        public int LastUse;
    }
}
