namespace Pavik.Engine;

/// <summary>A child that a layout group places, with the sizes for which it asks.</summary>
internal struct LayoutChild
{
    public RectTransform Child;
    public Vector2 Min;
    public Vector2 Preferred;
    public Vector2 Flexible;
}
