namespace Pavik.Bench;

/// <summary>One measurement: its name, the time that it may take at most, and the work that is measured.</summary>
/// <param name="Prepare">Sets everything up for a run, and returns the work whose time is measured.</param>
/// <param name="CallsPerRun">How often a run calls the work. The result of the run is the mean time of a call.</param>
public sealed record Benchmark(string Name, double MaxMilliseconds, int CallsPerRun, Func<Action> Prepare)
{
    /// <summary>The most draw calls that any frame may need with a graphics card.</summary>
    public const int MaxDrawCalls = 60;

    /// <summary>Whether each run takes place in a new process. The result of such a run is the time of its longest call.</summary>
    public bool RunsInNewProcess { get; init; }

    /// <summary>Whether the work may allocate memory. Work that the game does in every frame must not.</summary>
    public bool AllowsAllocations { get; init; }
}
