namespace Pavik.Engine;

/// <summary>A sprite of a built atlas; its area lies on one of the atlas's pages.</summary>
internal sealed record SpriteData(string Name, int PageIndex, Rect Area, Vector2 Pivot, float PixelsPerUnit, Vector4 Border);
