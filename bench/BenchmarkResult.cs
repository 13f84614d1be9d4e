namespace Pavik.Bench;

/// <summary>The results of one measured run; bytes and draw calls are those of a single call.</summary>
/// <param name="RetainedBytes">Bytes that all calls together have left in memory.</param>
/// <param name="DrawCallCount">The draw calls with a graphics card.</param>
/// <param name="SoftwareDrawCallCount">The draw calls without a graphics card.</param>
internal readonly record struct BenchmarkResult(double Milliseconds, long AllocatedBytes, long RetainedBytes, int DrawCallCount, int SoftwareDrawCallCount);
