namespace Ferrox;

/// <summary>Short methods for loads with the package loader. While the classic loaders are in use, they only log a hint.</summary>
public static class NewResLoadHelper
{
    private static YOResourcesModule Module => FerroxEntry.GetModule<YOResourcesModule>();

    public static AssetHandle? LoadAsset(string location, Action<AssetHandle>? callback, object[]? args = null)
        => CheckPackageLoader() ? Module.LoadAsset(location, callback, args) : null;

    public static AssetHandle? LoadPrefabOri(string path, Action<AssetHandle>? callback, object[]? args = null)
        => CheckPackageLoader() ? Module.LoadPrefab(path, callback, args) : null;

    public static AssetHandle? LoadPrefab(string path, Action<AssetHandle>? callback, object[]? args = null)
        => LoadPrefabOri("Prefabs/" + path, callback, args);

    public static AssetHandle? LoadMaterial(string name, Action<AssetHandle>? callback, object[]? args = null)
        => LoadAsset($"Materials/{name}.mat", callback, args);

    /// <param name="name">The name of the texture, with the file's ending.</param>
    public static void LoadTexture(string name, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset("Textures/" + name, callback, args);

    public static AssetHandle? LoadSpriteAtlas(string name, Action<SpriteAtlas?>? callback)
        => CheckPackageLoader() ? Module.LoadSpriteAtlas(name, handle => callback?.Invoke(handle.AssetObject as SpriteAtlas)) : null;

    public static AllAssetsHandle? LoadAllAssets(string location, Action<AllAssetsHandle>? callback)
        => CheckPackageLoader() ? Module.LoadAllAssets(location, callback) : null;

    public static SceneHandle? LoadScene(string name, Action<SceneHandle>? callback, int value = 0, YOResourcesModule.LoadProgressHandler? progress = null)
        => CheckPackageLoader() ? Module.LoadScene(name, callback, value, progress) : null;

    public static async Task<AssetHandle?> LoadAssetAsync<T>(string location) where T : class
        => CheckPackageLoader() ? await Module.LoadAssetAsync<T>(location) : null;

    public static Task<AssetHandle?> LoadSpriteAtlasAsync(string name)
        => LoadAssetAsync<SpriteAtlas>($"UIAtlas/{name}.spriteatlas");

    public static Task<AssetHandle?> LoadTextureAsync(string location) => LoadAssetAsync<Texture>($"Textures/{location}.png");

    public static AssetHandle? LoadAssetSync<T>(string location) where T : class => Module.LoadAssetSync<T>(location);

    public static void UnloadUnusedAssets() => Module.UnloadUnusedAssets();

    private static bool CheckPackageLoader() => ContentLoader.PackageLoader.CheckInUse("当前使用的是旧资源加载，请使用ResLoadHelper");
}
