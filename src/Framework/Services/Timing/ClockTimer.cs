namespace Ferrox;

/// <summary>A timer that follows the clock of <see cref="TimeModule"/>. It has a deadline, repeated calls, or both.</summary>
internal sealed class ClockTimer(int id)
{
    private float elapsedUnits;

    public int Id { get; } = id;

    /// <summary>Called at the deadline; null for repeated calls without an end.</summary>
    public CompleteHandler? CompleteCallback { get; init; }

    /// <summary>The deadline in milliseconds, on the clock of <see cref="TimeModule"/>.</summary>
    public double Deadline { get; init; }

    public EveryHandle? IntervalCallback { get; init; }

    /// <summary>How many units there are between two repeated calls.</summary>
    public int IntervalUnits { get; init; } = 1;

    public bool IsRemoved { get; set; }

    public void Advance(float passedUnits, double now, int millisecondsPerUnit)
    {
        elapsedUnits += passedUnits;
        if (elapsedUnits < IntervalUnits)
            return;
        elapsedUnits = 0;
        var left = CompleteCallback is null || IsRemoved ? 0 : (int)((long)(Deadline - now) / millisecondsPerUnit);
        TimerCall.InvokeSafely(IntervalCallback!, (Id, left), static (callback, told) => callback(told.Id, told.left));
    }
}
