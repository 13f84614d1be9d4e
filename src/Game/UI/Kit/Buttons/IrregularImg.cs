namespace Proj_pavik;

/// <summary>Makes a button ignore clicks on the transparent parts of its picture.</summary>
public sealed class IrregularImg : Component
{
    private const float MinAlpha = 0.1f;

    protected override void OnStarted()
        => GetComponentInChildren<Button>()?.GetComponent<Image>()?.AlphaHitThreshold = MinAlpha;
}
