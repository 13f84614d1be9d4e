namespace Proj_pavik;

/// <summary>A progress bar. It is green when it is full, and red if there is too little of something.</summary>
public sealed class KitBar : Component
{
    private const float FillSeconds = 0.4f;

    public Image Filling = null!;
    public Sprite? UsualSprite;
    public Sprite? CompleteSprite;
    public Sprite? InsufficientSprite;

    private SlowSlider? slider;

    /// <param name="share">How much of the bar is filled, from 0 to 1.</param>
    /// <param name="isEnough">If false, the bar is red, because there is too little of something.</param>
    public void Show(float share, bool isEnough = true, bool isAnimated = true)
    {
        if (isEnough)
            Filling.Sprite = share >= 1 ? CompleteSprite : UsualSprite;
        else
            Filling.Sprite = InsufficientSprite;
        // At exactly 1 the slider would start again from 0, but this bar has to stay full.
        var shown = Math.Clamp(share, 0, isAnimated ? MathF.BitDecrement(1) : 1);
        (slider ??= new SlowSlider(FillSeconds, Filling)).StartEffectByImage(shown, isAnimated);
    }
}
