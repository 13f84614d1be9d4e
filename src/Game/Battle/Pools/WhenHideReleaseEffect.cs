namespace Proj_pavik;

/// <summary>An effect that returns to its pool at the end of the frame in which it, or an object above it, was hidden.</summary>
public sealed class WhenHideReleaseEffect : EffectPoolObject
{
    protected override void OnDisabled()
    {
        if (!GetPoolState())
            Release(0);
    }
}
