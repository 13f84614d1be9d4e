/*
 * Draws one line of text with selection and caret, and scrolls it sideways to keep the caret in
 * view. SetTextAndCaret stores the state, PrepareGlyphs lays the text out and adapts scrollOffset,
 * and Draw reads both. PrepareGlyphs must therefore run between a change of text and Draw, or the
 * indexes would refer to the old layout.
 */
namespace Pavik.Engine;

/// <summary>A line of text on a panel, moved so that the caret is seen.</summary>
internal sealed class GuiTextField : GuiNode
{
    private const float DefaultWidth = 200;
    private const float CaretWidth = 3;
    private static readonly Color SelectionColor = new(0.35f, 0.65f, 1, 0.4f);

    private readonly GuiText text = new();
    private string fieldText = "";
    /// <summary>
    /// Indexes into the character placements. Draw reads both even when nothing is selected, so
    /// they must be valid then too.
    /// </summary>
    private (int From, int To) selection;
    private int caretIndex;
    private bool showsCaret;
    private float scrollOffset;

    public override bool BlocksPointers => true;

    // Tags that the player types are shown as plain text.
    private TextFormat Format => Style.TextFormat with { IsRichText = false, Wraps = false, Alignment = Alignment.MiddleLeft };

    /// <param name="caretPlace">The caret's place in the text; -1 when the player does not type in this field.</param>
    public void SetTextAndCaret(string newText, (int From, int To) newSelection, int caretPlace, bool isCaretOn)
    {
        fieldText = newText;
        selection = newSelection;
        caretIndex = caretPlace;
        showsCaret = isCaretOn;
    }

    /// <summary>The character before which a press sets the caret.</summary>
    public int FindCaretIndex(Vector2 point) => text.Layout.FindCursorIndex(new Vector2(point.X - Style.Padding.X + scrollOffset, 0));

    public override void Draw(GuiPainter painter)
    {
        // Lit as long as the player types here, even while the caret is blinked off.
        painter.AddBackground(this, isLit: caretIndex >= 0);
        var clip = ClipArea.Intersect(ToScreen(new Rect(Style.Padding.X, 0, ContentSize.X, Area.Height)));
        var characters = text.Layout.CharacterPlacements;
        var (from, to) = (characters[selection.From].CursorPosition.X, characters[selection.To].CursorPosition.X);
        if (from < to)
            painter.AddFilledRect(SelectionColor, GetTextRangeArea(from, to - from), clip);
        painter.AddText(text, this, Style.Padding - new Vector2(scrollOffset, 0), clip);
        // The caret may be on only with a caretIndex of 0 or more, since it is used as an index
        // here.
        if (showsCaret)
            painter.AddFilledRect(Style.TextColor, GetTextRangeArea(characters[caretIndex].CursorPosition.X, CaretWidth), clip);
    }

    public override uint PrepareGlyphs()
    {
        var used = text.PrepareMesh(fieldText, Format, Style.TextColor, ContentSize, Scale);
        var at = caretIndex < 0 ? 0 : text.Layout.CharacterPlacements[caretIndex].CursorPosition.X;
        // Moves the text no further than needed. With 200 of room and the caret at 300, the offset
        // must be from 103 to 300, so 0 becomes 103. Without a caret, the place 0 brings the start
        // back into view. The Min keeps the bounds in order when the room is narrower than the
        // caret; Clamp would throw otherwise.
        scrollOffset = Math.Clamp(scrollOffset, Math.Min(at, at - ContentSize.X + CaretWidth), at);
        return used;
    }

    public override void InvalidateGlyphs() => text.InvalidateGlyphs();

    protected override float MeasureWidth() => DefaultWidth;

    protected override float MeasureHeight(float width) => GuiMetrics.GetLineHeight(Style) + Style.Padding.Y * 2;

    private Rect GetTextRangeArea(float from, float width)
    {
        var height = GuiMetrics.GetLineHeight(Style);
        return ToScreen(new Rect(Style.Padding.X + from - scrollOffset, (Area.Height - height) / 2, width, height));
    }
}
