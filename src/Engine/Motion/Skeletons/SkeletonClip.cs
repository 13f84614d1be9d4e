namespace Pavik.Engine;

/// <summary>A named animation of a skeleton. It consists of changes to the resting pose, so that several animations can run together.</summary>
[TemplateRecord]
public sealed class SkeletonClip
{
    public string Name = "";

    /// <summary>The length in seconds; 0 ends the clip with the last key of all tracks.</summary>
    public float Length;

    public List<BoneTrack> Bones = [];

    public List<SlotTrack> Slots = [];
}
