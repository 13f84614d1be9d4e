namespace Pavik.Engine;

/// <summary>The present pose of a bone: its position, rotation and scale relative to its parent, and its place on the whole skeleton as a matrix.</summary>
internal struct BonePose
{
    public Vector2 Position;

    /// <summary>The rotation in degrees.</summary>
    public float Rotation;
    public Vector2 Scale;
    public Matrix3x2 SkeletonMatrix;
}
