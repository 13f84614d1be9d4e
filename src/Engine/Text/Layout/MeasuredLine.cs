namespace Pavik.Engine;

/// <summary>A line of text that does not have a place yet, measured in shares of the font size.</summary>
/// <param name="Width">Without the blanks that hang over the end.</param>
/// <param name="MaxSizeFactor">The size of the largest letter, as a factor of the font size.</param>
/// <param name="CutsWord">Whether the line was too narrow for its only word.</param>
internal readonly record struct MeasuredLine(int FirstIndex, int EndIndex, float Width, float MaxSizeFactor, bool CutsWord);
