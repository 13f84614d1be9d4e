namespace Proj_pavik;

/// <summary>Scales its object as much as the canvas differs from the design.</summary>
public sealed class AutoScaleFollowCanvas : Component
{
    private static readonly Vector2 Design = new(1080, 1920);

    /// <summary>Follows the next canvas above, not the one of all windows.</summary>
    public bool FindNear;

    /// <summary>Goes by the height in place of the width.</summary>
    public bool FollowHeight;

    protected override void OnCreated()
    {
        if (CanvasSize.Find(this, FindNear) is { } size)
            Transform.LocalScale = new Vector3(FollowHeight ? size.Y / Design.Y : size.X / Design.X);
    }
}
