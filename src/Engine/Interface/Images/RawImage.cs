namespace Pavik.Engine;

/// <summary>Shows a texture or a part of it, see <see cref="UvRect"/>.</summary>
public sealed class RawImage : Graphic
{
    [field: TemplateField]
    public Texture? Texture { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The part of the texture that is shown, in shares of its size from the lower left. Beyond 0 to 1, a repeating texture goes on.</summary>
    [field: TemplateField]
    public Rect UvRect { get; set => SetAndInvalidateMesh(ref field, value); } = new(0, 0, 1, 1);

    public override Texture? MainTexture => Texture;

    public void SetNativeSize()
    {
        if (Texture is null)
            return;
        RectTransform.Width = Texture.Width * UvRect.Width;
        RectTransform.Height = Texture.Height * UvRect.Height;
    }

    // UvRect counts upwards from the bottom, but texture coordinates count down from the top row.
    protected override void BuildMesh(UiMesh mesh)
        => mesh.AddQuad(RectTransform.Rect, new Vector2(UvRect.X, 1 - UvRect.Y), new Vector2(UvRect.MaxX, 1 - UvRect.MaxY), Color);
}
