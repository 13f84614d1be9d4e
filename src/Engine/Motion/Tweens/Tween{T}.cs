namespace Pavik.Engine;

/// <summary>A tween of one value.</summary>
public abstract class Tween<T> : Tween
{
    private readonly Func<T, T, float, T> interpolate = Interpolation.GetFunction<T>();
    private readonly float seconds;
    private T startValue = default!;
    private bool hasStartValue;

    private protected Tween(T end, float seconds)
    {
        EndValue = end;
        this.seconds = seconds;
    }

    /// <summary>The value at the end. It can be changed at any time; the duration stays the same.</summary>
    public T EndValue { get; set; }

    private protected sealed override double SecondsPerPass => seconds;

    /// <summary>Starts from this value, which is shown at once, and not from the present one.</summary>
    public Tween<T> From(T value)
    {
        startValue = value;
        hasStartValue = true;
        WriteValue(value);
        return this;
    }

    private protected abstract T ReadValue();

    private protected abstract void WriteValue(T value);

    private protected sealed override void CaptureStartValues()
    {
        if (!hasStartValue)
            startValue = ReadValue();
    }

    private protected sealed override void ApplyProgress(float share) => WriteValue(share == 1 ? EndValue : interpolate(startValue, EndValue, share));

    private protected sealed override void ApplyStartState() => WriteValue(startValue);
}
