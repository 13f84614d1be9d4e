namespace Pavik.Engine;

/// <summary>A label, box or button: a background with an icon and a text.</summary>
internal sealed class GuiControl : GuiNode
{
    private readonly GuiText text = new();
    private bool blocksPointers;

    public override bool BlocksPointers => blocksPointers;

    public override string Hint => Content.Hint ?? "";

    public GuiContent Content { get; private set; }

    /// <summary>Whether the control is shown as pressed or switched on.</summary>
    public bool IsLit { get; set; }

    private string Words => Content.Text ?? "";

    private float TextOffset => GuiMeasure.GetIconWidth(Content, Style) + GuiMeasure.GetIconGap(Content, Style);

    // How far the icon is moved to the right, so that it stands beside the text also if that is centred or right-aligned.
    private float IconOffset => Content.Icon is null || Words.Length == 0 ? 0
        : Math.Max(0, ContentSize.X - TextOffset - text.Measure(Words, Style.Text).X) * Style.Text.Alignment.GetLeftSpaceRatio();

    public void Set(GuiContent content, bool takesPointers)
    {
        Content = content;
        blocksPointers = takesPointers;
        IsLit = false;
    }

    public override void Draw(GuiPainter painter)
    {
        painter.AddBackground(this, IsLit);
        var clip = Style.Clips ? Clip.Intersect(Shown) : Clip;
        if (Content.Icon is { } icon)
            painter.AddIcon(icon, ToScreen(FindIconArea()), clip, Style.TextColor);
        if (Words.Length > 0)
            painter.AddText(text, this, new Vector2(Style.Padding.X + IconOffset + TextOffset, Style.Padding.Y), clip);
    }

    public override uint PrepareGlyphs()
    {
        if (Words.Length == 0)
            return 0;
        var isCentered = Style.Text.Alignment.GetLeftSpaceRatio() == 0.5f;
        var room = ContentSize with { X = ContentSize.X - TextOffset - IconOffset * (isCentered ? 2 : 1) };
        return text.PrepareLetters(Words, Style.Text, Style.TextColor, room, Scale);
    }

    public override void InvalidateGlyphs() => text.InvalidateGlyphs();

    protected override float MeasureWidth()
        => Size.Width > 0 || Place is not null ? 0 : GuiMeasure.GetControlSize(Content, Style, text.Measure(Words, Style.Text)).X;

    protected override float MeasureHeight(float width)
    {
        if (FixedHeight > 0 || Place is not null)
            return 0;
        var height = text.MeasureHeight(Words, Style.Text, width - Style.Padding.X * 2 - TextOffset);
        return GuiMeasure.GetControlSize(Content, Style, new Vector2(0, height)).Y;
    }

    private Rect FindIconArea()
    {
        var room = ContentSize;
        if (Words.Length == 0)
            return new Rect(Style.Padding.X, Style.Padding.Y, room.X, room.Y);
        var height = Math.Min(GuiMeasure.GetIconHeight(Style), room.Y);
        var top = (room.Y - height) * Style.Text.Alignment.GetTopSpaceRatio();
        return new Rect(Style.Padding.X + IconOffset, Style.Padding.Y + top, GuiMeasure.GetIconWidth(Content, Style), height);
    }
}
