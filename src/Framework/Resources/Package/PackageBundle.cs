namespace Ferrox;

/// <summary>One bundle of a package, as the package's list describes it.</summary>
public sealed class PackageBundle
{
    /// <summary>The name of the bundle, which is also the name of its file.</summary>
    public string Name = "";

    /// <summary>Size and MD5 digest of the file as it is stored.</summary>
    public long Size;

    public string Digest = "";
    public BundleLoadMethod Method;

    /// <summary>The names of all other bundles to which the assets of this bundle refer.</summary>
    public string[] Needs = [];

    /// <summary>The parts of the content to which the bundle belongs. Each part can be downloaded separately.</summary>
    public string[] Tags = [];

    /// <summary>The names of the bundle's assets, by location.</summary>
    public Dictionary<string, string> Assets = [];
}
