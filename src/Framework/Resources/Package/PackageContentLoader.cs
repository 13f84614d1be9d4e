/*
 * Answers the calls of ContentLoader by passing each path unchanged to the module as a location.
 */
namespace Ferrox;

/// <summary>The package loader. Loads through <see cref="YOResourcesModule"/>.</summary>
internal sealed class PackageContentLoader : ContentLoader
{
    public override bool IsConfigurationReady => true;

    private static YOResourcesModule YOResourcesModule => FerroxEntry.GetModule<YOResourcesModule>();

    // This loader has no queue, so isUrgent changes nothing.
    public override AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent) => YOResourcesModule.LoadAsset(path, loaded);

    public override string? ReadConfigurationText(string name)
    {
        var handle = YOResourcesModule.LoadAssetSync<TextAsset>(name);
        var text = (handle?.AssetObject as TextAsset)?.Text;
        // The text is taken out before the release, while the handle still holds the asset. It is
        // null if there is no handle or the asset is not a TextAsset.
        handle?.Release();
        return text;
    }

    public override string GetFilePath(string path) => $"{AppSetting.PlatformName}/ResPackage/DefaultPackage/{YOResourcesModule.GetBundleName(path)}";
}
