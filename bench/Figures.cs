namespace Pavik.Bench;

/// <summary>What one run has shown; bytes and draws are those of a single call.</summary>
internal readonly record struct Figures(double Milliseconds, long Bytes, int Draws);
