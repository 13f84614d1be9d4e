namespace Pavik.Engine;

/// <summary>A figure of pictures on bones, with its skins and animations.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>Parents stand before their children.</summary>
    public List<SkeletonBone> Bones = [];

    /// <summary>From back to front.</summary>
    public List<SkeletonSlot> Slots = [];

    public List<SkeletonSkin> Skins = [];

    public List<SkeletonClip> Clips = [];

    private SkeletonLayout? layout;

    /// <summary>All names resolved, once for all figures made from this.</summary>
    internal SkeletonLayout Layout => layout ??= new SkeletonLayout(this);
}
