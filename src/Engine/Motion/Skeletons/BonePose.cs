namespace Pavik.Engine;

/// <summary>Where a bone is now: against its parent, and on the skeleton as a whole.</summary>
internal struct BonePose
{
    public Vector2 Position;

    /// <summary>Degrees.</summary>
    public float Rotation;
    public Vector2 Scale;
    public Matrix3x2 OnSkeleton;
}
