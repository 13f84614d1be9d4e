namespace Ferrox;

/// <summary>Tells which files of a package ship with the application.</summary>
public sealed class GameQueryServices(AssetPackage package)
{
    public bool QueryStreamingAssets(string packageName, string fileName, string fileChecksum) => package.IsBuiltIn(fileName, fileChecksum);
}
