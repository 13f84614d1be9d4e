namespace Proj_pavik;

/// <summary>The camera that looks along a map. The player moves it by dragging.</summary>
public sealed class MapCamera : Component
{
    private const float FarthestDepth = -2500;
    private const float MinPullDistance = 3;
    private const float PointerPixelsPerStep = 10;
    private const float PullSeconds = 0.5f;

    public float moveDisRate = 6.5f;

    /// <summary>The distance from the camera to the marker that it shows.</summary>
    public float Distance = 120;

    /// <summary>How much further than the last marker the player can drag the camera.</summary>
    public float OverdragDistance;

    /// <summary>Whether to write the position below each tap into the log. Developers copy it into the table with the markers of the map.</summary>
    public bool IsDebug;

    private Tween<float>? pullTween;
    private float targetDepth;
    private float lowerBound;
    private float upperBound;
    private float lastPointerY;

    public Camera Camera => GetComponent<Camera>()!;

    /// <param name="near">The depth of the first marker that the camera can stop at.</param>
    /// <param name="far">The depth of the last marker that the camera can stop at. Markers further along the map have a lower depth.</param>
    public void SetBounds(float near, float far) => (upperBound, lowerBound) = (near + Distance, MathF.Max(far + Distance, FarthestDepth));

    public void MoveInFrontOf(float depth)
    {
        pullTween?.Kill();
        targetDepth = MathF.Min(MathF.Max(depth + Distance, lowerBound), upperBound);
        Transform.LocalPosition = Transform.LocalPosition with { Z = targetDepth };
    }

    protected override void OnFrame()
    {
        if (Input.Touches is not [var touch, ..])
            return;
        var isPulled = touch.Phase != TouchPhase.Began && !Utils.IsClickOnUI();
        if (isPulled && MathF.Abs(touch.Position.Y - lastPointerY) <= MinPullDistance)
            return;
        if (isPulled)
            Pull(touch.Position.Y - lastPointerY);
        else if (IsDebug && touch.Phase == TouchPhase.Began && !Utils.IsClickOnUI())
            LogClickedPosition(touch.Position);
        lastPointerY = touch.Position.Y;
    }

    // Adds to the target of the movement that is under way. If it added to the camera's present position, the camera would lag behind the finger.
    private void Pull(float way)
    {
        targetDepth = MathF.Min(MathF.Max(targetDepth + way / PointerPixelsPerStep * moveDisRate, lowerBound - OverdragDistance), upperBound);
        pullTween?.Kill();
        pullTween = Transform.TweenLocalZ(targetDepth, PullSeconds).Ease(Easing.Linear);
    }

    private void LogClickedPosition(Vector2 pointer)
    {
        const int Stretch = 1500;
        const int Margin = 100;
        const int Height = 5;
        var (origin, direction) = Camera.ScreenToRay(pointer);
        if (Contacts.PickCollider(origin, direction, out var point, Camera.Far, Camera.LayerMask) is null)
            return;
        var depth = point.Z - Margin;
        Utils_Log.LogError($"位置：{new Vector3(point.X, Height, depth + ((int)depth / Stretch * Stretch))}");
    }
}
