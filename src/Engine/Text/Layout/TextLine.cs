namespace Pavik.Engine;

/// <summary>A line of a layout: its characters from the first up to, not including, the end, and where they stand.</summary>
/// <param name="Baseline">The height on which letters stand.</param>
/// <param name="Width">Without the blanks at its end.</param>
public readonly record struct TextLine(int FirstIndex, int EndIndex, float Top, float Height, float Baseline, float Width);
