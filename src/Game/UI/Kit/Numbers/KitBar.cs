namespace Proj_pavik;

/// <summary>A bar that fills: green once it is complete, red when there is too little.</summary>
public sealed class KitBar : Component
{
    private const float FillSeconds = 0.4f;

    public Image Filling = null!;
    public Sprite? Usual;
    public Sprite? Complete;
    public Sprite? TooLittle;

    private SlowSlider? slider;

    /// <param name="share">From 0 to 1.</param>
    /// <param name="isEnough">Off, it tells of danger, or of something that is asked for and not there.</param>
    public void Show(float share, bool isEnough = true, bool isAnimated = true)
    {
        Filling.Sprite = !isEnough ? TooLittle : share >= 1 ? Complete : Usual;
        // The slider would begin anew at the end, and this bar is to stay full.
        var shown = Math.Clamp(share, 0, isAnimated ? MathF.BitDecrement(1) : 1);
        (slider ??= new SlowSlider(FillSeconds, Filling)).StartEffectByImage(shown, isAnimated);
    }
}
