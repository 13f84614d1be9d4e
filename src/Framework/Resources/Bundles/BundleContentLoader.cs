namespace Ferrox;

/// <summary>Loads content with the classic loaders. Each path has a bundle of its own, and the result is the first asset of this bundle.</summary>
internal sealed class BundleContentLoader : ContentLoader
{
    public override bool IsConfigurationReady => ConfigRead.configRes is not null;

    private static ResourcesModule ResourcesModule => FerroxEntry.GetModule<ResourcesModule>();

    public override AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent)
    {
        ResourcesInfo? bundle = null;
        var handle = new AssetHandle(() => ResourcesModule.ReleaseBundle(bundle));
        if (isUrgent)
            ResourcesModule.LoadAssetNow(path, FinishLoad);
        else
            ResourcesModule.LoadAsset(path, FinishLoad);
        return handle;

        void FinishLoad(ResourcesInfo? info)
        {
            bundle = info;
            handle.Finish(info?.mainObject);
            loaded?.Invoke(handle);
            // Forgets the callback. Otherwise a handle that is kept would also keep the callback's window in memory.
            loaded = null;
        }
    }

    public override string? ReadConfigurationText(string name) => ConfigRead.configRes?.LoadAsset<TextAsset>(name)?.Text;

    public override string GetFilePath(string path)
    {
        var fileStart = path.LastIndexOf('/') + 1;
        var name = path[..fileStart].ToLowerInvariant() + path[fileStart..];
        // A file that ships with the game is not always in the bundle list.
        var services = ResourcesModule.bundleServices;
        var asset = services?.CheckHaveLocalAsset(name) == true ? services.GetRawAssetInfo(name) : null;
        return asset is { IsInAPP: false } ? asset.LocalPath : AppSetting.GameFolder + name;
    }
}
