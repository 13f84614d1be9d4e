namespace Pavik.Engine;

/// <summary>Lists all built bundles and, for each of them, the other bundles that it needs.</summary>
public sealed class BundleManifest : DataAsset
{
    /// <summary>The name of the bundle that holds the manifest.</summary>
    public const string BundleName = AssetStore.ProjectName;

    public const string AssetName = "AssetBundleManifest";

    [TemplateField] private BundleDependencies[] bundles = [];
    private Dictionary<string, BundleDependencies>? bundlesByName;

    /// <summary>All bundle names in the order of the build.</summary>
    public IEnumerable<string> BundleNames => bundles.Select(bundle => bundle.Name);

    /// <summary>The names of bundles that are a variant of another one, such as "base.variant".</summary>
    public string[] VariantBundleNames => [.. bundles.Where(bundle => bundle.IsVariant).Select(bundle => bundle.Name)];

    /// <summary>Everything the bundle needs, directly or through others, each name once.</summary>
    public string[] GetAllDependencies(string bundle)
    {
        bundlesByName ??= bundles.ToDictionary(entry => entry.Name);
        var found = new List<string>();
        CollectDependencies(bundle);
        found.Remove(bundle);
        return [.. found];

        void CollectDependencies(string name)
        {
            if (!bundlesByName.TryGetValue(name, out var entry))
                return;
            foreach (var need in entry.Needs)
            {
                if (found.Contains(need))
                    continue;
                found.Add(need);
                CollectDependencies(need);
            }
        }
    }
}
