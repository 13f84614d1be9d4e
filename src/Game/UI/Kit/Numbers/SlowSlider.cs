namespace Proj_pavik;

/// <summary>Lets a bar fill up to its new state; one that reaches its end begins anew with the rest.</summary>
public sealed class SlowSlider(float seconds, Image bar)
{
    private Tween? filling;

    /// <param name="progress">In whole bars.</param>
    public void StartEffectByImage(float progress, bool isAnimated)
    {
        filling?.Kill();
        filling = null;
        if (bar.FillAmount == progress)
            return;
        if (isAnimated)
            filling = Tween.To(bar, Math.Min(progress, 1), seconds, static on => on.FillAmount, static (on, value) => on.FillAmount = value)
                .Ease(Easing.SineIn).OnFinished(() => Finish(progress));
        else
            bar.FillAmount = progress;
    }

    private void Finish(float progress)
    {
        filling = null;
        if (progress < 1)
            return;
        bar.FillAmount = 0;
        StartEffectByImage(progress - 1, isAnimated: true);
    }
}
