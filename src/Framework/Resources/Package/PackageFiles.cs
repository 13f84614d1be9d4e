using System.Globalization;
using System.Text;

namespace Ferrox;

/// <summary>Finds and opens the files of a package on this device.</summary>
internal sealed class PackageFiles(string packageName, PackageSources sources)
{
    private readonly Lock openLock = new();
    private readonly Dictionary<(string Name, string Digest), Bundle> openBundles = [];

    private string UpdatedFolder => $"{AppSetting.PersistentDataPath}ResPackage/{packageName}/";

    private string UpdatedManifestPath => UpdatedFolder + "manifest.json";

    /// <summary>Reads the list of the content that ships with the application; null if there is none.</summary>
    /// <exception cref="InvalidDataException">The list is damaged.</exception>
    public PackageManifest? ReadBuiltInManifest()
    {
        if (DataFiles.Read(GetBuiltInPath(AssetPackage.VersionFileName)) is not { } version)
            return null;
        var file = GetBuiltInPath(AssetPackage.GetManifestFileName(long.Parse(Encoding.UTF8.GetString(version), CultureInfo.InvariantCulture)));
        return PackageManifest.Parse(DataFiles.Read(file));
    }

    /// <summary>Reads the list of the content after the last update; null if there was no update.</summary>
    public PackageManifest? ReadUpdatedManifest()
    {
        try
        {
            return DataFiles.Read(UpdatedManifestPath) is { } json ? PackageManifest.Parse(json) : null;
        }
        catch (InvalidDataException damage)
        {
            DataFiles.Quarantine(UpdatedManifestPath, damage.Message);
            return null;
        }
    }

    /// <summary>Saves the list for the next start, and deletes the files that neither this content nor the previous one needs.</summary>
    public void SaveManifestAndDeleteUnneededFiles(PackageManifest content, PackageManifest before)
    {
        if (!DataFiles.Write(UpdatedManifestPath, content.SerializeToJson()))
            return;
        var needed = content.Bundles.Concat(before.Bundles).Select(GetDownloadPath).Append(UpdatedManifestPath).ToHashSet();
        foreach (var file in Directory.GetFiles(UpdatedFolder))
            if (!needed.Contains(file))
                File.Delete(file);
    }

    /// <summary>Returns the path for a file from the server. Its name is the file's digest, so that a newer version never replaces a file in use.</summary>
    public string GetDownloadPath(PackageBundle bundle) => UpdatedFolder + bundle.Digest;

    /// <summary>Returns the path of the bundle's file; null if it is not on this device.</summary>
    public string? FindPath(PackageBundle bundle)
    {
        if (sources.QueryServices?.QueryStreamingAssets(packageName, bundle.Name, bundle.Digest) != false)
            return GetBuiltInPath(bundle.Name);
        if (sources.DeliveryQueryServices?.QueryDeliveryFiles(packageName, bundle.Name) == true)
            return sources.DeliveryQueryServices.GetDeliveryFileInfo(packageName, bundle.Name);
        return File.Exists(GetDownloadPath(bundle)) ? GetDownloadPath(bundle) : null;
    }

    /// <summary>Opens the bundle, on any thread. Later calls return the same object. After a failure, which is logged, the result is null.</summary>
    public Bundle? OpenBundle(PackageBundle bundle)
    {
        lock (openLock)
        {
            if (openBundles.TryGetValue((bundle.Name, bundle.Digest), out var known))
                return known;
            if (FindPath(bundle) is not { } path)
            {
                CLog.Error($"The bundle '{bundle.Name}' is not on this device.");
                return null;
            }

            if (OpenBundleFile(bundle, path) is { } opened)
            {
                openBundles.Add((bundle.Name, bundle.Digest), opened);
                return opened;
            }

            // Deletes a download that cannot be read, so that the next request fetches the file again.
            if (path == GetDownloadPath(bundle))
                FileManager.Instance.DelFile(path);
            return null;
        }
    }

    private string GetBuiltInPath(string file) => Path.Combine(sources.BuiltInFolder, file);

    private Bundle? OpenBundleFile(PackageBundle bundle, string path)
    {
        var services = sources.DecryptionServices;
        try
        {
            switch (bundle.Method)
            {
                case BundleLoadMethod.FileOffset:
                    return Bundle.Open(path, (long)services.LoadFromFileOffset(bundle.Name, path));
                case BundleLoadMethod.Memory:
                    return Bundle.Open(services.LoadFromMemory(bundle.Name, path));
                case BundleLoadMethod.Stream:
                    using (var stream = services.LoadFromStream(bundle.Name, path))
                    {
                        var bytes = new MemoryStream();
                        stream.CopyTo(bytes, services.GetManagedReadBufferSize());
                        return Bundle.Open(bytes.ToArray());
                    }

                default:
                    return Bundle.Open(path);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            CLog.Error($"The bundle '{bundle.Name}' cannot be read from '{path}': {failure.Message}");
            return null;
        }
    }
}
