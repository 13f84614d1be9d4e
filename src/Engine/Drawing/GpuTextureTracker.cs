namespace Pavik.Engine;

/// <summary>Lists the textures that the graphics card holds, and their changes that must be sent to it with the next frame.</summary>
internal sealed class GpuTextureTracker
{
    // A texture that no frame has drawn for a minute is taken off the graphics card; when it is drawn again, it is sent again.
    // If its pixels are no longer in memory, it stays on the card as long as anything refers to it.
    private const int MaxIdleFrames = 3600;

    private readonly List<TextureChange> changes = [];
    private readonly Stack<int> freeIndices = [];
    private TrackedTexture[] trackedTextures = new TrackedTexture[64];
    private int trackedCount;
    private int frameNumber;

    /// <summary>Called for each texture that a frame draws; the first time, its pixels are sent to the graphics card.</summary>
    /// <returns>The texture's place in the list, which holds for this frame.</returns>
    public int MarkAsUsed(Texture texture)
    {
        ref var use = ref trackedTextures[texture.TrackerIndex];
        if (use.Texture != texture)
            use = ref Add(texture);
        use.LastUsedFrame = frameNumber;
        return texture.TrackerIndex;
    }

    public int GetTextureId(int place) => trackedTextures[place].Id;

    /// <summary>The textures on the graphics card that something still refers to.</summary>
    public List<Texture> FindLiveTextures()
    {
        var found = new List<Texture>();
        foreach (ref var use in trackedTextures.AsSpan(0, trackedCount))
            if (use.Texture is { } texture || use.IdleTexture?.TryGetTarget(out texture) == true)
                found.Add(texture);
        return found;
    }

    public void QueueUpdate(Texture texture, int x, int y, int width, int height)
    {
        if (trackedTextures[texture.TrackerIndex].Id == texture.Id)
            changes.Add(new TextureChange(texture, TextureChangeKind.Update, x, y, width, height));
    }

    public void EndFrame(FrameData data)
    {
        frameNumber++;
        for (var place = 0; place < trackedCount; place++)
            if (frameNumber - trackedTextures[place].LastUsedFrame > MaxIdleFrames)
                ReleaseTexture(ref trackedTextures[place], place);
        data.TextureChanges.AddRange(changes);
        changes.Clear();
    }

    /// <inheritdoc cref="Texture.ReleaseIdleTextures"/>
    public void ReleaseIdleTextures()
    {
        for (var place = 0; place < trackedCount; place++)
        {
            if (trackedTextures[place].LastUsedFrame >= frameNumber - 1)
                continue;
            // Makes the texture count as idle, so that from now on each frame checks whether anything still refers to it.
            trackedTextures[place].LastUsedFrame = frameNumber - MaxIdleFrames - 1;
            ReleaseTexture(ref trackedTextures[place], place);
        }
    }

    private ref TrackedTexture Add(Texture texture)
    {
        ref var rested = ref trackedTextures[texture.TrackerIndex];
        if (rested.Id == texture.Id)
        {
            rested.Texture = texture;
            rested.IdleTexture = null;
            return ref rested;
        }

        if (!freeIndices.TryPop(out var place))
            place = trackedCount++;
        if (place == trackedTextures.Length)
            Array.Resize(ref trackedTextures, place * 2);
        trackedTextures[place] = new TrackedTexture { Texture = texture, Id = texture.Id };
        texture.TrackerIndex = place;
        changes.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, texture.Width, texture.Height));
        return ref trackedTextures[place];
    }

    private void ReleaseTexture(ref TrackedTexture idle, int place)
    {
        // Game code may have read the pixels back into memory since they were sent to the graphics card.
        idle.Texture?.ReleaseReloadablePixels();
        if (idle.Texture is { IsOnlyOnGpu: true } texture)
        {
            idle.Texture = null;
            idle.IdleTexture = new WeakReference<Texture>(texture);
        }

        if (idle.Id == 0 || idle.IdleTexture?.TryGetTarget(out _) == true)
            return;
        changes.Add(new TextureChange(idle.Id, null, TextureChangeKind.Delete, 0, 0, 0, 0));
        idle = default;
        freeIndices.Push(place);
    }

    private struct TrackedTexture
    {
        /// <summary>Null as soon as only <see cref="IdleTexture"/> refers to the texture.</summary>
        public Texture? Texture;

        public WeakReference<Texture>? IdleTexture;

        /// <summary>The texture's number; 0 if this place in the list is free.</summary>
        public int Id;

        public int LastUsedFrame;
    }
}
