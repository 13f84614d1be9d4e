using AssetBundles;

namespace Ferrox;

/// <summary>Loads the atlases that templates name and that the engine has not loaded yet.</summary>
public sealed class AtlasLoader : Component
{
    /// <summary>Whether the bundle of a missing atlas is loaded; otherwise the request is answered with null.</summary>
    public bool isAutoLoaderAtlas = true;

    /// <summary>Whether requests for atlases are ignored, so that they get no answer.</summary>
    public static bool IsDisabled { get; set; }

    protected override void OnEnabled()
    {
        if (ContentLoader.BundleLoader.IsInUse)
            SpriteAtlas.Wanted += OnAtlasRequested;
    }

    protected override void OnDisabled() => SpriteAtlas.Wanted -= OnAtlasRequested;

    private static SpriteAtlas? GetAtlasFromLoadedBundle(string path, string atlasName)
    {
        var bundleName = BundleNames.OfAsset(path);
        if (Corvane.GetLoadedAssetBundle(bundleName, out _)?.AssetBundle is not { } bundle)
            CLog.AssetBundleLog("图集资源包未加载：" + bundleName);
        else if (bundle.HasAsset<SpriteAtlas>(atlasName))
            return bundle.Load<SpriteAtlas>(atlasName);
        else
            CLog.AssetBundleLog("图集资源加载失败：" + atlasName);
        return null;
    }

    private void OnAtlasRequested(string atlasName, Action<SpriteAtlas?> answer)
    {
        if (IsDisabled)
            return;
        CLog.AssetBundleLog("RequestAtlas:" + atlasName);
        var path = $"UIAtlas/{atlasName}.spriteatlas";
        var atlas = GetAtlasFromLoadedBundle(path, Path.GetFileName(atlasName));
        if (atlas is not null || !isAutoLoaderAtlas)
        {
            answer(atlas);
            return;
        }

        // Loaded synchronously, because the template that uses the atlas is created right after this call.
        CLog.Log(atlasName + "图集未找到，重新加载");
        atlas = Corvane.OpenBundleSync(BundleNames.OfAsset(path))?.Load<SpriteAtlas>(Path.GetFileName(atlasName));
        if (atlas is null)
            CLog.Warning("图集加载失败");
        else
            CLog.Log("图集重新加载成功：" + atlas.Name);
        answer(atlas);
    }
}
