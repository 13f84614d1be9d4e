using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Many sprites on few textures, found by name.</summary>
public sealed class SpriteAtlas : Asset
{
    // While one of its sprites is in use the whole atlas stays, or the next sprite asked for would bring the picture a second time.
    private static readonly ConditionalWeakTable<Texture, SpriteAtlas> Users = [];

    private readonly OrderedDictionary<string, Sprite> sprites = new(StringComparer.OrdinalIgnoreCase);

    public SpriteAtlas(string name, IEnumerable<Sprite> sprites) : base(name)
    {
        foreach (var sprite in sprites)
        {
            this.sprites.Add(sprite.Name, sprite);
            Users.AddOrUpdate(sprite.Texture, this);
        }
    }

    /// <summary>Raised for an atlas that a template names and no bundle has; the second argument takes the answer, which counts if it comes at once.</summary>
    public static event Action<string, Action<SpriteAtlas?>> Wanted
    {
        add => Runtime.Current.Assets.AtlasWanted += value;
        remove => Runtime.Current.Assets.AtlasWanted -= value;
    }

    /// <summary>In the order in which they were given.</summary>
    public IReadOnlyList<Sprite> Sprites => sprites.Values;

    /// <summary>The sprite of that name, or none.</summary>
    public Sprite? GetSprite(string name) => sprites.GetValueOrDefault(name);
}
