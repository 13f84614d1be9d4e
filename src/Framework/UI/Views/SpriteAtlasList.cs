namespace Ferrox;

/// <summary>A list of atlases in a template, from which code can take pictures.</summary>
public sealed class SpriteAtlasList : Component
{
    public SpriteAtlas[] AtlasList = [];
}
