namespace Pavik.Engine;

/// <summary>A point of a curve. A slope that is NaN follows from the curve's shape; an infinite one keeps the key's value until the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = float.NaN, float SlopeOut = float.NaN);
