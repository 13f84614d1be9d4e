namespace Ferrox;

/// <summary>Short methods that load assets from the usual folders of the content, with tasks, or with callbacks that also get the number of the load.</summary>
public static class LoadHelper
{
    private const int MaxLoadId = int.MaxValue - 1;

    private static int loadIdCounter;

    private static AssetbundleModule AssetbundleModule => FerroxEntry.GetModule<AssetbundleModule>();

    public static Task LoadScene(string path, bool isAdditive = false, Action<float>? progress = null)
        => AssetbundleModule.LoadScene(path, isAdditive, progress);

    /// <summary>Creates a copy of the template with this name below "Prefabs/".</summary>
    public static Task<SceneObject?> LoadPrefab(string name) => AssetbundleModule.LoadPrefab("Prefabs/" + name);

    public static Task<SceneObject?> LoadModelPrefab(string name) => AssetbundleModule.LoadPrefab("Model/" + name);

    /// <summary>Loads the texture with this path below "Textures/".</summary>
    public static Task<Texture?> LoadTexture(string path) => AssetbundleModule.LoadAsset<Texture>($"Textures/{path}.png", Path.GetFileName(path));

    /// <summary>Loads a texture below "Textures/" as a sprite. Later calls return the same sprite.</summary>
    public static Task<Sprite?> LoadSprite(string path) => LoadSprite(path, $"Textures/{path}.png");

    /// <summary>Loads a texture as a sprite, by the texture's whole path with the file's ending. Later calls return the same sprite.</summary>
    public static Task<Sprite?> LoadSpriteForAll(string path) => LoadSprite(path, path);

    public static Task<AudioClip?> LoadSound(string path) => LoadAsset<AudioClip>(path);

    /// <param name="path">The path of the asset, with the file's ending.</param>
    /// <param name="assetName">Null or empty means the file's name up to its first dot.</param>
    public static Task<T?> LoadAsset<T>(string path, string? assetName = null) where T : class
        => AssetbundleModule.LoadAsset<T>(path, GetAssetName(path, assetName));

    /// <summary>Returns the picture of one sprite as a separate texture. Later calls return the same texture.</summary>
    public static async Task<Texture?> LoadTexture2DForAtlas(string atlasName, string spriteName)
    {
        if (AssetbundleModule.GetTexture2D(spriteName) is { } known)
            return known;
        if ((await AssetbundleModule.LoadSpriteAtlas(atlasName))?.GetSprite(spriteName) is not { } sprite)
            return null;
        var texture = sprite.CopyToTexture();
        AssetbundleModule.AddGetTexture2D(spriteName, texture);
        return texture;
    }

    /// <param name="started">Called immediately with the number of the load.</param>
    public static void LoadPrefab(string name, Action<int, SceneObject?>? callback, Action<int>? started = null)
        => AssetbundleModule.SynLoadPrefab("Prefabs/" + name, CreateCallback(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadModelPrefab(string name, Action<int, SceneObject?>? callback, Action<int>? started = null)
        => AssetbundleModule.SynLoadPrefab("Model/" + name, CreateCallback(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadTexture(string path, Action<int, Texture?>? callback, Action<int>? started = null)
        => AssetbundleModule.SynLoadAsset($"Textures/{path}.png", Path.GetFileName(path), CreateCallback(callback, started));

    /// <inheritdoc cref="LoadPrefab(string, Action{int, SceneObject?}?, Action{int}?)"/>
    public static void LoadAsset<T>(string path, Action<int, T?>? callback, Action<int>? started = null, string? assetName = null) where T : class
        => AssetbundleModule.SynLoadAsset(path, GetAssetName(path, assetName), CreateCallback(callback, started));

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
        if (AssetbundleModule.GetSprite(key) is { } known)
            return known;
        if (await AssetbundleModule.LoadAsset<Texture>(texturePath, Path.GetFileNameWithoutExtension(texturePath)) is not { } texture)
            return null;
        var sprite = new Sprite(texture, Vector2.Zero);
        AssetbundleModule.AddSprite(key, sprite);
        return sprite;
    }

    // Gives the load its number, and returns the callback to which the module passes the result.
    private static Action<T?> CreateCallback<T>(Action<int, T?>? callback, Action<int>? started) where T : class
    {
        var id = NextLoadId();
        started?.Invoke(id);
        return result => callback?.Invoke(id, result);
    }

    private static int NextLoadId()
    {
        loadIdCounter = loadIdCounter == MaxLoadId ? 0 : loadIdCounter + 1;
        return loadIdCounter;
    }

    private static string GetAssetName(string path, string? assetName) => string.IsNullOrEmpty(assetName) ? Path.GetFileName(path).Split('.')[0] : assetName;
}
