namespace Ferrox;

/// <summary>The package loader. Loads through <see cref="YOResourcesModule"/>.</summary>
internal sealed class PackageFamily : LoaderFamily
{
    public override bool HasConfiguration => true;

    private static YOResourcesModule Module => FerroxEntry.GetModule<YOResourcesModule>();

    // This loader has no queue, so isUrgent changes nothing.
    public override AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent) => Module.LoadAsset(path, loaded);

    public override string? ReadConfiguration(string name)
    {
        var handle = Module.LoadAssetSync<TextAsset>(name);
        var text = (handle?.AssetObject as TextAsset)?.Text;
        handle?.Release();
        return text;
    }

    public override string FindFile(string path) => $"{AppSetting.PlatformName}/ResPackage/DefaultPackage/{Module.GetBundleName(path)}";
}
