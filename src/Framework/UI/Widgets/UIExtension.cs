namespace Ferrox;

/// <content>Small helper methods for parts of the interface.</content>
public static partial class UIExtension
{
    private const float MinClickableAlpha = 0.3f;

    /// <summary>Lets clicks pass through the transparent parts of the button's picture.</summary>
    public static void AlphaUnClick(this Button button)
    {
        if (GetButtonImage(button) is { } image)
            image.AlphaHitThreshold = MinClickableAlpha;
    }

    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);

    /// <summary>Disposes of all cells and clears the list.</summary>
    public static void Dispose<T>(this List<T> items) where T : BaseItem
    {
        foreach (var item in items)
            item.Dispose();
        items.Clear();
    }

    /// <summary>The direct children, in their order.</summary>
    public static List<Transform> GetChildrenTransform(this SceneObject target)
    {
        var children = new List<Transform>(target.Transform.ChildCount);
        for (var child = target.Transform.FirstChild; child is not null; child = child.NextSibling)
            children.Add(child);
        return children;
    }

    /// <summary>Sets the default font if the text does not have a font.</summary>
    public static void SetDefultFont(this Text text) => text.Font ??= PackedAssets.Load<Font>("Font/SIMHEI");

    /// <summary>The rectangle's corners on the screen: upper left, lower left, upper right, lower right.</summary>
    /// <remarks>The rectangle is taken as centred on the transform's origin, whatever its pivot is.</remarks>
    public static Vector2[] GetRect4ScreenPointPoint(this RectTransform target, Camera camera)
    {
        var (x, y) = (target.Rect.Width / 2, target.Rect.Height / 2);
        return Array.ConvertAll<Vector2, Vector2>([new(-x, y), new(-x, -y), new(x, y), new(x, -y)], corner =>
        {
            var seen = camera.WorldToScreen(target.ToWorldPoint(new Vector3(corner, 0)) with { Z = 0 });
            return new Vector2(seen.X, seen.Y);
        });
    }
}
