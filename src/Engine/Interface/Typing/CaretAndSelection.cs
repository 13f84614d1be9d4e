namespace Pavik.Engine;

/// <summary>The caret and the selection over the label of an input field that is being typed into.</summary>
internal sealed class CaretAndSelection : Graphic
{
    private const float CaretWidth = 3;
    private static readonly Color SelectionColor = new(0.35f, 0.65f, 1, 0.4f);

    private int from;
    private int to;
    private int caretIndex;
    private bool showsCaret;

    public Text Label { get; set; } = null!;

    /// <summary>Sets the selection and the caret, as places in the label's text; a caret outside of the text is not shown.</summary>
    public void Show(int selectionFrom, int selectionTo, int caretPlace, bool isCaretOn)
    {
        if ((selectionFrom, selectionTo, caretPlace, isCaretOn) == (from, to, caretIndex, showsCaret))
            return;
        from = selectionFrom;
        to = selectionTo;
        caretIndex = caretPlace;
        showsCaret = isCaretOn;
        InvalidateMesh();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        var layout = Label.Layout;
        var characters = layout.Characters;
        foreach (var line in layout.Lines)
        {
            var first = Math.Max(from, line.First);
            var last = Math.Min(to, line.End) - 1;
            if (first <= last)
                AddBox(mesh, line, characters[first].Cursor.X, characters[last].Cursor.X + characters[last].Width, SelectionColor);
            if (showsCaret && caretIndex >= line.First && (caretIndex < line.End || line == layout.Lines[^1]))
                AddBox(mesh, line, characters[caretIndex].Cursor.X - CaretWidth / 2, characters[caretIndex].Cursor.X + CaretWidth / 2, Label.Color);
        }
    }

    private static void AddBox(UiMesh mesh, in TextLine line, float left, float right, Color color)
        => mesh.AddQuad(new Rect(left, line.Top - line.Height, right - left, line.Height), Vector2.Zero, Vector2.Zero, color);
}
