using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Many sprites on few textures, found by name.</summary>
public sealed class SpriteAtlas : Asset
{
    // Keeps an atlas in memory while one of its textures is in use; otherwise asking for another of its sprites would load the picture a second time.
    private static readonly ConditionalWeakTable<Texture, SpriteAtlas> AtlasesByTexture = [];

    private readonly OrderedDictionary<string, Sprite> sprites = new(StringComparer.OrdinalIgnoreCase);

    public SpriteAtlas(string name, IEnumerable<Sprite> sprites) : base(name)
    {
        foreach (var sprite in sprites)
        {
            this.sprites.Add(sprite.Name, sprite);
            AtlasesByTexture.AddOrUpdate(sprite.Texture, this);
        }
    }

    /// <summary>
    /// Raised when a template refers to an atlas that is in no bundle.
    /// Handlers get the atlas's name and a callback, to which they can pass the atlas before they return.
    /// </summary>
    public static event Action<string, Action<SpriteAtlas?>> Wanted
    {
        add => Runtime.Current.Assets.AtlasRequested += value;
        remove => Runtime.Current.Assets.AtlasRequested -= value;
    }

    /// <summary>All sprites, in the order in which they were given.</summary>
    public IReadOnlyList<Sprite> Sprites => sprites.Values;

    /// <summary>The sprite of that name; null if there is none.</summary>
    public Sprite? GetSprite(string name) => sprites.GetValueOrDefault(name);
}
