namespace Proj_pavik;

/// <summary>Keeps the textures that the current scene has loaded, and hands them out at once.</summary>
public sealed class TextureLoader : SingletonComponent<TextureLoader>
{
    /// <summary>By the path below "Textures/", with its ending.</summary>
    public Dictionary<string, AssetHandle> TextureDic { get; } = [];

    /// <summary>Hands over the first load of the path, at once when it is cached; one without a texture when there is none.</summary>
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

    /// <summary>The cached load; none, and one log line, when it was never loaded.</summary>
    public AssetHandle? LoadTexture(string path)
    {
        if (TextureDic.TryGetValue(path, out var cached))
            return cached;
        Utils_Log.LogError("缓存资源出错：" + path);
        return null;
    }

    public bool Contain(string path) => TextureDic.ContainsKey(path);

    /// <summary>Forgets every texture and gives its bundle back.</summary>
    public void UnLoadAll()
    {
        foreach (var loaded in TextureDic.Values)
            loaded.Release();
        TextureDic.Clear();
    }
}
