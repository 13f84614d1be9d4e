namespace Pavik.Engine;

/// <summary>How a text is set: everything about it but its words, its colour and its place.</summary>
public readonly record struct TextFormat()
{
    public const int DefaultFontSize = 28;

    /// <summary>The font; if this is null, <see cref="Engine.Font.Default"/> is used.</summary>
    public Font? Font { get; init; }

    public int FontSize { get; init; } = DefaultFontSize;

    public TextStyle Style { get; init; }

    public Alignment Alignment { get; init; }

    /// <summary>The distance between lines; 1 is the usual one.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Whether tags such as &lt;color=#ff8800&gt; and &lt;b&gt; are read, and \n written as two characters.</summary>
    public bool IsRichText { get; init; }

    /// <summary>Whether lines are broken at the edge of the area, instead of running over it.</summary>
    public bool Wraps { get; init; }

    /// <summary>Whether lines that do not fit into the area are left out.</summary>
    public bool Truncates { get; init; }

    /// <summary>The range of font sizes from which the largest one that fits into the area is taken; 0 keeps the font size.</summary>
    public int MaxFittedFontSize { get; init; }

    public int MinFittedFontSize { get; init; }

    /// <summary>Whether the text is fitted into one line, unless even the smallest size has no room there.</summary>
    public bool PrefersOneLine { get; init; }
}
