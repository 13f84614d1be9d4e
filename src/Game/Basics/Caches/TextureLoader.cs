namespace Proj_pavik;

/// <summary>Caches the textures that the current scene has loaded, so that they are available without waiting.</summary>
public sealed class TextureLoader : SingletonComponent<TextureLoader>
{
    /// <summary>The cached textures, by their paths below "Textures/", with the file extension.</summary>
    public Dictionary<string, AssetHandle> TextureDic { get; } = [];

    /// <summary>Calls back with the loaded texture, at once if it is cached. If there is none at that path, the handle contains no texture.</summary>
    public void AsyncLoadTexture(string path, Action<AssetHandle>? callback)
    {
        if (TextureDic.TryGetValue(path, out var cached))
        {
            callback?.Invoke(cached);
            return;
        }

        GameContent.LoadTexture(path, loaded =>
        {
            if (!TextureDic.TryAdd(path, loaded))
                loaded.Release();
            callback?.Invoke(TextureDic[path]);
        });
    }

    /// <summary>Returns the cached texture. If the texture was never loaded, logs that and returns null.</summary>
    public AssetHandle? LoadTexture(string path)
    {
        if (TextureDic.TryGetValue(path, out var cached))
            return cached;
        Utils_Log.LogError("缓存资源出错：" + path);
        return null;
    }

    public bool Contain(string path) => TextureDic.ContainsKey(path);

    /// <summary>Clears the cache, and releases the asset bundles of the textures.</summary>
    public void UnLoadAll()
    {
        foreach (var loaded in TextureDic.Values)
            loaded.Release();
        TextureDic.Clear();
    }
}
