namespace Pavik.Engine;

/// <summary>Tweens, waits and calls on one time line, run as one tween; it goes on while any of its tweens has a living target.</summary>
public sealed class Sequence : Tween
{
    // Sorted by their start times.
    private readonly List<Part> parts = [];
    private double lengthSeconds;
    private double lastStart;
    private double appliedTime = -1;

    public Sequence() => Easing = Easing.Linear;

    internal override bool? HasLivingTarget
    {
        get
        {
            var answer = base.HasLivingTarget;
            if (answer is not null)
                return answer;
            foreach (var part in parts)
            {
                if (part.Tween.HasLivingTarget is not { } isAlive)
                    continue;
                if (isAlive)
                    return true;
                answer = false;
            }

            return answer;
        }
    }

    private protected override double SecondsPerPass => lengthSeconds;

    /// <summary>Adds a tween that starts when everything before it is over.</summary>
    public Sequence Append(Tween tween) => Add(lengthSeconds, tween);

    /// <summary>Adds a tween that starts together with the one added last.</summary>
    public Sequence Join(Tween tween) => Add(lastStart, tween);

    /// <summary>Adds a tween that starts at this time, in seconds.</summary>
    public Sequence Insert(float start, Tween tween) => Add(start, tween);

    public Sequence AppendDelay(float length)
    {
        lengthSeconds += length;
        return this;
    }

    /// <summary>Adds a call that is made when everything before it is over.</summary>
    public Sequence AppendCall(Action call) => Append(new Sequence().OnFinished(call));

    private protected override void ApplyProgress(float share)
    {
        var now = share * lengthSeconds;
        if (now >= appliedTime)
            PlayForwardTo(now);
        else
            PlayBackwardTo(now);
        appliedTime = now;
    }

    private protected override void ApplyStartState()
    {
        PlayBackwardTo(-1);
        appliedTime = -1;
    }

    private Sequence Add(double start, Tween tween)
    {
        tween.Pause();
        lastStart = start;
        lengthSeconds = Math.Max(lengthSeconds, start + tween.TotalSeconds);
        parts.Insert(parts.FindLastIndex(part => part.Start <= start) + 1, new Part(start, tween));
        return this;
    }

    private void PlayForwardTo(double now)
    {
        for (var i = 0; i < parts.Count && parts[i].Start <= now + TimeTolerance; i++)
            if (!parts[i].Tween.IsDone && parts[i].Tween.HasLivingTarget != false)
                parts[i].Tween.SeekTo(now - parts[i].Start);
    }

    // The last tweens go back first: if several change the same value, the earliest one must set it last.
    private void PlayBackwardTo(double now)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            var (start, tween) = parts[i];
            if (start > appliedTime + TimeTolerance || tween.HasLivingTarget == false)
                continue;
            if (start > now)
                tween.Rewind();
            else if (now - start < tween.TotalSeconds - TimeTolerance)
                tween.SeekTo(now - start);
        }
    }

    private readonly record struct Part(double Start, Tween Tween);
}
