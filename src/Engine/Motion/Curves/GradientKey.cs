namespace Pavik.Engine;

/// <summary>A colour at its place in a gradient.</summary>
public readonly record struct GradientKey(float Time, Color Color);
