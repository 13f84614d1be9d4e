namespace Proj_pavik;

/// <summary>Tells when some time has passed, again and again, but once a frame at most.</summary>
internal struct Interval
{
    public float Seconds;
    public float Waited;

    public bool HasPassed(float elapsed)
    {
        Waited += elapsed;
        // Nothing happens while the game stands still, however short the time is.
        if (elapsed <= 0 || Waited <= Seconds)
            return false;
        Waited -= Seconds;
        return true;
    }
}
