/*
 * Shows a background with an optional icon and text, and measures itself for the layout.
 * SetContent supplies what is shown; the base class then asks for the width, next for the height
 * at the width it was given, and places the control. PrepareGlyphs must build the text mesh before
 * Draw hands it to the painter. All of them share TextOffset and IconOffset, so that icon and text
 * keep their places relative to each other.
 */
namespace Pavik.Engine;

/// <summary>A label, box or button: a background with an icon and a text.</summary>
internal sealed class GuiControl : GuiNode
{
    private readonly GuiText text = new();
    private bool blocksPointers;

    public override bool BlocksPointers => blocksPointers;

    public override string Tooltip => Content.Tooltip ?? "";

    public GuiContent Content { get; private set; }

    /// <summary>Whether the control is shown as pressed or switched on.</summary>
    public bool IsHighlighted { get; set; }

    /// <summary>
    /// A default GuiContent skips the constructor, so its text can be null despite its type.
    /// </summary>
    private string ContentText => Content.Text ?? "";

    private float TextOffset => GuiMetrics.GetIconWidth(Content, Style) + GuiMetrics.GetIconGap(Content, Style);

    // How far the icon is moved to the right, so that it stands beside the text also if that is centred or right-aligned.
    private float IconOffset => Content.Icon is null || ContentText.Length == 0 ? 0
        : Math.Max(0, ContentSize.X - TextOffset - text.MeasureUnwrapped(ContentText, Style.TextFormat).X) * Style.TextFormat.Alignment.GetLeftSpaceRatio();

    public void SetContent(GuiContent content, bool takesPointers)
    {
        Content = content;
        blocksPointers = takesPointers;
        // Highlighting has to be set again after each call.
        IsHighlighted = false;
    }

    public override void Draw(GuiPainter painter)
    {
        painter.AddBackground(this, IsHighlighted);
        var clip = Style.ClipsContent ? ClipArea.Intersect(ScreenArea) : ClipArea;
        if (Content.Icon is { } icon)
            painter.AddIcon(icon, ToScreen(FindIconArea()), clip, Style.TextColor);
        if (ContentText.Length > 0)
            painter.AddText(text, this, new Vector2(Style.Padding.X + IconOffset + TextOffset, Style.Padding.Y), clip);
    }

    public override uint PrepareGlyphs()
    {
        if (ContentText.Length == 0)
            return 0;
        var isCentered = Style.TextFormat.Alignment.GetLeftSpaceRatio() == 0.5f;
        // With 200 units of content, 30 for icon and gap and 70 of text, 100 are free. Centred,
        // IconOffset is 50 and counts twice; right-aligned, it is 100 and counts once. Both leave
        // 70, so the alignment inside the room cannot shift the text again.
        var room = ContentSize with { X = ContentSize.X - TextOffset - IconOffset * (isCentered ? 2 : 1) };
        return text.PrepareMesh(ContentText, Style.TextFormat, Style.TextColor, room, Scale);
    }

    public override void InvalidateGlyphs() => text.InvalidateGlyphs();

    protected override float MeasureWidth()
        => SizeConstraints.Width > 0 || FixedArea is not null
            ? 0
            : GuiMetrics.GetControlSize(Content, Style, text.MeasureUnwrapped(ContentText, Style.TextFormat)).X;

    protected override float MeasureHeight(float width)
    {
        // UpdateNeededWidth and SetWidthAndMeasureHeight put a fixed size in place of this result,
        // so measuring is spared.
        if (FixedHeight > 0 || FixedArea is not null)
            return 0;
        var height = text.MeasureHeight(ContentText, Style.TextFormat, width - Style.Padding.X * 2 - TextOffset);
        return GuiMetrics.GetControlSize(Content, Style, new Vector2(0, height)).Y;
    }

    private Rect FindIconArea()
    {
        var room = ContentSize;
        if (ContentText.Length == 0)
            return new Rect(Style.Padding.X, Style.Padding.Y, room.X, room.Y);
        // A 24-unit line in 40 units of height leaves 16; a ratio of 0.5 puts the icon 8 below the
        // padding.
        var height = Math.Min(GuiMetrics.GetLineHeight(Style), room.Y);
        var top = (room.Y - height) * Style.TextFormat.Alignment.GetTopSpaceRatio();
        return new Rect(Style.Padding.X + IconOffset, Style.Padding.Y + top, GuiMetrics.GetIconWidth(Content, Style), height);
    }
}
