namespace Pavik.Bench;

/// <summary>One figure to watch: what is measured, the most it may take and how to take it once.</summary>
/// <param name="Prepare">Makes a fresh situation and returns the work to time; the result is in milliseconds a call.</param>
/// <param name="Frames">Calls a run; the run counts with their mean.</param>
public sealed record Measurement(string Name, double MostMilliseconds, int Frames, Func<Action> Prepare)
{
    /// <summary>Of any frame, with a graphics card.</summary>
    public const int MostDraws = 60;

    /// <summary>Taken in processes of its own that have done nothing else; there the longest call counts.</summary>
    public bool IsCold { get; init; }

    /// <summary>Play in its steady state makes none.</summary>
    public bool MakesGarbage { get; init; }
}
