namespace Proj_pavik;

/// <summary>Scales a picture until it is as wide, or as high, as the canvas.</summary>
public sealed class AutoScaleImageFollowCanvas : Component
{
    /// <inheritdoc cref="AutoScaleFollowCanvas.FindNear"/>
    public bool FindNear;

    /// <inheritdoc cref="AutoScaleFollowCanvas.FollowHeight"/>
    public bool FollowHeight;

    protected override void OnCreated()
    {
        var own = SceneObject.RectTransform.Rect.Size;
        if (CanvasSize.Find(this, FindNear) is { } size)
            Transform.LocalScale = new Vector3(FollowHeight ? size.Y / own.Y : size.X / own.X);
    }
}
