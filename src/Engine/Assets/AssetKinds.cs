namespace Pavik.Engine;

/// <summary>The table of all sorts of assets.</summary>
internal static class AssetKinds
{
    public const string BundleExtension = ".strova3d";

    public static readonly AssetKind Template = new("template", typeof(SceneObject), "", ".prefab", XmlAssetReader.PrepareTemplate);
    public static readonly AssetKind Scene = new("scene", typeof(SceneTemplate), "Scene/", ".strova", XmlAssetReader.PrepareScene);
    public static readonly AssetKind Material = new("material", typeof(Material), "Materials/", ".mat", XmlAssetReader.PrepareMaterial);
    public static readonly AssetKind Atlas = new("atlas", typeof(SpriteAtlas), "UIAtlas/", ".spriteatlas", TextureSerializer.PrepareAtlas);
    public static readonly AssetKind Texture = new("texture", typeof(Texture), "Textures/", ".png", TextureSerializer.PrepareTexture);
    public static readonly AssetKind Sound = new("sound", typeof(AudioClip), "Audio/", ".sound", SoundSerializer.PrepareSound);
    public static readonly AssetKind Text = new("text", typeof(TextAsset), "", "", TextAsset.PrepareText);

    /// <summary>The kind for all classes derived from <see cref="Asset"/> that have no kind of their own.</summary>
    public static readonly AssetKind Data = new("data", typeof(Asset), "", ".asset", XmlAssetReader.PrepareDataAsset);

    public static readonly AssetKind[] All = [Template, Scene, Material, Atlas, Texture, Sound, Text, Data];

    public static AssetKind FindByName(string name)
        => Array.Find(All, kind => kind.Name == name) ?? throw new InvalidDataException($"it holds a '{name}', which this version of the game does not know");

    /// <summary>The kind of asset that belongs to fields of this type. For a sprite this is its atlas, for a component its template.</summary>
    public static AssetKind FindByType(Type type)
    {
        if (type == typeof(Sprite))
            return Atlas;
        if (typeof(EngineObject).IsAssignableFrom(type))
            return Template;
        return Array.Find(All, kind => kind.Type == type) ?? Data;
    }
}
