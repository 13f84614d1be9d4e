namespace Ferrox;

/// <summary>Atlases that a template brings along, for code to pick pictures from.</summary>
public sealed class SpriteAtlasList : Component
{
    public SpriteAtlas[] AtlasList = [];
}
