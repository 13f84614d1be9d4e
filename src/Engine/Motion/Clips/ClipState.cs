namespace Pavik.Engine;

/// <summary>How far a clip has played on one object, and how fast it runs there.</summary>
public sealed class ClipState
{
    private readonly AnimationClip clip;
    private readonly Transform root;
    private BoundClip? boundClip;

    internal ClipState(AnimationClip clip, Transform root)
    {
        this.clip = clip;
        this.root = root;
        Length = clip.Length;
    }

    public string Name => clip.Name;

    /// <summary>The length in seconds, at speed 1.</summary>
    public float Length { get; }

    /// <summary>Seconds into the clip; also where it starts when it is played next.</summary>
    public float Time { get; set; }

    /// <summary>How fast the clip runs; below 0 it runs backwards.</summary>
    public float Speed { get; set; } = 1;

    internal void ApplyCurrentTime()
    {
        boundClip ??= new BoundClip(clip, root);
        boundClip.ApplyAtTime(clip.Wrap.WrapTime(Time, Length));
    }

    /// <summary>Advances the clip; returns false if the clip has ended. It can then be started again.</summary>
    internal bool Advance(float seconds)
    {
        var before = Time;
        var after = before + seconds * Speed;
        var isOver = clip.Wrap == WrapMode.Once && (Speed < 0 ? after <= 0 : after >= Length);
        Time = after;
        ApplyCurrentTime();
        var round = clip.Wrap == WrapMode.PingPong ? Length * 2 : Length;
        if (isOver)
            Time = 0;
        else if (clip.Wrap != WrapMode.Once && round > 0)
            Time -= MathF.Floor(Time / round) * round;

        foreach (var notice in clip.Events)
        {
            var next = notice.Time;
            if (clip.Wrap != WrapMode.Once && next < before && round > 0)
                next += round;
            if (next >= before && (next < after || (isOver && next <= after)))
                root.SceneObject.CallOnComponents(notice.MethodName, notice.Argument);
        }

        return !isOver;
    }
}
