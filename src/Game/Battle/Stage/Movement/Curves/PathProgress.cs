namespace Proj_pavik;

/// <summary>How far an object has come on its path, from 0 to 1.</summary>
/// <param name="duration">How many seconds the whole path takes.</param>
public struct PathProgress(float duration, SplineWalkerMode mode)
{
    private bool isGoingBack;

    public float Value { get; private set; }

    /// <summary>How far the object has come on its present way, forward or back, from 0 to 1.</summary>
    public readonly float CurrentPassProgress => isGoingBack ? 1 - Value : Value;

    public void Advance(float elapsed)
    {
        // In one frame, the object flies the whole path once at most, even if the frame took longer.
        var step = Math.Min(elapsed / duration, 1);
        if (isGoingBack)
        {
            Value -= step;
            if (Value < 0)
            {
                Value = -Value;
                isGoingBack = false;
            }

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
                Value = 2 - Value;
                isGoingBack = true;
                break;
            default:
                Value = 1;
                break;
        }
    }
}
