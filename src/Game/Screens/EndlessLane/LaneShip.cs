namespace Proj_pavik;

/// <summary>The player's ship on the endless lane: it carries the light from the last lamp that burns towards the next.</summary>
public sealed class LaneShip : Component
{
    private const float Way = 0.52f;
    private const float FlightSeconds = 1.4f;

    // From where it comes when no lamp burns yet.
    private static readonly Vector3 Outside = new(16, 0, 30);

    public LargeDrawing Body = null!;

    /// <param name="from">The last lamp that burns, if there is one.</param>
    /// <param name="to">The next one; without it nothing is seen of the ship.</param>
    public void Fly(Vector3? from, Vector3? to, Camera camera)
    {
        SceneObject.SetActive(to is not null);
        if (to is not { } end)
            return;
        Body.ShowOwnShip();
        var start = from ?? end + Outside;
        Transform.LocalPosition = start;
        Transform.Rotation = camera.Transform.Rotation * Rotations.AboutZ(FindHeading(start, end, camera));
        Transform.TweenLocalPosition(Vector3.Lerp(start, end, Way), FlightSeconds).Ease(Easing.QuadOut);
    }

    // On the screen, where the ship's bow points up by itself.
    private float FindHeading(Vector3 start, Vector3 end, Camera camera)
    {
        var map = Transform.Parent!.Position;
        var way = camera.WorldToScreen(map + end) - camera.WorldToScreen(map + start);
        return MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI;
    }
}
