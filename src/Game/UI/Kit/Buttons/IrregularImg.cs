namespace Proj_pavik;

/// <summary>Lets clicks through where the picture of the button below it is clear.</summary>
public sealed class IrregularImg : Component
{
    private const float LeastAlpha = 0.1f;

    protected override void OnStarted()
        => GetComponentInChildren<Button>()?.GetComponent<Image>()?.AlphaHitThreshold = LeastAlpha;
}
