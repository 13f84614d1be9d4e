namespace Ferrox;

/// <summary>Short methods for loads with the classic loaders. While the package loader is in use, they return null and log this.</summary>
public static class ResLoadHelper
{
    public static ResLoader? LoadAsset(string path, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => CheckClassicLoader() ? ResourcesModule.LoadAsset(path, handler, args) : null;

    /// <summary>Loads a bundle without waiting in the queue. If it is already loaded, the handler is called before this method returns.</summary>
    public static ResLoader? LoadAssetNow(string path, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => CheckClassicLoader() ? ResourcesModule.LoadAssetNow(path, handler, args) : null;

    public static ResLoader? LoadAssetNoExtName(string path, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => CheckClassicLoader() ? ResourcesModule.LoadAssetNoExtName(path, handler, args) : null;

    /// <summary>Loads a template below "Prefabs/".</summary>
    public static ResLoader? LoadPrefab(string name, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => LoadPrefabOri("Prefabs/" + name, handler, args);

    /// <summary>Loads a template by its whole path.</summary>
    public static ResLoader? LoadPrefabOri(string path, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => CheckClassicLoader() ? ResourcesModule.LoadPrefab(path, handler, args) : null;

    public static ResLoader? LoadModelPrefab(string name, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => LoadPrefabOri("Model/" + name, handler, args);

    public static ResLoader? LoadMaterial(string name, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => LoadAsset($"Materials/{name}.mat", handler, args);

    /// <param name="name">The name of the texture, with the file's ending.</param>
    public static ResLoader? LoadTexture(string name, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
        => LoadAsset("Textures/" + name, handler, args);

    public static ResLoader? LoadScene(
        string path, ResourcesModule.LoadAssetCompleteHandler? handler = null, bool isAdditive = false, ResourcesModule.LoadProgressHandler? progress = null)
        => CheckClassicLoader() ? ResourcesModule.LoadScene(path, handler, isAdditive, progress) : null;

    public static void LoadSpriteAtlas(string name, Action<SpriteAtlas?>? callback)
    {
        if (CheckClassicLoader())
            FerroxEntry.GetModule<AssetbundleModule>().SynLoadSpriteAtlas(name, callback);
    }

    public static Task<SpriteAtlas?> LoadSpriteAtlasAsync(string name)
        => CheckClassicLoader() ? FerroxEntry.GetModule<AssetbundleModule>().LoadSpriteAtlas(name) : Task.FromResult<SpriteAtlas?>(null);

    private static ResourcesModule ResourcesModule => FerroxEntry.GetModule<ResourcesModule>();

    private static bool CheckClassicLoader() => ContentLoader.BundleLoader.CheckInUse("当前使用的是新资源加载，请使用NewResLoadHelper");
}
