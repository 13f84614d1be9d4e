namespace Pavik.Engine;

/// <summary>A point of a curve. If a slope is NaN, it is calculated from the curve's shape; if it is infinite, the curve keeps the key's value until the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = float.NaN, float SlopeOut = float.NaN);
