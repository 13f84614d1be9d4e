namespace Pavik.Bench;

/// <summary>The results of one measured run; bytes and draw calls are those of a single call.</summary>
/// <param name="Kept">Bytes that all calls together have left in memory.</param>
/// <param name="Draws">The draw calls with a graphics card.</param>
/// <param name="SoftwareDraws">The draw calls without a graphics card.</param>
internal readonly record struct MeasurementResult(double Milliseconds, long Bytes, long Kept, int Draws, int SoftwareDraws);
