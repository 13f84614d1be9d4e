namespace Pavik.Engine;

/// <summary>Settings for a new tween; the calls can be chained.</summary>
public static class TweenExtensions
{
    public static TTween Ease<TTween>(this TTween tween, Easing easing) where TTween : Tween
    {
        tween.Easing = easing;
        return tween;
    }

    /// <summary>Lets the tween wait before it begins.</summary>
    public static TTween Delay<TTween>(this TTween tween, float seconds) where TTween : Tween
    {
        tween.DelaySeconds = seconds;
        return tween;
    }

    /// <summary>Repeats the tween, endlessly unless <paramref name="times"/> is given; each time from the start, or back and forth.</summary>
    public static TTween Loop<TTween>(this TTween tween, int times = Tween.Endless, bool backAndForth = false) where TTween : Tween
    {
        tween.PassCount = Math.Max(1, times);
        tween.IsPingPong = backAndForth;
        return tween;
    }

    /// <summary>Lets the tween run on real time, also while the game is paused or slowed down.</summary>
    public static TTween UseUnscaledTime<TTween>(this TTween tween) where TTween : Tween
    {
        tween.UsesUnscaledTime = true;
        return tween;
    }

    /// <summary>Ends the tween quietly when this object or component is destroyed; short forms such as TweenPosition do so for their target already.</summary>
    public static TTween EndWhenDestroyed<TTween>(this TTween tween, EngineObject owner) where TTween : Tween
    {
        tween.Owner = owner;
        return tween;
    }

    /// <summary>Sets a call to make after each change of the value.</summary>
    public static TTween OnStep<TTween>(this TTween tween, Action call) where TTween : Tween
    {
        tween.Stepped += call;
        return tween;
    }

    /// <summary>Sets a call to make when the end is reached, but not when the tween is killed or its target is gone.</summary>
    public static TTween OnFinished<TTween>(this TTween tween, Action call) where TTween : Tween
    {
        tween.Finished += call;
        return tween;
    }
}
