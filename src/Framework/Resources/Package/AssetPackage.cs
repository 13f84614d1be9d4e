using System.Globalization;

namespace Ferrox;

/// <summary>
/// The content for the package loader: a set of bundles in which each asset has a location.
/// It ships with the game, and in host mode newer files come from the content server.
/// </summary>
public sealed class AssetPackage(string name)
{
    /// <summary>The file with the number of the newest version. It lies beside the package's other files.</summary>
    public const string VersionFileName = "version.txt";

    private const float RequestTimeoutSeconds = 60;

    private PackageManifest builtInManifest = new();
    private PackageManifest manifest = new();
    private PackageFiles packageFiles = new(name, new PackageSources { BuiltInFolder = "" });
    private PackageServerClient? server;

    /// <summary>The version of the content in use.</summary>
    public long PackageVersion => manifest.Version;

    private PackageServerClient RequiredServer => server ?? throw new FerroxException($"The package '{name}' has no content server.");

    /// <summary>Returns the name of the file with the list of this version's bundles. It lies beside the package's other files.</summary>
    public static string GetManifestFileName(long version) => string.Create(CultureInfo.InvariantCulture, $"manifest_{version}.json");

    /// <summary>Starts without a package: uses the bundles in a folder as they are.</summary>
    public void InitializeFromBundleFolder(string bundleFolder)
    {
        packageFiles = new PackageFiles(name, new PackageSources { BuiltInFolder = bundleFolder });
        manifest = PackageBuilder.CreateManifest(bundleFolder);
    }

    /// <summary>Starts with the newest content on this device. If there is a server, the device need not have any content yet.</summary>
    /// <exception cref="InvalidDataException">There is no content, or its list is damaged.</exception>
    public void Initialize(PackageSources sources)
    {
        packageFiles = new PackageFiles(name, sources);
        // Without a folder for saved data, downloads could not be stored, so no server is used.
        server = sources.RemoteServices is { } services && AppSetting.PersistentDataPath.Length > 0 ? new PackageServerClient(services) : null;
        if (packageFiles.ReadBuiltInManifest() is { } shipped)
            builtInManifest = shipped;
        else if (server is null)
            throw new InvalidDataException($"There is no package in '{sources.BuiltInFolder}'.");
        manifest = server is not null && packageFiles.ReadUpdatedManifest() is { } updated && updated.Version > builtInManifest.Version
            ? updated
            : builtInManifest;
    }

    /// <summary>Whether a file with this name and checksum ships with the application.</summary>
    public bool IsBuiltIn(string fileName, string checksum) => builtInManifest.FindBundle(fileName)?.Digest == checksum;

    /// <summary>Asks the server for the number of the newest version.</summary>
    /// <exception cref="FerroxException">The server did not send a version.</exception>
    public async Task<long> RequestLatestVersion()
    {
        var text = (await RequiredServer.RequestFile(VersionFileName, RequestTimeoutSeconds)).ResponseText;
        if (long.TryParse(text, CultureInfo.InvariantCulture, out var version))
            return version;
        throw new FerroxException($"The content server should send a version number, but sent '{text}'.");
    }

    /// <summary>Requests the list of this version's content. It is not used before <see cref="UpdateManifest"/>.</summary>
    /// <exception cref="FerroxException">The server did not send the list.</exception>
    /// <exception cref="InvalidDataException">The list is damaged.</exception>
    public async Task<PackageManifest> RequestManifest(long version)
        => PackageManifest.Parse((await RequiredServer.RequestFile(GetManifestFileName(version), RequestTimeoutSeconds)).ResponseBytes);

    /// <summary>Creates a downloader for all files of the content that this device does not have.</summary>
    /// <param name="content">Null means the present content.</param>
    /// <param name="tags">If given, only bundles with one of these tags are downloaded.</param>
    public PackageDownloader CreateDownloader(PackageManifest? content = null, ICollection<string>? tags = null)
    {
        var missing = (content ?? manifest).Bundles
            .Where(bundle => tags is null || bundle.Tags.Any(tags.Contains))
            .Where(bundle => packageFiles.FindPath(bundle) is null)
            .DistinctBy(static bundle => bundle.Digest);
        return new PackageDownloader([.. missing], DownloadBundle);
    }

    /// <summary>Uses this content from now on, and also after the next start.</summary>
    public void UpdateManifest(PackageManifest content)
    {
        packageFiles.SaveManifestAndDeleteUnneededFiles(content, manifest);
        manifest = content;
    }

    /// <summary>Returns the name of the bundle with the asset at this location; empty if there is none.</summary>
    public string GetBundleName(string location) => manifest.FindAsset(location).Holder?.Name ?? "";

    /// <summary>Opens the bundle with the asset. If the asset is not on this device, the result is null, and this is logged.</summary>
    public PackageAsset? OpenAsset(string location) => FindAsset(location) is ({ } holder, var asset) ? OpenFromBundle(holder, asset) : null;

    /// <summary>Opens the bundle with the asset, and returns the result in a later frame. In host mode, missing files are downloaded.</summary>
    public async Task<PackageAsset?> OpenAssetAsync(string location)
    {
        if (FindAsset(location) is not ({ } holder, var asset))
        {
            await Task.Yield();
            return null;
        }

        if (server is not null)
            foreach (var bundle in GetBundleWithDependencies(holder))
                if (packageFiles.FindPath(bundle) is null)
                    await DownloadBundle(bundle, attempt: 0);
        return await Runtime.Current.BackgroundWork.Run(location, () => OpenFromBundle(holder, asset));
    }

    private Task<string> DownloadBundle(PackageBundle bundle, int attempt)
        => RequiredServer.DownloadBundle(bundle, packageFiles.GetDownloadPath(bundle), RequestTimeoutSeconds, attempt);

    private (PackageBundle? Holder, string Asset) FindAsset(string location)
    {
        var found = manifest.FindAsset(location);
        if (found.Holder is null)
            CLog.Error($"The package '{name}' has no asset '{location}'.");
        return found;
    }

    private PackageAsset? OpenFromBundle(PackageBundle holder, string asset)
    {
        Bundle? opened = null;
        foreach (var bundle in GetBundleWithDependencies(holder))
            opened = packageFiles.OpenBundle(bundle);
        return opened is null ? null : new PackageAsset(opened, asset);
    }

    // The bundles that this one needs, and then the bundle itself.
    private IEnumerable<PackageBundle> GetBundleWithDependencies(PackageBundle holder)
        => holder.Needs.Select(manifest.FindBundle).OfType<PackageBundle>().Append(holder);
}
