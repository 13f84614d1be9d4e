using AssetBundles;

namespace Pavik.Gallery;

/// <summary>One part of the kit on the <see cref="KitExhibit"/>.</summary>
/// <param name="Detail">Its measures, or what it is for.</param>
/// <param name="Fill">Puts the part into a place of that size.</param>
internal sealed record KitFigure(string Name, string Detail, Vector2 Size, Action<RectTransform> Fill)
{
    /// <param name="template">From the content's folder, or from the packed assets.</param>
    /// <param name="ready">Gives it what windows would.</param>
    public static KitFigure Part(string template, float width, float height, string name, string detail, Action<SceneObject>? ready = null)
        => new(name, detail, new Vector2(width, height), place =>
        {
            var part = Put(template, place);
            ready?.Invoke(part);
        });

    /// <inheritdoc cref="Part(string, float, float, string, string, Action{SceneObject})"/>
    public static KitFigure Part<T>(string template, float width, float height, string name, string detail, Action<T> ready) where T : Component
        => Part(template, width, height, name, detail, part => ready(part.GetComponent<T>()!));

    /// <summary>Sprites side by side, all of that height.</summary>
    /// <param name="paths">Atlas and name, as in templates.</param>
    public static KitFigure Sprites(float height, string name, string detail, params string[] paths)
    {
        var sprites = Array.ConvertAll(paths, FindSprite);
        var widths = Array.ConvertAll(sprites, sprite => height * sprite.Size.X / sprite.Size.Y);
        return new KitFigure(name, detail, new Vector2(widths.Sum(), height), place =>
        {
            var left = 0f;
            foreach (var (sprite, width) in sprites.Zip(widths))
            {
                Add(place, sprite.Name, new Vector2(width, height), new Vector2(left + ((width - place.SizeDelta.X) / 2), 0)).AddComponent<Image>().Sprite = sprite;
                left += width;
            }
        });
    }

    /// <param name="color">Red, green and blue, as on the web.</param>
    public static KitFigure Swatch(string name, uint color)
        => new(name, $"#{color:X6}", new Vector2(200, 120), place => place.AddComponent<Image>().Color = Color.FromBytes((byte)(color >> 16), (byte)(color >> 8), (byte)color));

    /// <summary>A copy of the template in the middle of its place, which it fills.</summary>
    public static SceneObject Put(string template, RectTransform place)
    {
        var part = Load<SceneObject>(template, "prefab").Clone(place);
        Set(part.RectTransform, place.SizeDelta, Vector2.Zero);
        return part;
    }

    /// <summary>An empty object.</summary>
    /// <param name="middle">From the middle of the place.</param>
    public static RectTransform Add(RectTransform place, string name, Vector2 size, Vector2 middle = default)
    {
        var added = new SceneObject(name, place, hasRect: true) { Layer = place.SceneObject.Layer }.RectTransform;
        Set(added, size, middle);
        return added;
    }

    /// <param name="path">Atlas and name, as in templates.</param>
    public static Sprite FindSprite(string path)
        => Load<SpriteAtlas>($"UIAtlas/{Path.GetDirectoryName(path)}", "spriteatlas").GetSprite(Path.GetFileName(path)) ?? throw new FerroxException($"There is no sprite '{path}'.");

    /// <param name="kind">The ending of its bundle.</param>
    public static T Load<T>(string path, string kind) where T : class
    {
        var bundle = $"{path}.{kind}.strova3d".ToLowerInvariant();
        var isPacked = !Corvane.AssetBundleManifestObject!.Bundles.Contains(bundle);
        return (isPacked ? PackedAssets.Load<T>(path) : Bundle.Open(bundle)?.Load<T>(Path.GetFileName(path))) ?? throw new FerroxException($"There is no '{path}'.");
    }

    private static void Set(RectTransform rect, Vector2 size, Vector2 middle)
    {
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        (rect.AnchoredPosition, rect.SizeDelta) = (middle, size);
    }
}
