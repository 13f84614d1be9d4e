namespace Pavik.Engine;

/// <summary>A named animation of a skeleton. It tells changes of the resting pose, so that several can run together.</summary>
[TemplateRecord]
public sealed class SkeletonClip
{
    public string Name = "";

    /// <summary>In seconds; 0 takes the last key of all tracks.</summary>
    public float Length;

    public List<BoneTrack> Bones = [];

    public List<SlotTrack> Slots = [];
}
