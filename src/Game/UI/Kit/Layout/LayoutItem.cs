namespace Proj_pavik;

/// <summary>Arranges its visible children in a grid of equal cells, and adapts its own height to them.</summary>
public sealed class LayoutItem : Component
{
    public float leftPadding;
    public float upPadding;
    public Vector2 spacing;
    public Vector2 itemSize;
    public int Column = 1;

    /// <summary>The height that the last layout gave the object.</summary>
    public float ContentSizeY { get; private set; }

    public void StartLayOut()
    {
        var place = 0;
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
        {
            if (!child.SceneObject.ActiveInHierarchy || child is not RectTransform cell)
                continue;
            cell.AnchorMin = cell.AnchorMax = Vector2.UnitY;
            cell.AnchoredPosition = GetItemPos(place++);
        }

        ContentSizeY = SceneObject.RectTransform.Height = TryGetContentSizeY(place);
    }

    /// <summary>Returns the height that this number of cells would need.</summary>
    public float TryGetContentSizeY(int count) => upPadding + (itemSize.Y + spacing.Y) * ((count + Column - 1) / Column);

    /// <summary>Returns the position of the middle of a cell, measured from the upper left corner.</summary>
    public Vector2 GetItemPos(int index)
    {
        var (row, column) = Math.DivRem(index, Column);
        return new Vector2(leftPadding, -upPadding) + (itemSize * 0.5f + (itemSize + spacing) * new Vector2(column, row)) * new Vector2(1, -1);
    }
}
