namespace Pavik.Engine;

/// <summary>A label, box or button: a background with an icon and a text.</summary>
internal sealed class GuiControl : GuiNode
{
    private readonly GuiText text = new();
    private bool isSolid;

    public override bool IsSolid => isSolid;

    public override string Hint => Content.Hint ?? "";

    public GuiContent Content { get; private set; }

    /// <summary>Whether the control is shown as pressed or switched on.</summary>
    public bool IsLit { get; set; }

    private string Words => Content.Text ?? "";

    private float TextStart => GuiMeasure.IconWidth(Content, Style) + GuiMeasure.IconGap(Content, Style);

    // How far the icon is moved to the right, so that it stands beside the text also if that is centred or right-aligned.
    private float Indent => Content.Icon is null || Words.Length == 0 ? 0
        : Math.Max(0, ContentSize.X - TextStart - text.Measure(Words, Style.Text).X) * Style.Text.Alignment.ShareLeft();

    public void Set(GuiContent content, bool takesPointers)
    {
        Content = content;
        isSolid = takesPointers;
        IsLit = false;
    }

    public override void Draw(GuiBrush brush)
    {
        brush.AddBackground(this, IsLit);
        var clip = Style.Clips ? Clip.CutTo(Shown) : Clip;
        if (Content.Icon is { } icon)
            brush.AddIcon(icon, ToScreen(FindIconArea()), clip, Style.TextColor);
        if (Words.Length > 0)
            brush.AddText(text, this, new Vector2(Style.Padding.X + Indent + TextStart, Style.Padding.Y), clip);
    }

    public override uint PrepareGlyphs()
    {
        if (Words.Length == 0)
            return 0;
        var isCentered = Style.Text.Alignment.ShareLeft() == 0.5f;
        var room = ContentSize with { X = ContentSize.X - TextStart - Indent * (isCentered ? 2 : 1) };
        return text.Prepare(Words, Style.Text, Style.TextColor, room, Scale);
    }

    public override void LoseGlyphs() => text.LoseGlyphs();

    protected override float MeasureWidth()
        => Size.Width > 0 || Place is not null ? 0 : GuiMeasure.SizeAround(Content, Style, text.Measure(Words, Style.Text)).X;

    protected override float MeasureHeight(float width)
    {
        if (FixedHeight > 0 || Place is not null)
            return 0;
        var height = text.MeasureHeight(Words, Style.Text, width - Style.Padding.X * 2 - TextStart);
        return GuiMeasure.SizeAround(Content, Style, new Vector2(0, height)).Y;
    }

    private Rect FindIconArea()
    {
        var room = ContentSize;
        if (Words.Length == 0)
            return new Rect(Style.Padding.X, Style.Padding.Y, room.X, room.Y);
        var height = Math.Min(GuiMeasure.IconHeight(Style), room.Y);
        var top = (room.Y - height) * Style.Text.Alignment.ShareAbove();
        return new Rect(Style.Padding.X + Indent, Style.Padding.Y + top, GuiMeasure.IconWidth(Content, Style), height);
    }
}
