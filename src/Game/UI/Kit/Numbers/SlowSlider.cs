namespace Proj_pavik;

/// <summary>Fills a bar slowly up to its new value. When the bar is full, it starts again from 0 with the rest, for instance after a new level.</summary>
public sealed class SlowSlider(float seconds, Image bar)
{
    private Tween? fillTween;

    /// <param name="progress">The new value, where 1 is a full bar; it can be higher if the bar has to be filled several times.</param>
    public void StartEffectByImage(float progress, bool isAnimated)
    {
        fillTween?.Kill();
        fillTween = null;
        if (bar.FillAmount == progress)
            return;
        if (isAnimated)
            fillTween = Tween.To(bar, Math.Min(progress, 1), seconds, static on => on.FillAmount, static (on, value) => on.FillAmount = value)
                .Ease(Easing.SineIn).OnFinished(() => OnFillFinished(progress));
        else
            bar.FillAmount = progress;
    }

    private void OnFillFinished(float progress)
    {
        fillTween = null;
        if (progress < 1)
            return;
        bar.FillAmount = 0;
        StartEffectByImage(progress - 1, isAnimated: true);
    }
}
