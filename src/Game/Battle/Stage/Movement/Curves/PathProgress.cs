namespace Proj_pavik;

/// <summary>How far something has come on a path, from 0 to 1.</summary>
/// <param name="duration">Seconds from end to end.</param>
public struct PathProgress(float duration, SplineWalkerMode mode)
{
    private bool isGoingBack;

    public float Value { get; private set; }

    /// <summary>The share of the present way, there or back.</summary>
    public readonly float OfThisWay => isGoingBack ? 1 - Value : Value;

    public void Advance(float elapsed)
    {
        // More than one pass in a frame ends like one.
        var step = Math.Min(elapsed / duration, 1);
        if (isGoingBack)
        {
            Value -= step;
            if (Value < 0)
                (Value, isGoingBack) = (-Value, false);
            return;
        }

        Value += step;
        if (Value <= 1)
            return;
        switch (mode)
        {
            case SplineWalkerMode.Loop:
                Value -= 1;
                break;
            case SplineWalkerMode.PingPong:
                (Value, isGoingBack) = (2 - Value, true);
                break;
            default:
                Value = 1;
                break;
        }
    }
}
