namespace Pavik.Engine;

/// <summary>Where something stands within something else.</summary>
internal struct Placement
{
    public static readonly Placement Origin = new() { Rotation = Quaternion.Identity, Scale = Vector3.One };

    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;

    public readonly Matrix4x4 ToMatrix()
    {
        var place = new Vector4(Position, 1);
        if (Rotation is not { X: 0, Y: 0 })
            return (Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation)) with { W = place };

        // Most of a battle turns about z alone.
        var cos = Rotation.W * Rotation.W - Rotation.Z * Rotation.Z;
        var sin = 2 * Rotation.W * Rotation.Z;
        return Matrix4x4.Create(
            new Vector4(cos * Scale.X, sin * Scale.X, 0, 0),
            new Vector4(-sin * Scale.Y, cos * Scale.Y, 0, 0),
            new Vector4(0, 0, Scale.Z, 0),
            place);
    }
}
