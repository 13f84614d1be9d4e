namespace Pavik.Engine;

/// <summary>A text in the scene, around its object's position.</summary>
public sealed class TextMesh : Renderer, IGlyphUser
{
    private const float PixelsPerUnit = 100;

    private readonly TextLayout layout = new();
    private readonly UiMesh mesh = new();
    private bool isMeshStale = true;
    private uint usedBandMask;

    [field: TemplateField]
    public string Content { get; set => SetAndInvalidateMesh(ref field, value ?? ""); } = "";

    /// <summary>The font; if this is null, <see cref="Engine.Font.Default"/> is used.</summary>
    [field: TemplateField]
    public Font? Font { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The size in pixels at which letters are drawn; best near the size at which the camera shows them.</summary>
    [field: TemplateField]
    public int FontSize { get; set => SetAndInvalidateMesh(ref field, value); } = TextFormat.DefaultFontSize;

    [field: TemplateField]
    public TextStyle Style { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>Which point of the text stands at the object's position.</summary>
    [field: TemplateField]
    public Alignment Alignment { get; set => SetAndInvalidateMesh(ref field, value); } = Alignment.MiddleCenter;

    [field: TemplateField]
    public float LineSpacing { get; set => SetAndInvalidateMesh(ref field, value); } = 1;

    /// <summary>The size of a pixel in the world. At 1, a hundred pixels take one unit, as with sprites.</summary>
    [field: TemplateField]
    public float CharacterSize { get; set => SetAndInvalidateMesh(ref field, value); } = 1;

    [field: TemplateField]
    public Color Color { get; set => SetAndInvalidateMesh(ref field, value); } = Color.White;

    uint IGlyphUser.UsedBandMask => usedBandMask;

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Runtime.Current.TextSystem.AddGlyphUser(this);
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Runtime.Current.TextSystem.RemoveGlyphUser(this);
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (mesh.CornerCount > 0)
            list.AddMesh(mesh, Matrix4x4.CreateScale(CharacterSize / PixelsPerUnit) * world, Runtime.Current.TextSystem.Atlas.Texture, PackedMaterial);
    }

    void IGlyphUser.PrepareGlyphs()
    {
        if (!isMeshStale)
            return;
        isMeshStale = false;
        mesh.Clear();
        usedBandMask = 0;
        var format = new TextFormat
        {
            Font = Font,
            FontSize = FontSize,
            Style = Style,
            Alignment = Alignment,
            LineSpacing = LineSpacing,
            IsRichText = true,
        };
        // The text has no area, only a position. The alignment decides on which sides of this position the text stands.
        layout.Arrange(Content, format, default);
        layout.AddGlyphsTo(mesh, Color, sharpness: 1, ref usedBandMask);
    }

    void IGlyphUser.InvalidateGlyphs() => isMeshStale = true;

    private void SetAndInvalidateMesh<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        isMeshStale = true;
    }
}
