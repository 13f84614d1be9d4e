namespace Pavik.Gallery;

/// <summary>How often a clip began in a mix, and its highest sample there.</summary>
internal readonly record struct ClipUse(int PlayCount, float Peak)
{
    public ClipUse AddPlay() => this with { PlayCount = PlayCount + 1 };

    public ClipUse RaisePeak(float peak) => this with { Peak = MathF.Max(Peak, peak) };
}
