namespace Pavik.Engine;

/// <summary>What a routine yields, or an asynchronous method awaits, to go on later; a routine that yields null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>After this frame's late calls, or the next frame's when they are over.</summary>
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>In scaled seconds; even 0 waits for a later frame.</summary>
    public static Wait Seconds(float seconds) => new SecondsWait(Time.PreciseNow + seconds - Clock.Rounding);

    /// <summary>In seconds that neither a pause nor the time scale touches.</summary>
    public static Wait RealSeconds(float seconds) => new RealSecondsWait(Runtime.Current.Clock.Unscaled + seconds - Clock.Rounding);

    /// <summary>For a routine that does something again and again: it yields this one each time, which leaves no garbage.</summary>
    public static Wait EveryRealSeconds(float seconds) => new RepeatedWait(seconds);

    /// <summary>Tested once a frame, the first time on the next.</summary>
    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    internal abstract bool IsOver { get; }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class SecondsWait(double due) : Wait
    {
        internal override bool IsOver => Time.PreciseNow >= due;
    }

    private sealed class RealSecondsWait(double due) : Wait
    {
        internal override bool IsOver => Runtime.Current.Clock.Unscaled >= due;
    }

    private sealed class RepeatedWait(float seconds) : Wait
    {
        private double due = Runtime.Current.Clock.Unscaled + seconds - Clock.Rounding;

        internal override bool IsOver
        {
            get
            {
                var now = Runtime.Current.Clock.Unscaled;
                if (now < due)
                    return false;
                // The next time begins at once.
                due = now + seconds - Clock.Rounding;
                return true;
            }
        }
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
