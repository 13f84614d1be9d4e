namespace Pavik.Engine;

/// <summary>Divides a text into lines. There is always at least one line; if the text ends with a line end, an empty line follows.</summary>
/// <param name="mostWidth">The greatest width of a line, in shares of the font size. If it is infinite, new lines begin only at line ends in the text.</param>
internal ref struct LineBreaker(ReadOnlySpan<Letter> letters, float mostWidth)
{
    // Makes up for rounding errors, so that a line always fits into the width that was measured for it.
    private const float RoundingTolerance = 0.01f;

    private readonly ReadOnlySpan<Letter> letters = letters;
    private int lineStart;
    private bool isDone;

    public MeasuredLine Current { get; private set; }

    public readonly LineBreaker GetEnumerator() => this;

    public bool MoveNext()
    {
        if (isDone)
            return false;
        var (end, width, cutsWord) = FindLineEnd();
        Current = new MeasuredLine(lineStart, end, width, FindMaxSizeFactor(end), cutsWord);
        isDone = end == letters.Length && (end == lineStart || letters[end - 1].Character != '\n');
        lineStart = end;
        return true;
    }

    private readonly (int End, float Width, bool CutsWord) FindLineEnd()
    {
        var position = 0f;
        var width = 0f;
        var breakAt = lineStart;
        var widthAtBreak = 0f;
        for (var i = lineStart; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Character == '\n')
                return (i + 1, width, false);
            if (i > lineStart && LineBreakRules.AllowsBreak(letters[i - 1].Character, letter.Character))
            {
                breakAt = i;
                widthAtBreak = width;
            }

            position += letter.Advance;
            if (LineBreakRules.IsBlank(letter.Character))
                continue;
            if (position > mostWidth + RoundingTolerance && i > lineStart)
                return breakAt > lineStart ? (breakAt, widthAtBreak, false) : (i, width, true);
            width = position;
        }

        return (letters.Length, width, false);
    }

    private readonly float FindMaxSizeFactor(int end)
    {
        if (end == lineStart)
            return 1;
        var largest = 0f;
        foreach (ref readonly var letter in letters[lineStart..end])
            largest = Math.Max(largest, letter.SizeFactor);
        return largest;
    }
}
