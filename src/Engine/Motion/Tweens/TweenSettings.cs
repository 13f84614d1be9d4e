namespace Pavik.Engine;

/// <summary>What can be said about a tween while it is being made, one after the other.</summary>
public static class TweenSettings
{
    public static TTween Ease<TTween>(this TTween tween, Easing easing) where TTween : Tween
    {
        tween.Easing = easing;
        return tween;
    }

    /// <summary>Waits before it begins.</summary>
    public static TTween Delay<TTween>(this TTween tween, float seconds) where TTween : Tween
    {
        tween.DelaySeconds = seconds;
        return tween;
    }

    /// <summary>Runs several times, without an end unless told how often, each time from the start or back and forth.</summary>
    public static TTween Loop<TTween>(this TTween tween, int times = Tween.Endless, bool backAndForth = false) where TTween : Tween
    {
        tween.Passes = Math.Max(1, times);
        tween.TurnsBack = backAndForth;
        return tween;
    }

    /// <summary>Runs on real time, also while the game is paused or slowed down.</summary>
    public static TTween Unscaled<TTween>(this TTween tween) where TTween : Tween
    {
        tween.IsUnscaled = true;
        return tween;
    }

    /// <summary>Ends quietly with this object or component too; short forms know their target already.</summary>
    public static TTween EndWith<TTween>(this TTween tween, EngineObject owner) where TTween : Tween
    {
        tween.Owner = owner;
        return tween;
    }

    /// <summary>Is called after each change.</summary>
    public static TTween OnStep<TTween>(this TTween tween, Action call) where TTween : Tween
    {
        tween.Stepped += call;
        return tween;
    }

    /// <summary>Is called when the end is reached, not when the tween is killed or its target is gone.</summary>
    public static TTween OnFinished<TTween>(this TTween tween, Action call) where TTween : Tween
    {
        tween.Finished += call;
        return tween;
    }
}
