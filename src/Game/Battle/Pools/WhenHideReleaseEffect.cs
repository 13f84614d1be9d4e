namespace Proj_pavik;

/// <summary>An effect that goes back at the end of the frame in which it, or what it hangs on, was hidden.</summary>
public sealed class WhenHideReleaseEffect : EffectPoolObject
{
    protected override void OnDisabled()
    {
        if (!GetPoolState())
            Release(0);
    }
}
