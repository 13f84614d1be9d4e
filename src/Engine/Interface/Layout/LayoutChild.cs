namespace Pavik.Engine;

/// <summary>A child that a group places, with its wishes for width and height.</summary>
internal struct LayoutChild
{
    public RectTransform Child;
    public Vector2 Min;
    public Vector2 Preferred;
    public Vector2 Flexible;
}
