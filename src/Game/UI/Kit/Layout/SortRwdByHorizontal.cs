namespace Proj_pavik;

/// <summary>Places its children side by side, each directly after the one before.</summary>
public sealed class SortRwdByHorizontal : Component
{
    public Vector3 itemScale;
    public float spacing;

    /// <summary>The position of the next child.</summary>
    public Vector2 cursor;

    /// <summary>A factor for the width of each child.</summary>
    public float scaleRate;

    public void Init(Vector2 start, Vector3 scale, float spacing)
    {
        cursor = start;
        itemScale = scale;
        this.spacing = spacing;
        scaleRate = scale.X;
    }

    public void SetScaleRate(float rate) => scaleRate = rate;

    /// <summary>Places the children, starting where the last call has ended.</summary>
    /// <param name="direction">1 to place the children from left to right, -1 from right to left.</param>
    public void StartLayout(int direction)
    {
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
        {
            child.LocalScale = itemScale;
            child.LocalPosition = new Vector3(cursor, 0);
            cursor.X += (spacing + child.SceneObject.RectTransform.Rect.Width * scaleRate) * direction;
        }
    }
}
