/*
 * Puts a title line above a container's content by enlarging the leading padding, and draws the
 * title into the room gained.
 */
namespace Pavik.Engine;

/// <summary>A panel with its title above a column.</summary>
internal sealed class GuiWindow : GuiContainer
{
    private readonly GuiText titleText = new();

    public string Title { get; set; } = "";

    public override bool BlocksPointers => true;

    /// <summary>
    /// With a padding of 8 and a title 20 high, Y becomes 8 * 2 + 20 = 36; without a title it stays
    /// 8.
    /// </summary>
    protected override Vector2 LeadingPadding => Title.Length == 0 ? Style.Padding : Style.Padding with { Y = Style.Padding.Y * 2 + TitleHeight };

    private float TitleHeight => titleText.MeasureUnwrapped(Title, Style.TextFormat).Y;

    public override void Draw(GuiPainter painter)
    {
        base.Draw(painter);
        painter.AddText(titleText, this, Style.Padding, ClipArea);
    }

    public override uint PrepareGlyphs()
        => titleText.PrepareMesh(Title, Style.TextFormat, Style.TextColor, new Vector2(ContentSize.X, TitleHeight), Scale);

    public override void InvalidateGlyphs() => titleText.InvalidateGlyphs();
}
