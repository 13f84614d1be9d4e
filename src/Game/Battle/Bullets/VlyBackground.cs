namespace Proj_pavik;

/// <summary>Lets the picture behind the battle pass by.</summary>
public sealed class VlyBackground : Component
{
    /// <summary>How fast, over the seconds since the battle was loaded; the last value stays.</summary>
    public Curve AnimationCurve = new();
}
