namespace Ferrox;

/// <summary>A deadline on the module clock, repeated calls, or repeated calls until a deadline.</summary>
internal sealed class ClockTimer(int id)
{
    private float curTime;

    public int Id { get; } = id;

    /// <summary>None for repeated calls without an end.</summary>
    public CompleteHandler? Complete { get; init; }

    /// <summary>In milliseconds of the module clock.</summary>
    public double Deadline { get; init; }

    public EveryHandle? Every { get; init; }

    /// <summary>How many units pass from one repeated call to the next.</summary>
    public int MaxTime { get; init; } = 1;

    public bool IsRemoved { get; set; }

    public void Count(float passedUnits, double now, int millisecondsPerUnit)
    {
        curTime += passedUnits;
        if (curTime < MaxTime)
            return;
        curTime = 0;
        var left = Complete is null || IsRemoved ? 0 : (int)((long)(Deadline - now) / millisecondsPerUnit);
        TimerCall.Make(Every!, (Id, left), static (callback, told) => callback(told.Id, told.left));
    }
}
