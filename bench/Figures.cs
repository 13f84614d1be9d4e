namespace Pavik.Bench;

/// <summary>What one run has shown; bytes and draws are those of a single call.</summary>
/// <param name="Kept">Bytes that all calls together have left in memory.</param>
/// <param name="Draws">With a graphics card.</param>
/// <param name="SoftwareDraws">Without one.</param>
internal readonly record struct Figures(double Milliseconds, long Bytes, long Kept, int Draws, int SoftwareDraws);
