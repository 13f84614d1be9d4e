using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Where something stands within something else.</summary>
internal struct Placement
{
    public static readonly Placement Origin = new() { Rotation = Quaternion.Identity, Scale = Vector3.One };

    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    /// <summary>Takes points of this place to where the one above takes its own.</summary>
    /// <param name="above">The identity when nothing stands above.</param>
    /// <param name="world">Written row by row where it lies, which is quicker by half than a finished copy.</param>
    public readonly void Place(in Matrix4x4 above, out Matrix4x4 world)
    {
        Unsafe.SkipInit(out world);
        if (Rotation.IsIdentity && Scale == Vector3.One)
        {
            world.X = above.X;
            world.Y = above.Y;
            world.Z = above.Z;
        }
        else if (Rotation is { X: 0, Y: 0 })
        {
            // Most of a battle turns about z alone.
            var cos = Rotation.W * Rotation.W - Rotation.Z * Rotation.Z;
            var sin = 2 * Rotation.W * Rotation.Z;
            world.X = (above.X * cos + above.Y * sin) * Scale.X;
            world.Y = (above.Y * cos - above.X * sin) * Scale.Y;
            world.Z = above.Z * Scale.Z;
        }
        else
        {
            world = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * above;
        }

        world.W = above.X * Position.X + above.Y * Position.Y + above.Z * Position.Z + above.W;
    }
}
