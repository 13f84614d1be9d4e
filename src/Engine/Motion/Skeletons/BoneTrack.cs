namespace Pavik.Engine;

/// <summary>How a bone moves away from its resting pose. What has no curve here stays at rest.</summary>
[TemplateRecord]
public sealed class BoneTrack
{
    public string Name = "";

    /// <summary>Added to the bone's position.</summary>
    public VectorCurve? Position;

    /// <summary>Degrees added to the bone's rotation.</summary>
    public Curve? Rotation;

    /// <summary>Factors by which the bone's scale is multiplied.</summary>
    public VectorCurve? Scale;
}
