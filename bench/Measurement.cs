namespace Pavik.Bench;

/// <summary>One figure to watch: what is measured, the most it may take and how to take it once.</summary>
/// <param name="Prepare">Makes a fresh situation and returns the work to time; the result is in milliseconds a call.</param>
/// <param name="Frames">Calls a run; the run counts with their mean.</param>
public sealed record Measurement(string Name, double MostMilliseconds, int Frames, Func<Action> Prepare);
