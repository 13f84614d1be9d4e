namespace Ferrox;

/// <summary>Loads through <see cref="ResourcesModule"/>; a path stands for the first asset of its bundle.</summary>
internal sealed class BundleFamily : LoaderFamily
{
    public override bool HasConfiguration => ConfigRead.configRes is not null;

    private static ResourcesModule Module => FerroxEntry.GetModule<ResourcesModule>();

    public override AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent)
    {
        ResourcesInfo? bundle = null;
        var handle = new AssetHandle(() => Module.GiveBack(bundle));
        if (isUrgent)
            Module.LoadAssetNow(path, Take);
        else
            Module.LoadAsset(path, Take);
        return handle;

        void Take(ResourcesInfo? info)
        {
            bundle = info;
            handle.Finish(info?.mainObject);
            loaded?.Invoke(handle);
            // Whoever keeps the handle must not keep the window that asked, and all that it showed.
            loaded = null;
        }
    }

    public override string? ReadConfiguration(string name) => ConfigRead.configRes?.LoadAsset<TextAsset>(name)?.Text;

    public override string FindFile(string path)
    {
        var fileStart = path.LastIndexOf('/') + 1;
        var name = path[..fileStart].ToLowerInvariant() + path[fileStart..];
        // What ships with the game itself needs no entry in its list.
        var services = Module.bundleServices;
        var asset = services?.CheckHaveLocalAsset(name) == true ? services.GetRawAssetInfo(name) : null;
        return asset is { IsInAPP: false } ? asset.LocalPath : AppSetting.GameFolder + name;
    }
}
