namespace Pavik.Engine;

/// <summary>
/// Converts rotations from and to angles in degrees, which turn about z first, then x, then y.
/// A positive angle about z turns counter-clockwise on the screen.
/// </summary>
public static class Rotations
{
    private const float DegreesToRadians = MathF.PI / 180;

    public static Quaternion FromEuler(float x, float y, float z)
        => x == 0 && y == 0 ? AboutZ(z) : Quaternion.CreateFromYawPitchRoll(y * DegreesToRadians, x * DegreesToRadians, z * DegreesToRadians);

    public static Quaternion FromEuler(Vector3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion AboutZ(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (DegreesToRadians / 2));
        return new Quaternion(0, 0, sin, cos);
    }

    public static Quaternion AboutAxis(Vector3 axis, float degrees)
        => axis == Vector3.Zero ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * DegreesToRadians);

    /// <summary>Converts a rotation to angles from 0 up to 360; y and z run the full circle, x stays within a quarter turn of level.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var q = Quaternion.Normalize(rotation);
        var sinX = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.999999f)
        {
            // When the object looks straight up or down, y and z turn about the same line, so the whole turn is given as y.
            x = MathF.CopySign(MathF.PI / 2, sinX);
            y = MathF.Atan2(2 * (q.W * q.Y - q.X * q.Z), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }

        return new Vector3(NormalizeAngle(x / DegreesToRadians), NormalizeAngle(y / DegreesToRadians), NormalizeAngle(z / DegreesToRadians));
    }

    /// <summary>The shortest turn that takes one direction to the other.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        if (lengths < 1e-15f)
            return Quaternion.Identity;
        var dot = Vector3.Dot(from, to);
        if (dot < -0.999999f * lengths)
        {
            var side = Vector3.Cross(MathF.Abs(from.X) < 0.9f * from.Length() ? Vector3.UnitX : Vector3.UnitY, from);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
        }

        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), lengths + dot));
    }

    /// <summary>Turns the z axis to <paramref name="forward"/> and the y axis as near to <paramref name="up"/> as that allows.</summary>
    public static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-10f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f)
            return FromTo(Vector3.UnitZ, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)));
    }

    /// <summary>The angle between two rotations in degrees; 0 for nearly equal ones.</summary>
    public static float Angle(Quaternion from, Quaternion to)
    {
        var dot = MathF.Min(MathF.Abs(Quaternion.Dot(from, to)), 1);
        return dot > 0.999999f ? 0 : MathF.Acos(dot) * 2 / DegreesToRadians;
    }

    /// <summary>Turns evenly from one rotation to the other, the shorter way. Unlike <see cref="Quaternion.Slerp"/>, keeps the share within 0 and 1.</summary>
    public static Quaternion Slerp(Quaternion from, Quaternion to, float share) => Quaternion.Slerp(from, to, Math.Clamp(share, 0, 1));

    /// <summary>Costs less than <see cref="Slerp"/>, but the turn is a little faster in the middle; the share is kept within 0 and 1.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float share) => Quaternion.Lerp(from, to, Math.Clamp(share, 0, 1));

    private static float NormalizeAngle(float degrees)
    {
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }
}
