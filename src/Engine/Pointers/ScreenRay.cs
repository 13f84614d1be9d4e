namespace Pavik.Engine;

/// <summary>The line in the world that is seen as one point of the screen.</summary>
internal readonly struct ScreenRay
{
    private readonly Vector3 origin;
    private readonly Vector3 direction;
    private readonly float minDistance;

    /// <param name="camera">If this is null, the point lies on the screen itself, where overlays stand.</param>
    public ScreenRay(Vector2 point, Camera? camera)
    {
        if (camera is not null)
        {
            (origin, direction) = camera.ScreenToRay(point);
            return;
        }

        origin = new Vector3(point, 0);
        direction = Vector3.UnitZ;
        minDistance = float.NegativeInfinity;
    }

    /// <summary>Finds where the line meets an object's plane, in the object's own x and y. False if it does not, or if the object's scale is 0.</summary>
    public bool TryIntersect(Transform plane, out Vector2 local)
    {
        var world = plane.WorldMatrix;
        var right = new Vector3(world.M11, world.M12, world.M13);
        var up = new Vector3(world.M21, world.M22, world.M23);
        var normal = Vector3.Cross(right, up);
        var steepness = Vector3.Dot(direction, normal);
        var distance = Vector3.Dot(world.Translation - origin, normal) / steepness;
        var offset = origin + direction * distance - world.Translation;
        local = new Vector2(Vector3.Dot(Vector3.Cross(offset, up), normal), Vector3.Dot(Vector3.Cross(right, offset), normal)) / normal.LengthSquared();
        return steepness != 0 && distance >= minDistance;
    }
}
