using System.Globalization;

namespace Ferrox;

/// <summary>A set of bundles whose assets have locations, in any case: what ships with the game, and in host mode what the content server has newer.</summary>
public sealed class AssetPackage(string name)
{
    /// <summary>Names the newest version, beside the files of a package.</summary>
    public const string VersionFile = "version.txt";

    private const float TimeOut = 60;

    private PackageManifest builtIn = new();
    private PackageManifest manifest = new();
    private PackageFiles files = new(name, new PackageSources { BuiltInFolder = "" });
    private PackageServer? server;

    /// <summary>The version of the content in use.</summary>
    public long PackageVersion => manifest.Version;

    private PackageServer Server => server ?? throw new FerroxException($"The package '{name}' has no content server.");

    /// <summary>The list of that version, beside the files of a package.</summary>
    public static string ManifestFile(long version) => string.Create(CultureInfo.InvariantCulture, $"manifest_{version}.json");

    /// <summary>Begins with the bundles of a folder as they lie there.</summary>
    public void Simulate(string bundleFolder)
    {
        files = new PackageFiles(name, new PackageSources { BuiltInFolder = bundleFolder });
        manifest = PackageBuild.Describe(bundleFolder);
    }

    /// <summary>Begins with the newest content that is on this device; with a server there need not be any.</summary>
    /// <exception cref="InvalidDataException">There is none, or it is damaged.</exception>
    public void Initialize(PackageSources sources)
    {
        files = new PackageFiles(name, sources);
        // What comes from a server needs a place to stay.
        server = sources.RemoteServices is { } services && AppSetting.PersistentDataPath.Length > 0 ? new PackageServer(services) : null;
        if (files.ReadBuiltIn() is { } shipped)
            builtIn = shipped;
        else if (server is null)
            throw new InvalidDataException($"There is no package in '{sources.BuiltInFolder}'.");
        manifest = server is not null && files.ReadUpdated() is { } updated && updated.Version > builtIn.Version ? updated : builtIn;
    }

    /// <summary>Whether this very file ships with the application.</summary>
    public bool IsBuiltIn(string fileName, string checksum) => builtIn.Find(fileName)?.Digest == checksum;

    /// <summary>The newest version on the server.</summary>
    /// <exception cref="FerroxException">The server did not tell.</exception>
    public async Task<long> RequestPackageVersion()
    {
        var text = (await Server.Ask(VersionFile, TimeOut)).Text;
        return long.TryParse(text, CultureInfo.InvariantCulture, out var version) ? version : throw new FerroxException($"The content server names no version: '{text}'");
    }

    /// <summary>The content of that version, which is not in use yet.</summary>
    /// <exception cref="FerroxException">The server did not give it.</exception>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    public async Task<PackageManifest> RequestManifest(long version)
        => PackageManifest.Read((await Server.Ask(ManifestFile(version), TimeOut)).Bytes);

    /// <summary>For what that content has and this device has not.</summary>
    /// <param name="content">None for that in use.</param>
    /// <param name="tags">Leaves out the bundles with none of them.</param>
    public PackageDownloader CreateDownloader(PackageManifest? content = null, ICollection<string>? tags = null)
    {
        var missing = (content ?? manifest).Bundles
            .Where(bundle => tags is null || bundle.Tags.Any(tags.Contains))
            .Where(bundle => files.Find(bundle) is null)
            .DistinctBy(static bundle => bundle.Digest);
        return new PackageDownloader([.. missing], Fetch);
    }

    /// <summary>Takes the content into use, now and when the game starts again.</summary>
    public void UpdateManifest(PackageManifest content)
    {
        files.SaveUpdated(content, manifest);
        manifest = content;
    }

    /// <summary>The bundle that holds the location; empty when there is none.</summary>
    public string GetBundleName(string location) => manifest.FindAsset(location).Holder?.Name ?? "";

    /// <summary>None, and one log line, when there is no such asset on this device.</summary>
    public PackageAsset? Open(string location) => Find(location) is ({ } holder, var asset) ? Open(holder, asset) : null;

    /// <summary>As <see cref="Open(string)"/>, on a later frame; in host mode it brings what is missing.</summary>
    public async Task<PackageAsset?> OpenAsync(string location)
    {
        if (Find(location) is not ({ } holder, var asset))
        {
            await Task.Yield();
            return null;
        }

        if (server is not null)
            foreach (var bundle in WithNeeds(holder))
                if (files.Find(bundle) is null)
                    await Fetch(bundle, attempt: 0);
        return await Runtime.Current.Background.Run(location, () => Open(holder, asset));
    }

    private Task<string> Fetch(PackageBundle bundle, int attempt) => Server.Download(bundle, files.DownloadPath(bundle), TimeOut, attempt);

    private (PackageBundle? Holder, string Asset) Find(string location)
    {
        var found = manifest.FindAsset(location);
        if (found.Holder is null)
            CLog.Error($"The package '{name}' has nothing at '{location}'.");
        return found;
    }

    private PackageAsset? Open(PackageBundle holder, string asset)
    {
        Bundle? opened = null;
        foreach (var bundle in WithNeeds(holder))
            opened = files.Open(bundle);
        return opened is null ? null : new PackageAsset(opened, asset);
    }

    // The holder comes last.
    private IEnumerable<PackageBundle> WithNeeds(PackageBundle holder) => holder.Needs.Select(manifest.Find).OfType<PackageBundle>().Append(holder);
}
