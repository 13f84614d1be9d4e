namespace Ferrox.Resources;

/// <summary>Finds where each bundle and each raw file is stored. For an unknown name the record has an empty path, and this is logged.</summary>
public interface IBundleServices
{
    bool CheckContentIntegrity(string name);

    BundleAssetInfo GetAssetBundleInfo(string name);

    RawAssetInfo GetRawAssetInfo(string name);

    bool CheckHaveLocalAsset(string name);
}
