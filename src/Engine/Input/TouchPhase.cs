namespace Pavik.Engine;

/// <summary>What a touch did in this frame. In the frame in which it ends, a touch is listed for the last time.</summary>
public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,

    /// <summary>The system has cancelled the touch. This does not count as a release.</summary>
    Canceled = 4,
}
