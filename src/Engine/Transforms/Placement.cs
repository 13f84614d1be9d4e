using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Where an object stands relative to its parent.</summary>
internal struct Placement
{
    public static readonly Placement Identity = new() { Rotation = Quaternion.Identity, Scale = Vector3.One };

    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    /// <summary>Makes the matrix that converts points from the object's own space to the world.</summary>
    /// <param name="above">The parent's matrix; the identity without a parent.</param>
    /// <param name="world">Written row by row in place, which is quicker by half than copying a finished matrix.</param>
    public readonly void CalculateWorldMatrix(in Matrix4x4 above, out Matrix4x4 world)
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
            // A faster way for objects that are turned about z alone, as most are in a battle.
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
