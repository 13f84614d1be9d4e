namespace Pavik.Engine;

/// <summary>The place in a text where typing goes on, and the selection that may reach from there.</summary>
internal sealed class TypingCaret
{
    private int anchor;

    public int Index { get; private set; }

    public int SelectionStart => Math.Min(Index, anchor);

    public int SelectionEnd => Math.Max(Index, anchor);

    public void MoveTo(int place, bool selects)
    {
        Index = place;
        if (!selects)
            anchor = place;
    }

    /// <summary>Returns the text after the selection was replaced by those typed characters that the rules allow.</summary>
    public string InsertText(string text, string typed, TypingRules rules)
    {
        var before = text[..SelectionStart];
        var after = text[SelectionEnd..];
        foreach (var rune in typed.EnumerateRunes())
        {
            var longer = before + rune;
            if (rules.Allows(longer + after))
                before = longer;
        }

        MoveTo(before.Length, selects: false);
        return before + after;
    }

    /// <summary>Returns the text without the selection, or without what lies next to the caret when nothing is selected.</summary>
    /// <param name="direction">-1 for what is before the caret, 1 for what is behind it.</param>
    public string Erase(string text, int direction, bool byWord)
    {
        if (SelectionStart == SelectionEnd)
            MoveTo(FindNextIndex(text, direction, byWord), selects: true);
        var rest = text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        MoveTo(SelectionStart, selects: false);
        return rest;
    }

    /// <summary>Where the caret stands after one step; never inside a surrogate pair.</summary>
    public int FindNextIndex(string text, int direction, bool byWord)
    {
        var place = Index + direction;
        while (place > 0 && place < text.Length && (char.IsLowSurrogate(text[place]) || (byWord && !BeginsWord(text, place))))
            place += direction;
        return Math.Clamp(place, 0, text.Length);
    }

    private static bool BeginsWord(string text, int place) => char.IsWhiteSpace(text[place - 1]) && !char.IsWhiteSpace(text[place]);
}
