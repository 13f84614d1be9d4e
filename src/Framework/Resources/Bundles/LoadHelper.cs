namespace Ferrox;

/// <summary>Typed loads by the folders of the content, as tasks, or with callbacks that get the load's number.</summary>
public static class LoadHelper
{
    private const int LastId = int.MaxValue - 1;

    private static int loadIdCounter;

    private static AssetbundleModule Module => FerroxEntry.GetModule<AssetbundleModule>();

    public static Task LoadScene(string path, bool isAdditive = false, Action<float>? progress = null) => Module.LoadScene(path, isAdditive, progress);

    /// <summary>A new copy of the template below "Prefabs/".</summary>
    public static Task<SceneObject?> LoadPrefab(string name) => Module.LoadPrefab("Prefabs/" + name);

    public static Task<SceneObject?> LoadModelPrefab(string name) => Module.LoadPrefab("Model/" + name);

    /// <summary>The texture below "Textures/".</summary>
    public static Task<Texture?> LoadTexture(string path) => Module.LoadAsset<Texture>($"Textures/{path}.png", Path.GetFileName(path));

    /// <summary>A sprite of the whole texture below "Textures/", the same one each time.</summary>
    public static Task<Sprite?> LoadSprite(string path) => LoadSprite(path, $"Textures/{path}.png");

    /// <summary>As <see cref="LoadSprite(string)"/>, by the texture's whole path with its ending.</summary>
    public static Task<Sprite?> LoadSpriteForAll(string path) => LoadSprite(path, path);

    public static Task<AudioClip?> LoadSound(string path) => LoadAsset<AudioClip>(path);

    /// <param name="path">With its ending.</param>
    /// <param name="assetName">None or empty for the file's name up to its first dot.</param>
    public static Task<T?> LoadAsset<T>(string path, string? assetName = null) where T : class => Module.LoadAsset<T>(path, AssetOf(path, assetName));

    /// <summary>The picture of one sprite as a texture of its own, the same one each time.</summary>
    public static async Task<Texture?> LoadTexture2DForAtlas(string atlasName, string spriteName)
    {
        if (Module.GetTexture2D(spriteName) is { } known)
            return known;
        if ((await Module.LoadSpriteAtlas(atlasName))?.GetSprite(spriteName) is not { } sprite)
            return null;
        var texture = sprite.CutOut();
        Module.AddGetTexture2D(spriteName, texture);
        return texture;
    }

    /// <param name="started">Gets the load's number at once.</param>
    public static void LoadPrefab(string name, Action<int, SceneObject?>? callback, Action<int>? started = null)
        => Module.SynLoadPrefab("Prefabs/" + name, Numbered(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadModelPrefab(string name, Action<int, SceneObject?>? callback, Action<int>? started = null)
        => Module.SynLoadPrefab("Model/" + name, Numbered(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadTexture(string path, Action<int, Texture?>? callback, Action<int>? started = null)
        => Module.SynLoadAsset($"Textures/{path}.png", Path.GetFileName(path), Numbered(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadAsset<T>(string path, Action<int, T?>? callback, Action<int>? started = null, string? assetName = null) where T : class
        => Module.SynLoadAsset(path, AssetOf(path, assetName), Numbered(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static async void LoadScene(string path, Action<int>? callback, Action<int>? started = null, bool isAdditive = false, Action<float>? progress = null)
    {
        var id = NextLoadId();
        started?.Invoke(id);
        await LoadScene(path, isAdditive, progress);
        callback?.Invoke(id);
    }

    private static async Task<Sprite?> LoadSprite(string key, string texturePath)
    {
        if (Module.GetSprite(key) is { } known)
            return known;
        if (await Module.LoadAsset<Texture>(texturePath, Path.GetFileNameWithoutExtension(texturePath)) is not { } texture)
            return null;
        var sprite = new Sprite(texture, Vector2.Zero);
        Module.AddSprite(key, sprite);
        return sprite;
    }

    private static Action<T?> Numbered<T>(Action<int, T?>? callback, Action<int>? started) where T : class
    {
        var id = NextLoadId();
        started?.Invoke(id);
        return result => callback?.Invoke(id, result);
    }

    private static int NextLoadId() => loadIdCounter = loadIdCounter == LastId ? 0 : loadIdCounter + 1;

    private static string AssetOf(string path, string? assetName) => string.IsNullOrEmpty(assetName) ? Path.GetFileName(path).Split('.')[0] : assetName;
}
