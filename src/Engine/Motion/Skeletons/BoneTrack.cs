namespace Pavik.Engine;

/// <summary>How a bone moves against its resting pose; what is left out rests.</summary>
[TemplateRecord]
public sealed class BoneTrack
{
    public string Name = "";

    /// <summary>Added to the bone's position.</summary>
    public VectorCurve? Position;

    /// <summary>Degrees added to the bone's rotation.</summary>
    public Curve? Rotation;

    /// <summary>Factors of the bone's scale.</summary>
    public VectorCurve? Scale;
}
