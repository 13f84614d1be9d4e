namespace Pavik.Engine;

/// <summary>Cuts letters into lines, one after another; there is always one, and one more after a line end that closes the text.</summary>
/// <param name="mostWidth">In shares of the font size; with infinity only line ends in the text count.</param>
internal ref struct LineBreaker(ReadOnlySpan<Letter> letters, float mostWidth)
{
    // What was measured as its own width must fit into that width again.
    private const float Tolerance = 0.01f;

    private readonly ReadOnlySpan<Letter> letters = letters;
    private int first;
    private bool isDone;

    public BrokenLine Current { get; private set; }

    public readonly LineBreaker GetEnumerator() => this;

    public bool MoveNext()
    {
        if (isDone)
            return false;
        var (end, width, cutsWord) = FindEnd();
        Current = new BrokenLine(first, end, width, FindLargest(end), cutsWord);
        isDone = end == letters.Length && (end == first || letters[end - 1].Character != '\n');
        first = end;
        return true;
    }

    private readonly (int End, float Width, bool CutsWord) FindEnd()
    {
        var position = 0f;
        var width = 0f;
        var breakAt = first;
        var widthAtBreak = 0f;
        for (var i = first; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Character == '\n')
                return (i + 1, width, false);
            if (i > first && LineBreaks.Allows(letters[i - 1].Character, letter.Character))
            {
                breakAt = i;
                widthAtBreak = width;
            }

            position += letter.Advance;
            if (LineBreaks.IsBlank(letter.Character))
                continue;
            if (position > mostWidth + Tolerance && i > first)
                return breakAt > first ? (breakAt, widthAtBreak, false) : (i, width, true);
            width = position;
        }

        return (letters.Length, width, false);
    }

    private readonly float FindLargest(int end)
    {
        if (end == first)
            return 1;
        var largest = 0f;
        foreach (ref readonly var letter in letters[first..end])
            largest = Math.Max(largest, letter.Size);
        return largest;
    }
}
