using AssetBundles;

namespace Pavik.Gallery;

/// <summary>One part of the kit on the <see cref="KitExhibit"/>.</summary>
/// <param name="Detail">The measures of the part, or what the part is for.</param>
/// <param name="Fill">Puts the part into a rectangle of this size.</param>
internal sealed record KitSample(string Name, string Detail, Vector2 Size, Action<RectTransform> Fill)
{
    /// <param name="template">The path of the template, in the content's folder or in the packed assets.</param>
    /// <param name="ready">Fills the part as windows would.</param>
    public static KitSample FromTemplate(string template, float width, float height, string name, string detail, Action<SceneObject>? ready = null)
        => new(name, detail, new Vector2(width, height), place =>
        {
            var part = AddTemplateCopy(template, place);
            ready?.Invoke(part);
        });

    /// <inheritdoc cref="FromTemplate(string, float, float, string, string, Action{SceneObject})"/>
    public static KitSample FromTemplate<T>(string template, float width, float height, string name, string detail, Action<T> ready) where T : Component
        => FromTemplate(template, width, height, name, detail, part => ready(part.GetComponent<T>()!));

    /// <summary>Shows sprites side by side, all with the same height.</summary>
    /// <param name="paths">The atlas and the name of each sprite, as in templates.</param>
    public static KitSample FromSprites(float height, string name, string detail, params string[] paths)
    {
        var sprites = Array.ConvertAll(paths, LoadSprite);
        var widths = Array.ConvertAll(sprites, sprite => height * sprite.Size.X / sprite.Size.Y);
        return new KitSample(name, detail, new Vector2(widths.Sum(), height), place =>
        {
            var left = 0f;
            foreach (var (sprite, width) in sprites.Zip(widths))
            {
                var middle = new Vector2(left + ((width - place.SizeDelta.X) / 2), 0);
                AddObject(place, sprite.Name, new Vector2(width, height), middle).AddComponent<Image>().Sprite = sprite;
                left += width;
            }
        });
    }

    /// <param name="color">The colour as a hexadecimal number, with two digits each for red, green and blue.</param>
    public static KitSample FromColor(string name, uint color)
    {
        var shown = Color.FromBytes((byte)(color >> 16), (byte)(color >> 8), (byte)color);
        return new KitSample(name, $"#{color:X6}", new Vector2(200, 120), place => place.AddComponent<Image>().Color = shown);
    }

    /// <summary>Puts a copy of the template into the place, and makes it as large as the place.</summary>
    public static SceneObject AddTemplateCopy(string template, RectTransform place)
    {
        var part = LoadAsset<SceneObject>(template, "prefab").Clone(place);
        SetRect(part.RectTransform, place.SizeDelta, Vector2.Zero);
        return part;
    }

    /// <summary>Adds an empty object.</summary>
    /// <param name="middle">Where the middle of the object is, from the middle of the place.</param>
    public static RectTransform AddObject(RectTransform place, string name, Vector2 size, Vector2 middle = default)
    {
        var added = new SceneObject(name, place, hasRect: true) { Layer = place.SceneObject.Layer }.RectTransform;
        SetRect(added, size, middle);
        return added;
    }

    /// <param name="path">The atlas and the name of the sprite, as in templates.</param>
    public static Sprite LoadSprite(string path)
        => LoadAsset<SpriteAtlas>($"UIAtlas/{Path.GetDirectoryName(path)}", "spriteatlas").GetSprite(Path.GetFileName(path))
            ?? throw new FerroxException($"There is no sprite '{path}'.");

    /// <param name="kind">The kind of the asset, such as "prefab", which is part of the bundle's name.</param>
    public static T LoadAsset<T>(string path, string kind) where T : class
    {
        var bundle = $"{path}.{kind}.strova3d".ToLowerInvariant();
        var isPacked = !Corvane.AssetBundleManifestObject!.BundleNames.Contains(bundle);
        var asset = isPacked ? PackedAssets.Load<T>(path) : Bundle.Open(bundle)?.Load<T>(Path.GetFileName(path));
        return asset ?? throw new FerroxException($"There is no '{path}'.");
    }

    private static void SetRect(RectTransform rect, Vector2 size, Vector2 middle)
    {
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.AnchoredPosition = middle;
        rect.SizeDelta = size;
    }
}
