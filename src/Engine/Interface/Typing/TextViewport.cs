namespace Pavik.Engine;

/// <summary>Chooses the part of a typed text that its label has room for, so that the caret is always in it.</summary>
internal sealed class TextViewport
{
    private readonly TextLayout layout = new();

    /// <summary>The first character that is shown.</summary>
    public int FirstVisibleIndex { get; private set; }

    /// <summary>Returns the part of the text that fits into an area of this size. The part moves only as far as is needed to show the caret.</summary>
    public string GetVisibleText(string text, in TextFormat format, Vector2 size, int caret)
    {
        layout.Arrange(text, format with { Truncates = false }, new Rect(0, 0, size.X, size.Y));
        var end = format.Wraps ? ScrollLinesToCaret(size.Y, caret) : ScrollCharactersToCaret(size.X, caret, text.Length);
        return text[FirstVisibleIndex..end];
    }

    /// <summary>Finds the place in the text that is nearest to the caret's horizontal position, or to x, in the caret's line or some lines below.</summary>
    public int FindCaretIndex(int caret, int linesDown = 0, float? x = null)
    {
        var line = GetLineIndex(caret) + linesDown;
        if (line < 0)
            return 0;
        if (line >= layout.Lines.Length)
            return layout.CharacterPlacements.Length - 1;
        var target = layout.Lines[line];
        return layout.FindCursorIndex(new Vector2(x ?? layout.CharacterPlacements[caret].CursorPosition.X, target.Top - target.Height / 2));
    }

    private int ScrollLinesToCaret(float height, int caret)
    {
        var lines = layout.Lines;
        var room = Math.Clamp((int)(height / lines[0].Height), 1, lines.Length);
        var first = Math.Clamp(GetLineIndex(FirstVisibleIndex), GetLineIndex(caret) - room + 1, GetLineIndex(caret));
        first = Math.Clamp(first, 0, lines.Length - room);
        FirstVisibleIndex = lines[first].FirstIndex;
        return lines[first + room - 1].EndIndex;
    }

    private int ScrollCharactersToCaret(float width, int caret, int length)
    {
        var characters = layout.CharacterPlacements;
        FirstVisibleIndex = Math.Min(FirstVisibleIndex, caret);
        while (FirstVisibleIndex < caret && characters[caret].CursorPosition.X - characters[FirstVisibleIndex].CursorPosition.X > width)
            FirstVisibleIndex++;
        // If text at the end was erased, there is room for more characters at the beginning.
        while (FirstVisibleIndex > 0 && characters[length].CursorPosition.X - characters[FirstVisibleIndex - 1].CursorPosition.X <= width)
            FirstVisibleIndex--;
        var end = FirstVisibleIndex;
        while (end < length && characters[end + 1].CursorPosition.X - characters[FirstVisibleIndex].CursorPosition.X <= width)
            end++;
        return end;
    }

    private int GetLineIndex(int character)
    {
        var line = 0;
        while (line < layout.Lines.Length - 1 && character >= layout.Lines[line].EndIndex)
            line++;
        return line;
    }
}
