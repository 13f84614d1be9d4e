namespace Proj_pavik;

/// <summary>A timer that reports again and again when its time has passed, but at most once in a frame.</summary>
internal struct IntervalTimer
{
    public float Seconds;
    public float ElapsedSeconds;

    public bool Tick(float elapsed)
    {
        ElapsedSeconds += elapsed;
        // While the game is paused (elapsed is 0), no interval may end, not even one of 0 seconds.
        if (elapsed <= 0 || ElapsedSeconds <= Seconds)
            return false;
        ElapsedSeconds -= Seconds;
        return true;
    }
}
