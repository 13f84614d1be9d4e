namespace Pavik.Engine;

/// <summary>Shows a text in the rectangle of its object.</summary>
public sealed class Text : Graphic, ILayoutElement, IGlyphUser
{
    private readonly TextLayout layout = new();
    private EngineEvent? appearanceChanged;
    private GlyphResolution glyphResolution;
    private float canvasScale = 1;
    private uint usedBandMask;

    [field: TemplateField]
    public string Content { get; set => SetAndInvalidateLayout(ref field, value ?? ""); } = "";

    /// <summary>The font; if this is null, <see cref="Engine.Font.Default"/> is used.</summary>
    [field: TemplateField]
    public Font? Font { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public int FontSize { get; set => SetAndInvalidateLayout(ref field, value); } = TextFormat.DefaultFontSize;

    [field: TemplateField]
    public TextStyle Style { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public Alignment Alignment { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public float LineSpacing { get; set => SetAndInvalidateLayout(ref field, value); } = 1;

    /// <summary>
    /// Whether the tags &lt;color=#ff8800&gt;, &lt;size=40&gt;, &lt;b&gt; and &lt;i&gt; are read, with their closing ones, and \n written as two characters.
    /// </summary>
    [field: TemplateField]
    public bool SupportsRichText { get; set => SetAndInvalidateLayout(ref field, value); } = true;

    /// <summary>Whether the text goes on in a new line at the edge of the rectangle, instead of running over it.</summary>
    [field: TemplateField]
    public bool Wraps { get; set => SetAndInvalidateLayout(ref field, value); } = true;

    /// <summary>Whether lines that do not fit into the rectangle are left out.</summary>
    [field: TemplateField]
    public bool Truncates { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Whether the text takes the largest font size at which it fits into the rectangle.</summary>
    [field: TemplateField]
    public bool BestFit { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public int MinFontSize { get; set => SetAndInvalidateLayout(ref field, value); } = 10;

    /// <summary>The largest size that <see cref="BestFit"/> may choose; 0 takes the font size, so that a text can only become smaller.</summary>
    [field: TemplateField]
    public int MaxFontSize { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>With <see cref="BestFit"/>: whether the text is made smaller before it is broken into lines.</summary>
    [field: TemplateField]
    public bool PrefersOneLine { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Raised each time the text must be drawn anew, also when only its colour has changed.</summary>
    public EngineEvent AppearanceChanged => appearanceChanged ??= new EngineEvent();

    /// <summary>Where lines and characters stand in the object's own space, right after any change.</summary>
    public TextLayout Layout
    {
        get
        {
            layout.Arrange(Content, Format, RectTransform.Rect);
            return layout;
        }
    }

    /// <summary>The width of the longest line without wrapping.</summary>
    public float PreferredWidth => layout.Measure(Content, Format).X;

    /// <summary>The height of all lines, wrapped at the rectangle's width.</summary>
    public float PreferredHeight => layout.Measure(Content, Format, Wraps ? RectTransform.Rect.Width : float.PositiveInfinity).Y;

    public override Texture MainTexture => Runtime.Current.TextSystem.Atlas.Texture;

    uint IGlyphUser.UsedBandMask => usedBandMask;

    internal TextFormat Format => new()
    {
        Font = Font,
        FontSize = FontSize,
        Style = Style,
        Alignment = Alignment,
        LineSpacing = LineSpacing,
        IsRichText = SupportsRichText,
        Wraps = Wraps,
        Truncates = Truncates,
        MinFittedFontSize = MinFontSize,
        PrefersOneLine = PrefersOneLine,
        MaxFittedFontSize = BestFit ? MaxFittedFontSize : 0,
    };

    private int MaxFittedFontSize => MaxFontSize > 0 ? MaxFontSize : FontSize;

    public override void InvalidateMesh()
    {
        base.InvalidateMesh();
        appearanceChanged?.Invoke();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        usedBandMask = 0;
        Layout.AddGlyphsTo(mesh, Color, ChoosePixelsPerUnit(), ref usedBandMask, TextColors.Current);
    }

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

    void IGlyphUser.PrepareGlyphs()
    {
        if (glyphResolution.IsTooLowFor(GlyphResolution.GetWorldScale(Transform) / canvasScale))
            InvalidateMesh();
        _ = Mesh;
    }

    void IGlyphUser.InvalidateGlyphs() => InvalidateMesh();

    /// <summary>Changes a setting that the text's size depends on.</summary>
    private void SetAndInvalidateLayout<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Runtime.Current.LayoutQueue.InvalidateLayout(RectTransform);
        InvalidateMesh();
    }

    /// <summary>How many pixels of the glyph atlas a unit of this text takes.</summary>
    private float ChoosePixelsPerUnit()
    {
        var canvas = GetComponentInParent<Canvas>(includeInactive: true)?.Root;
        // Windows are hidden by a scale of 0; the lower limit prevents a division by zero.
        canvasScale = canvas is null ? 1 : Math.Max(GlyphResolution.GetWorldScale(canvas.Transform), 1e-6f);
        return (canvas?.ScaleFactor ?? 1) * glyphResolution.ChooseFactor(GlyphResolution.GetWorldScale(Transform) / canvasScale);
    }
}
