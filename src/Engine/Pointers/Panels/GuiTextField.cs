namespace Pavik.Engine;

/// <summary>A line of text on a panel, moved so that the caret is seen.</summary>
internal sealed class GuiTextField : GuiNode
{
    private const float UsualWidth = 200;
    private const float CaretWidth = 3;
    private static readonly Color SelectionTint = new(0.35f, 0.65f, 1, 0.4f);

    private readonly GuiText text = new();
    private string words = "";
    private (int From, int To) selection;
    private int caret;
    private bool showsCaret;
    private float shift;

    public override bool IsSolid => true;

    // Tags that the player types are shown as plain text.
    private TextFormat Format => Style.Text with { IsRich = false, Wraps = false, Alignment = Alignment.MiddleLeft };

    /// <param name="caretPlace">The caret's place in the text; -1 when the player does not type in this field.</param>
    public void Show(string newText, (int From, int To) newSelection, int caretPlace, bool isCaretOn)
    {
        words = newText;
        selection = newSelection;
        caret = caretPlace;
        showsCaret = isCaretOn;
    }

    /// <summary>The character before which a press sets the caret.</summary>
    public int FindCaret(Vector2 point) => text.Layout.FindCursor(new Vector2(point.X - Style.Padding.X + shift, 0));

    public override void Draw(GuiBrush brush)
    {
        brush.AddBackground(this, isLit: caret >= 0);
        var clip = Clip.CutTo(ToScreen(new Rect(Style.Padding.X, 0, ContentSize.X, Area.Height)));
        var characters = text.Layout.Characters;
        var (from, to) = (characters[selection.From].Cursor.X, characters[selection.To].Cursor.X);
        if (from < to)
            brush.AddColor(SelectionTint, FindMark(from, to - from), clip);
        brush.AddText(text, this, Style.Padding - new Vector2(shift, 0), clip);
        if (showsCaret)
            brush.AddColor(Style.TextColor, FindMark(characters[caret].Cursor.X, CaretWidth), clip);
    }

    public override uint PrepareGlyphs()
    {
        var used = text.Prepare(words, Format, Style.TextColor, ContentSize, Scale);
        var at = caret < 0 ? 0 : text.Layout.Characters[caret].Cursor.X;
        shift = Math.Clamp(shift, Math.Min(at, at - ContentSize.X + CaretWidth), at);
        return used;
    }

    public override void LoseGlyphs() => text.LoseGlyphs();

    protected override float MeasureWidth() => UsualWidth;

    protected override float MeasureHeight(float width) => GuiMeasure.IconHeight(Style) + Style.Padding.Y * 2;

    private Rect FindMark(float from, float width)
    {
        var height = GuiMeasure.IconHeight(Style);
        return ToScreen(new Rect(Style.Padding.X + from - shift, (Area.Height - height) / 2, width, height));
    }
}
