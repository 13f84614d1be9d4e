namespace Pavik.Engine;

/// <summary>The bounding box of a shape: an upright rectangle around it.</summary>
internal readonly record struct BoundingBox(Vector2 Min, Vector2 Max)
{
    /// <summary>A box that covers the shape both before and after it moves by this step.</summary>
    public BoundingBox Swept(Vector2 step) => new(Vector2.Min(Min, Min + step), Vector2.Max(Max, Max + step));

    public bool Touches(in BoundingBox other) => Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y;
}
