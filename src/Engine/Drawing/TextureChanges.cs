namespace Pavik.Engine;

/// <summary>Gathers which textures were made, written to or are no longer used, for the next frame data.</summary>
internal sealed class TextureChanges
{
    private readonly List<TextureChange> changes = [];
    private readonly HashSet<int> known = [];

    public void Changed(Texture texture, int x, int y, int width, int height)
    {
        if (known.Contains(texture.Id))
            changes.Add(new TextureChange(texture, TextureChangeKind.Update, x, y, width, height));
    }

    /// <summary>Called for each texture a frame draws; the first time its pixels go along.</summary>
    public void Use(Texture texture)
    {
        if (known.Add(texture.Id))
            changes.Add(new TextureChange(texture, TextureChangeKind.Create, 0, 0, texture.Width, texture.Height));
    }

    public void Release(Texture texture)
    {
        if (known.Remove(texture.Id))
            changes.Add(new TextureChange(texture, TextureChangeKind.Delete, 0, 0, 0, 0));
    }

    public void MoveTo(FrameData frame)
    {
        frame.TextureChanges.AddRange(changes);
        changes.Clear();
    }
}
