namespace Pavik.Engine;

/// <summary>Shows a texture, or the part of it that a rectangle of shares picks out.</summary>
public sealed class RawImage : Graphic
{
    [field: TemplateField]
    public Texture? Texture { get; set => Set(ref field, value); }

    /// <summary>In shares of the texture from its lower left; beyond 0 to 1 a repeating texture goes on.</summary>
    [field: TemplateField]
    public Rect UvRect { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    public override Texture? MainTexture => Texture;

    public void SetNativeSize()
    {
        if (Texture is null)
            return;
        RectTransform.Width = Texture.Width * UvRect.Width;
        RectTransform.Height = Texture.Height * UvRect.Height;
    }

    // Texture coordinates count down from the top row.
    protected override void BuildMesh(UiMesh mesh)
        => mesh.AddQuad(RectTransform.Rect, new Vector2(UvRect.X, 1 - UvRect.Y), new Vector2(UvRect.Right, 1 - UvRect.Top), Color);
}
