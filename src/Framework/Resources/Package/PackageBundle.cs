namespace Ferrox;

/// <summary>One bundle of a package, as the package's list describes it.</summary>
public sealed class PackageBundle
{
    /// <summary>Also the name of its file.</summary>
    public string Name = "";

    /// <summary>Size and MD5 digest of the file as it is stored.</summary>
    public long Size;

    public string Digest = "";
    public BundleLoadMethod Method;

    /// <summary>All other bundles that its assets refer to.</summary>
    public string[] Needs = [];

    /// <summary>Parts of the content that can be downloaded on their own.</summary>
    public string[] Tags = [];

    /// <summary>The names of its assets by location.</summary>
    public Dictionary<string, string> Assets = [];
}
