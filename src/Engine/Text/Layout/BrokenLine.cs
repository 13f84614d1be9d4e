namespace Pavik.Engine;

/// <summary>A line before it has a place, in shares of the font size.</summary>
/// <param name="Width">Without the blanks that hang over the end.</param>
/// <param name="LargestLetter">What size tags make of the font size at the most.</param>
/// <param name="CutsWord">The line was too narrow for its only word.</param>
internal readonly record struct BrokenLine(int First, int End, float Width, float LargestLetter, bool CutsWord);
