namespace Proj_pavik;

/// <summary>Places its children side by side, each as far on as the one before is wide.</summary>
public sealed class SortRwdByHorizontal : Component
{
    public Vector3 itemScale;
    public float spacing;

    /// <summary>Where the next child goes.</summary>
    public Vector2 cursor;

    /// <summary>Times the width of each child.</summary>
    public float scaleRate;

    public void Init(Vector2 start, Vector3 scale, float spacing) => (cursor, itemScale, this.spacing, scaleRate) = (start, scale, spacing, scale.X);

    public void SetScaleRate(float rate) => scaleRate = rate;

    /// <summary>Goes on where the last call has ended.</summary>
    /// <param name="direction">1 to the right, -1 to the left.</param>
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
