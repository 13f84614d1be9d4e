namespace Pavik.Gallery;

/// <summary>How often a clip began in a mix, and its highest sample there.</summary>
internal readonly record struct ClipUse(int Times, float Peak)
{
    public ClipUse AddStart() => this with { Times = Times + 1 };

    public ClipUse Reach(float peak) => this with { Peak = MathF.Max(Peak, peak) };
}
