namespace Pavik.Engine;

/// <summary>A flat quad in the space of its object.</summary>
internal readonly record struct LocalQuad(Rect Area, Vector2 UvMin, Vector2 UvMax, uint Color);
