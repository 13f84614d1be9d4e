namespace Pavik.Engine;

/// <summary>A text in the scene, around its object's position.</summary>
public sealed class TextMesh : Renderer, IGlyphUser
{
    private const float PixelsPerUnit = 100;

    private readonly TextLayout layout = new();
    private readonly UiMesh mesh = new();
    [TemplateField] private string content = "";
    [TemplateField] private Font? font;
    [TemplateField] private int fontSize = TextFormat.UsualFontSize;
    [TemplateField] private TextStyle style;
    [TemplateField] private Alignment alignment = Alignment.MiddleCenter;
    [TemplateField] private float lineSpacing = 1;
    [TemplateField] private float characterSize = 1;
    [TemplateField] private Color color = Color.White;
    private bool isMeshStale = true;
    private uint usedBands;

    public string Content
    {
        get => content;
        set => Set(ref content, value ?? "");
    }

    /// <summary>None takes <see cref="Engine.Font.Default"/>.</summary>
    public Font? Font
    {
        get => font;
        set => Set(ref font, value);
    }

    /// <summary>The pixels that letters are drawn with: best near the size at which the camera shows them.</summary>
    public int FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value);
    }

    public TextStyle Style
    {
        get => style;
        set => Set(ref style, value);
    }

    /// <summary>Which point of the text stands at the object's position.</summary>
    public Alignment Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    public float LineSpacing
    {
        get => lineSpacing;
        set => Set(ref lineSpacing, value);
    }

    /// <summary>How large a pixel is in the world; at 1 there are 100 to a unit, as with sprites.</summary>
    public float CharacterSize
    {
        get => characterSize;
        set => Set(ref characterSize, value);
    }

    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    uint IGlyphUser.UsedBands => usedBands;

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Runtime.Current.Texts.Add(this);
    }

    internal override void LeaveWorld()
    {
        base.LeaveWorld();
        Runtime.Current.Texts.Remove(this);
    }

    internal override void Draw(DrawList list)
    {
        if (mesh.Count > 0)
            list.AddMesh(mesh, Matrix4x4.CreateScale(characterSize / PixelsPerUnit) * Transform.World, Runtime.Current.Texts.Atlas.Texture, Packed);
    }

    void IGlyphUser.PrepareGlyphs()
    {
        if (!isMeshStale)
            return;
        isMeshStale = false;
        mesh.Clear();
        usedBands = 0;
        // In an area without size, the alignment says to which sides of the position the text reaches.
        layout.Arrange(content, new TextFormat { Font = font, FontSize = fontSize, Style = style, Alignment = alignment, LineSpacing = lineSpacing, IsRich = true }, default);
        layout.AddTo(mesh, color, sharpness: 1, ref usedBands);
    }

    void IGlyphUser.LoseGlyphs() => isMeshStale = true;

    private void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        isMeshStale = true;
    }
}
