namespace Pavik.Engine;

/// <summary>What a slot shows in a skin, in place of its own sprites.</summary>
[TemplateRecord]
public sealed class SkinSlot
{
    public string Name = "";

    public List<Sprite> Sprites = [];
}
