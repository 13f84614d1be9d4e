namespace Proj_pavik;

/// <summary>Scrolls a row until the selected item is visible.</summary>
public sealed class LocateScrollViewByPos : Component
{
    private const float ScrollSeconds = 0.3f;

    /// <summary>The number of items that are visible at the same time.</summary>
    public int showLineCount = 5;

    public RectTransform content = null!;
    public float itemSizeX;
    public float spacing;

    private Transform[] items = [];

    public void InitScrollView(Transform[] items) => this.items = items;

    public void MoveToTarget(int n)
    {
        // The position of the item, measured from the centre of the visible area.
        var place = items[n].LocalPosition.X - ((content.Parent as RectTransform)?.Rect.Center.X ?? 0);
        var offset = place + content.LocalPosition.X;
        var farthest = (itemSizeX + spacing) * (showLineCount - 1) / 2;
        if (MathF.Abs(offset) > farthest)
            content.TweenLocalPosition(content.LocalPosition with { X = MathF.CopySign(farthest, offset) - place }, ScrollSeconds).EndWhenDestroyed(this);
    }
}
