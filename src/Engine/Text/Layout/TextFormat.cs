namespace Pavik.Engine;

/// <summary>How a text is set: everything about it but its words, its colour and its place.</summary>
public readonly record struct TextFormat()
{
    public const int UsualFontSize = 28;

    /// <summary>None takes <see cref="Engine.Font.Default"/>.</summary>
    public Font? Font { get; init; }

    public int FontSize { get; init; } = UsualFontSize;

    public TextStyle Style { get; init; }

    public Alignment Alignment { get; init; }

    /// <summary>1 is the usual distance between lines.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Reads tags such as &lt;color=#ff8800&gt; and &lt;b&gt;, and \n written as two characters.</summary>
    public bool IsRich { get; init; }

    /// <summary>Breaks lines at the edge of the area instead of running over it.</summary>
    public bool Wraps { get; init; }

    /// <summary>Leaves out the lines that do not fit into the area.</summary>
    public bool Truncates { get; init; }

    /// <summary>The range from which the largest size that fits the area is taken; 0 keeps the font size.</summary>
    public int LargestFitted { get; init; }

    public int SmallestFitted { get; init; }

    /// <summary>Fits the text into one line, unless even the smallest size has no room there.</summary>
    public bool PrefersOneLine { get; init; }
}
