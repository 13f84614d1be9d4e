namespace Pavik.Engine;

/// <summary>A child that a layout group places, with the sizes for which it asks.</summary>
internal struct LayoutChild
{
    public RectTransform Child;
    public Vector2 MinSize;
    public Vector2 PreferredSize;
    public Vector2 FlexibleSize;
}
