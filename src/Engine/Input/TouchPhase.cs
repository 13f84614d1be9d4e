namespace Pavik.Engine;

/// <summary>What a touch did in this frame; one that is over is listed for that last frame.</summary>
public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,

    /// <summary>Taken away by the system; it does not count as a release.</summary>
    Canceled = 4,
}
