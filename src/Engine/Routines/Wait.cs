namespace Pavik.Engine;

/// <summary>What a routine yields, or an asynchronous method awaits, to go on later; a routine that yields null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Waits until the late calls of this frame are over, or those of the next frame if that has happened already.</summary>
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>Waits so many scaled seconds; even 0 waits for a later frame.</summary>
    public static Wait Seconds(float seconds) => new SecondsWait(Time.PreciseScaledSeconds + seconds - Clock.TimeTolerance);

    /// <summary>Waits so many real seconds, which neither a pause nor the time scale changes.</summary>
    public static Wait RealSeconds(float seconds) => new RealSecondsWait(Runtime.Current.Clock.UnscaledTime + seconds - Clock.TimeTolerance);

    /// <summary>Waits so many real seconds, again and again: a routine can yield the same object each time, which allocates no memory.</summary>
    public static Wait EveryRealSeconds(float seconds) => new RepeatedWait(seconds);

    /// <summary>Waits until the condition is true. It is tested once in each frame, beginning with the next one.</summary>
    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    internal abstract bool IsOver { get; }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class SecondsWait(double due) : Wait
    {
        internal override bool IsOver => Time.PreciseScaledSeconds >= due;
    }

    private sealed class RealSecondsWait(double due) : Wait
    {
        internal override bool IsOver => Runtime.Current.Clock.UnscaledTime >= due;
    }

    private sealed class RepeatedWait(float seconds) : Wait
    {
        private double dueTime = Runtime.Current.Clock.UnscaledTime + seconds - Clock.TimeTolerance;

        internal override bool IsOver
        {
            get
            {
                var now = Runtime.Current.Clock.UnscaledTime;
                if (now < dueTime)
                    return false;
                // The routine will yield this object again, so the next wait starts now.
                dueTime = now + seconds - Clock.TimeTolerance;
                return true;
            }
        }
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
