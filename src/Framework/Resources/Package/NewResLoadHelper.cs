/*
 * Forwards load calls to the YOResourcesModule, which is looked up through FerroxEntry at each
 * use. The loads with a callback first ask the package loader whether it is in use; if not, they
 * give no handle and never call the callback, so callers must not wait for it. The shorter forms
 * only build a location from a folder and an ending, and pass it to the general ones.
 */
namespace Ferrox;

/// <summary>Short methods for loads with the package loader. While the classic loaders are in use, they only log a hint.</summary>
public static class NewResLoadHelper
{
    private static YOResourcesModule YOResourcesModule => FerroxEntry.GetModule<YOResourcesModule>();

    public static AssetHandle? LoadAsset(string location, Action<AssetHandle>? callback, object[]? args = null)
        => CheckPackageLoaderInUse() ? YOResourcesModule.LoadAsset(location, callback, args) : null;

    public static AssetHandle? LoadPrefabOri(string path, Action<AssetHandle>? callback, object[]? args = null)
        => CheckPackageLoaderInUse() ? YOResourcesModule.LoadPrefab(path, callback, args) : null;

    /// <summary>
    /// The path "Shop/Item" becomes "Prefabs/Shop/Item" here, whereas LoadPrefabOri passes it on
    /// unchanged.
    /// </summary>
    public static AssetHandle? LoadPrefab(string path, Action<AssetHandle>? callback, object[]? args = null)
        => LoadPrefabOri("Prefabs/" + path, callback, args);

    public static AssetHandle? LoadMaterial(string name, Action<AssetHandle>? callback, object[]? args = null)
        => LoadAsset($"Materials/{name}.mat", callback, args);

    /// <param name="name">The name of the texture, with the file's ending.</param>
    public static void LoadTexture(string name, Action<AssetHandle>? callback, object[]? args = null) => LoadAsset("Textures/" + name, callback, args);

    /// <summary>
    /// The callback gets the atlas itself, or null if the loaded asset is not a SpriteAtlas, so the
    /// handle to release is the returned one.
    /// </summary>
    public static AssetHandle? LoadSpriteAtlas(string name, Action<SpriteAtlas?>? callback)
        => CheckPackageLoaderInUse() ? YOResourcesModule.LoadSpriteAtlas(name, handle => callback?.Invoke(handle.AssetObject as SpriteAtlas)) : null;

    public static AllAssetsHandle? LoadAllAssets(string location, Action<AllAssetsHandle>? callback)
        => CheckPackageLoaderInUse() ? YOResourcesModule.LoadAllAssets(location, callback) : null;

    public static SceneHandle? LoadScene(string name, Action<SceneHandle>? callback, int value = 0, YOResourcesModule.LoadProgressHandler? progress = null)
        => CheckPackageLoaderInUse() ? YOResourcesModule.LoadScene(name, callback, value, progress) : null;

    /// <summary>
    /// While the package loader is not in use, the task itself is not null but completes at once
    /// with a null handle.
    /// </summary>
    public static async Task<AssetHandle?> LoadAssetAsync<T>(string location) where T : class
        => CheckPackageLoaderInUse() ? await YOResourcesModule.LoadAssetAsync<T>(location) : null;

    public static Task<AssetHandle?> LoadSpriteAtlasAsync(string name)
        => LoadAssetAsync<SpriteAtlas>($"UIAtlas/{name}.spriteatlas");

    /// <summary>
    /// The ending is added here, unlike in LoadTexture: "Icon" becomes "Textures/Icon.png", so a
    /// name that already has its ending would get a second one.
    /// </summary>
    public static Task<AssetHandle?> LoadTextureAsync(string location) => LoadAssetAsync<Texture>($"Textures/{location}.png");

    public static AssetHandle? LoadAssetSync<T>(string location) where T : class => YOResourcesModule.LoadAssetSync<T>(location);

    public static void UnloadUnusedAssets() => YOResourcesModule.UnloadUnusedAssets();

    private static bool CheckPackageLoaderInUse() => ContentLoader.PackageLoader.CheckInUse("当前使用的是旧资源加载，请使用ResLoadHelper");
}
