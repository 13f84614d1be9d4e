namespace Ferrox.Resources;

/// <summary>Knows where each bundle and each raw file is stored; a name that it does not know gets a record with an empty path, and one log line.</summary>
public interface IBundleServices
{
    bool CheckContentIntegrity(string name);

    BundleAssetInfo GetAssetBundleInfo(string name);

    RawAssetInfo GetRawAssetInfo(string name);

    bool CheckHaveLocalAsset(string name);
}
