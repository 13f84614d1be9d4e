namespace Pavik.Engine;

/// <summary>A figure of pictures on bones, with its skins and animations.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>All bones; parents stand before their children.</summary>
    public List<SkeletonBone> Bones = [];

    /// <summary>All slots, from back to front.</summary>
    public List<SkeletonSlot> Slots = [];

    public List<SkeletonSkin> Skins = [];

    public List<SkeletonClip> Clips = [];

    private SkeletonLayout? layout;

    /// <summary>The data with all names turned into numbers; made only once for all figures that use this data.</summary>
    internal SkeletonLayout Layout => layout ??= new SkeletonLayout(this);
}
