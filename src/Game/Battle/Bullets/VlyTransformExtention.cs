namespace Proj_pavik;

/// <summary>Adds methods to transforms that change only one part of a position, an angle or a scale.</summary>
public static class VlyTransformExtention
{
    public static void ResetPosition(this Transform target, bool inWorld = false)
    {
        if (inWorld)
            target.Position = Vector3.Zero;
        else
            target.LocalPosition = Vector3.Zero;
    }

    public static void ResetRotation(this Transform target, bool inWorld = false)
    {
        if (inWorld)
            target.Rotation = Quaternion.Identity;
        else
            target.LocalRotation = Quaternion.Identity;
    }

    public static void SetLocalPosition(this Transform target, float x, float y, float z) => target.LocalPosition = new Vector3(x, y, z);

    public static void SetLocalPositionX(this Transform target, float x) => target.LocalPosition = target.LocalPosition with { X = x };

    public static void SetLocalPositionY(this Transform target, float y) => target.LocalPosition = target.LocalPosition with { Y = y };

    public static void SetEulerAnglesY(this Transform target, float y) => target.EulerAngles = target.EulerAngles with { Y = y };

    public static void SetEulerAnglesZ(this Transform target, float z) => target.EulerAngles = target.EulerAngles with { Z = z };

    public static void SetLocalEulerAnglesY(this Transform target, float y) => target.LocalEulerAngles = target.LocalEulerAngles with { Y = y };

    public static void SetLocalScale(this Transform target, float x, float y, float z) => target.LocalScale = new Vector3(x, y, z);

    public static void SetLocalScaleX(this Transform target, float x) => target.LocalScale = target.LocalScale with { X = x };

    public static void AddEulerAnglesY(this Transform target, float y) => target.EulerAngles += new Vector3(0, y, 0);

    public static void AddEulerAnglesZ(this Transform target, float z) => target.EulerAngles += new Vector3(0, 0, z);

    /// <summary>Turns the object so that its right side points to the other object.</summary>
    public static void LookAt2D(this Transform target, Transform other) => target.LookAt2D(other.Position.AsVector2(), 0);

    /// <inheritdoc cref="LookAt2D(Transform, Transform)"/>
    /// <param name="angleOffset">An angle that is added to the object's rotation, in degrees.</param>
    public static void LookAt2D(this Transform target, Vector2 point, float angleOffset)
    {
        var way = point - target.Position.AsVector2();
        target.Rotation = Rotations.AboutZ(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + angleOffset);
    }

    /// <summary>Finds the first object of that name below this one, depth first.</summary>
    public static Transform? FindInChildren(this Transform target, string name) => target.FindDescendant(name);
}
