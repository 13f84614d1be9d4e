/*
 * Draws the selection and the caret over a label. Show stores their places and asks for a new mesh
 * only when one of them changed. BuildMesh goes through the lines of the label's present layout,
 * so TextComponent must be set before it runs. The selection's end is exclusive.
 */
namespace Pavik.Engine;

/// <summary>The caret and the selection over the label of an input field that is being typed into.</summary>
internal sealed class CaretAndSelection : Graphic
{
    private const float CaretWidth = 3;
    private static readonly Color SelectionColor = new(0.35f, 0.65f, 1, 0.4f);

    private int selectionStart;
    private int selectionEnd;
    private int caretIndex;
    private bool showsCaret;

    public Text TextComponent { get; set; } = null!;

    /// <summary>Sets the selection and the caret, as places in the label's text; a caret outside of the text is not shown.</summary>
    public void Show(int selectionFrom, int selectionTo, int caretPlace, bool isCaretOn)
    {
        if ((selectionFrom, selectionTo, caretPlace, isCaretOn) == (selectionStart, selectionEnd, caretIndex, showsCaret))
            return;
        selectionStart = selectionFrom;
        selectionEnd = selectionTo;
        caretIndex = caretPlace;
        showsCaret = isCaretOn;
        InvalidateMesh();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        var layout = TextComponent.Layout;
        var characters = layout.CharacterPlacements;
        foreach (var line in layout.Lines)
        {
            // Cuts the selection to this line, with an inclusive last: of 3 to 8, a line from 0 to
            // 5 gets 3 to 4. An empty selection makes last smaller than first, so no box is added.
            var first = Math.Max(selectionStart, line.FirstIndex);
            var last = Math.Min(selectionEnd, line.EndIndex) - 1;
            if (first <= last)
                AddBox(mesh, line, characters[first].CursorPosition.X, characters[last].CursorPosition.X + characters[last].Width, SelectionColor);
            if (showsCaret && caretIndex >= line.FirstIndex && (caretIndex < line.EndIndex || line == layout.Lines[^1]))
            {
                var caretX = characters[caretIndex].CursorPosition.X;
                AddBox(mesh, line, caretX - CaretWidth / 2, caretX + CaretWidth / 2, TextComponent.Color);
            }
        }
    }

    private static void AddBox(UiMesh mesh, in TextLine line, float left, float right, Color color)
        => mesh.AddQuad(new Rect(left, line.Top - line.Height, right - left, line.Height), Vector2.Zero, Vector2.Zero, color);
}
