namespace Pavik.Engine;

/// <summary>Other pictures for some of a skeleton's slots.</summary>
[TemplateRecord]
public sealed class SkeletonSkin
{
    public string Name = "";

    public List<SkinSlot> Slots = [];
}
