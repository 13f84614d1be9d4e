namespace Proj_pavik;

/// <summary>Scales its object by the ratio between the size of the canvas and the size that it was designed for.</summary>
public sealed class AutoScaleFollowCanvas : Component
{
    private static readonly Vector2 DesignSize = new(1080, 1920);

    /// <summary>Whether the object follows the nearest canvas above it, instead of the common canvas of all windows.</summary>
    public bool FindNear;

    /// <summary>Whether the height decides instead of the width.</summary>
    public bool FollowHeight;

    protected override void OnCreated()
    {
        if (CanvasSize.Find(this, FindNear) is { } size)
            Transform.LocalScale = new Vector3(FollowHeight ? size.Y / DesignSize.Y : size.X / DesignSize.X);
    }
}
