namespace Pavik.Engine;

/// <summary>Words in the rectangle of their object.</summary>
public sealed class Text : Graphic, ILayoutElement, IGlyphUser
{
    private readonly TextLayout layout = new();
    [TemplateField] private string content = "";
    [TemplateField] private Font? font;
    [TemplateField] private int fontSize = TextFormat.UsualFontSize;
    [TemplateField] private TextStyle style;
    [TemplateField] private Alignment alignment;
    [TemplateField] private float lineSpacing = 1;
    [TemplateField] private bool supportsRichText = true;
    [TemplateField] private bool wraps = true;
    [TemplateField] private bool truncates;
    [TemplateField] private bool bestFit;
    [TemplateField] private int smallestFontSize = 10;
    [TemplateField] private int largestFontSize;
    private EngineEvent? changed;
    private GlyphDetail detail;
    private float canvasScale = 1;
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

    /// <summary>Reads the tags &lt;color=#ff8800&gt;, &lt;size=40&gt;, &lt;b&gt; and &lt;i&gt; with their closing ones, and \n written as two characters.</summary>
    public bool SupportsRichText
    {
        get => supportsRichText;
        set => Set(ref supportsRichText, value);
    }

    /// <summary>Goes on in a new line at the edge of the rectangle instead of running over it.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Set(ref wraps, value);
    }

    /// <summary>Leaves out the lines below the rectangle.</summary>
    public bool Truncates
    {
        get => truncates;
        set => Set(ref truncates, value);
    }

    /// <summary>Takes the largest font size at which the text fits into the rectangle.</summary>
    public bool BestFit
    {
        get => bestFit;
        set => Set(ref bestFit, value);
    }

    public int SmallestFontSize
    {
        get => smallestFontSize;
        set => Set(ref smallestFontSize, value);
    }

    /// <summary>0 takes the font size, so that fitting only ever shrinks.</summary>
    public int LargestFontSize
    {
        get => largestFontSize;
        set => Set(ref largestFontSize, value);
    }

    /// <summary>Told each time the text must be drawn anew, also when only its colour changed.</summary>
    public EngineEvent Changed => changed ??= new EngineEvent();

    /// <summary>Where lines and characters stand in the object's own space, right after any change.</summary>
    public TextLayout Layout
    {
        get
        {
            layout.Arrange(content, Format, RectTransform.Rect);
            return layout;
        }
    }

    /// <summary>The width of the longest line without wrapping.</summary>
    public float PreferredWidth => layout.Measure(content, Format).X;

    /// <summary>The height of all lines, wrapped at the rectangle's width.</summary>
    public float PreferredHeight => layout.Measure(content, Format, wraps ? RectTransform.Rect.Width : float.PositiveInfinity).Y;

    public override Texture MainTexture => Runtime.Current.Texts.Atlas.Texture;

    uint IGlyphUser.UsedBands => usedBands;

    internal TextFormat Format => new()
    {
        Font = font,
        FontSize = fontSize,
        Style = style,
        Alignment = alignment,
        LineSpacing = lineSpacing,
        IsRich = supportsRichText,
        Wraps = wraps,
        Truncates = truncates,
        SmallestFitted = smallestFontSize,
        LargestFitted = !bestFit ? 0 : largestFontSize > 0 ? largestFontSize : fontSize,
    };

    public override void MarkMeshStale()
    {
        base.MarkMeshStale();
        changed?.Invoke();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        usedBands = 0;
        Layout.AddTo(mesh, Color, ChooseDetail(), ref usedBands);
    }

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

    void IGlyphUser.PrepareGlyphs()
    {
        if (detail.IsTooLowFor(GlyphDetail.ScaleOf(Transform) / canvasScale))
            MarkMeshStale();
        _ = Mesh;
    }

    void IGlyphUser.LoseGlyphs() => MarkMeshStale();

    private void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Runtime.Current.Layout.MarkForLayout(RectTransform);
        MarkMeshStale();
    }

    /// <summary>How many pixels of the glyph atlas a unit of this text takes.</summary>
    private float ChooseDetail()
    {
        var canvas = GetComponentInParent<Canvas>(includeInactive: true)?.Root;
        // A window can be hidden by a scale of 0.
        canvasScale = canvas is null ? 1 : Math.Max(GlyphDetail.ScaleOf(canvas.Transform), 1e-6f);
        return (canvas?.ScaleFactor ?? 1) * detail.Choose(GlyphDetail.ScaleOf(Transform) / canvasScale);
    }
}
