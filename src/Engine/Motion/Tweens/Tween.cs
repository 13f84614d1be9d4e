namespace Pavik.Engine;

/// <summary>
/// Changes a value over time, by itself, from the frame in which it is made. It ends quietly when its target is destroyed; ending it again does no harm,
/// and a tween that has ended can be restarted as often as wanted.
/// </summary>
public abstract class Tween : IOperation
{
    internal const int Endless = int.MaxValue;

    private protected const double TimeTolerance = Clock.TimeTolerance;

    private double time;
    private int passIndex;
    private int resumeFrame;
    private bool hasBegun;

    private protected Tween() => Resume();

    public bool IsPlaying { get; private set; }

    /// <summary>True once it has finished, was killed or has lost its target.</summary>
    public bool IsDone { get; private set; }

    internal Easing Easing { get; set; } = Easing.QuadOut;

    internal float DelaySeconds { get; set; }

    internal int PassCount { get; set; } = 1;

    internal bool IsPingPong { get; set; }

    internal bool UsesUnscaledTime { get; set; }

    internal EngineObject? Owner { get; set; }

    internal Action? Stepped { get; set; }

    internal Action? Finished { get; set; }

    internal bool IsInTweenList { get; set; }

    /// <summary>The duration with the delay and all passes.</summary>
    internal double TotalSeconds => DelaySeconds + SecondsPerPass * (double)PassCount;

    /// <summary>Whether the target still exists; null when the tween has no target that could be destroyed.</summary>
    internal virtual bool? HasLivingTarget => Owner is null ? null : !Owner.IsDestroyed;

    private protected abstract double SecondsPerPass { get; }

    /// <summary>Changes a value from what it is when the tween begins to <paramref name="end"/>.</summary>
    public static Tween<T> To<T>(T end, float seconds, Func<T> read, Action<T> write)
        => To((read, write), end, seconds, static on => on.read(), static (on, value) => on.write(value));

    /// <summary>Changes a value of an object; the tween ends when the object is destroyed. With static lambdas, no closures are allocated.</summary>
    public static Tween<T> To<TTarget, T>(TTarget target, T end, float seconds, Func<TTarget, T> read, Action<TTarget, T> write)
        => new PropertyTween<TTarget, T>(target, end, seconds, read, write);

    /// <summary>Writes a value that runs from the start to the end; the start is written at once.</summary>
    public static Tween<T> Between<T>(T start, T end, float seconds, Action<T> write)
        => To(write, end, seconds, static _ => default!, static (on, value) => on(value)).From(start);

    /// <summary>Makes a call after some scaled seconds; to cancel the call, kill the tween.</summary>
    public static Tween CallAfter(float seconds, Action call) => new Sequence().AppendDelay(seconds).OnFinished(call);

    public void Pause() => IsPlaying = false;

    public void Resume()
    {
        if (IsPlaying || IsDone)
            return;
        IsPlaying = true;
        resumeFrame = Time.FrameNumber;
        Runtime.Current.MotionSystem.Tweens.Add(this);
    }

    /// <summary>Goes back to the first start value and runs again, delay included.</summary>
    public void Restart()
    {
        Kill();
        if (HasLivingTarget == false)
            return;
        Rewind();
        Resume();
    }

    /// <summary>Ends the tween where it is, without making the calls set by OnFinished.</summary>
    public void Kill()
    {
        IsPlaying = false;
        IsDone = true;
    }

    /// <summary>Goes to the end at once and makes the calls set by OnFinished; an endless tween just stops.</summary>
    public void Complete()
    {
        if (IsDone)
            return;
        if (PassCount == Endless || HasLivingTarget == false)
            Kill();
        else
            SeekTo(TotalSeconds);
    }

    internal void RunFrame(Clock clock)
    {
        if (HasLivingTarget == false)
            Kill();
        else if (resumeFrame == clock.FrameNumber)
            SeekTo(time);
        else
            SeekTo(time + (UsesUnscaledTime ? clock.UnscaledDelta : clock.Delta));
    }

    /// <summary>Shows the state at a time counted from the start of the delay.</summary>
    internal void SeekTo(double newTime)
    {
        time = newTime;
        if (!hasBegun && time < DelaySeconds - TimeTolerance)
            return;
        try
        {
            if (!hasBegun)
            {
                hasBegun = true;
                CaptureStartValues();
            }

            IsDone = false;
            var isOver = ApplyStateAt(Math.Max(0, time - DelaySeconds));
            Stepped?.Invoke();
            // The handlers called above may have killed or restarted this tween.
            if (!isOver || IsDone || time != newTime)
                return;
            Kill();
            Finished?.Invoke();
        }
        catch (Exception failure)
        {
            Kill();
            Log.Exception(failure, Owner is null ? "a tween" : $"a tween of {Owner}");
        }
    }

    internal void Rewind()
    {
        if (hasBegun)
            ApplyStartState();
        time = 0;
        passIndex = 0;
        IsDone = false;
    }

    /// <summary>Remembers the values from which the tween starts.</summary>
    private protected virtual void CaptureStartValues() { }

    /// <summary>Writes the value at this share of the way: 0 is the start, 1 the end, and some easings go beyond.</summary>
    private protected abstract void ApplyProgress(float share);

    private protected abstract void ApplyStartState();

    private bool ApplyStateAt(double running)
    {
        var isOver = SecondsPerPass <= 0 || (PassCount != Endless && running >= SecondsPerPass * PassCount - TimeTolerance);
        var nowPass = passIndex;
        if (!isOver)
            nowPass = (int)(running / SecondsPerPass);
        else if (PassCount != Endless)
            nowPass = PassCount - 1;
        for (; passIndex < nowPass; passIndex++)
        {
            ApplyEasedProgress(1);
            if (!IsPingPong)
                ApplyStartState();
        }

        passIndex = nowPass;
        ApplyEasedProgress(isOver ? 1 : (float)(running / SecondsPerPass - passIndex));
        return isOver;
    }

    private void ApplyEasedProgress(float share) => ApplyProgress(Easing.Apply(IsPingPong && passIndex % 2 == 1 ? 1 - share : share));
}
