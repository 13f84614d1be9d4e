namespace Proj_pavik;

/// <summary>The player's ship on the map of the endless lane. It flies from the last lamp that burns towards the next one.</summary>
public sealed class LaneShip : Component
{
    private const float TravelFraction = 0.52f;
    private const float FlightSeconds = 1.4f;

    // Where the ship comes from while no lamp burns yet, relative to the first lamp.
    private static readonly Vector3 EntryOffset = new(16, 0, 30);

    public LargeDrawing Body = null!;

    /// <param name="from">The position of the last lamp that burns, or null if none burns yet.</param>
    /// <param name="to">The position of the next lamp. If this is null, the ship is hidden.</param>
    public void Fly(Vector3? from, Vector3? to, Camera camera)
    {
        SceneObject.SetActive(to is not null);
        if (to is not { } end)
            return;
        Body.ShowOwnShip();
        var start = from ?? end + EntryOffset;
        Transform.LocalPosition = start;
        Transform.Rotation = camera.Transform.Rotation * Rotations.AboutZ(GetHeadingDegrees(start, end, camera));
        Transform.TweenLocalPosition(Vector3.Lerp(start, end, TravelFraction), FlightSeconds).Ease(Easing.QuadOut);
    }

    // Returns the direction of the flight on the screen, in degrees. At 0 the ship's bow points up.
    private float GetHeadingDegrees(Vector3 start, Vector3 end, Camera camera)
    {
        var map = Transform.Parent!.Position;
        var way = camera.WorldToScreen(map + end) - camera.WorldToScreen(map + start);
        return MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI;
    }
}
