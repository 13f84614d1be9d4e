namespace Ferrox;

/// <summary>One of the two families of loaders behind <see cref="GameContent"/>; <see cref="AppSetting.UseNewRes"/> chooses between them.</summary>
internal abstract class LoaderFamily
{
    /// <summary>The classic one: every path is a bundle.</summary>
    public static readonly LoaderFamily Bundles = new BundleFamily();

    /// <summary>Every path is a location in one package.</summary>
    public static readonly LoaderFamily Packages = new PackageFamily();

    public static LoaderFamily Current => AppSetting.UseNewRes ? Packages : Bundles;

    public bool IsInUse => Current == this;

    /// <summary>Whether the configuration can be read yet.</summary>
    public abstract bool HasConfiguration { get; }

    /// <inheritdoc cref="GameContent.Load"/>
    public abstract AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent);

    /// <summary>One text of the configuration, at once; none when it is missing.</summary>
    public abstract string? ReadConfiguration(string name);

    /// <inheritdoc cref="GameContent.FindFile"/>
    public abstract string FindFile(string path);

    /// <summary>For calls that only this family serves: the log gets the hint while the other one is in use.</summary>
    public bool Demand(string hint)
    {
        if (!IsInUse)
            CLog.Error(hint);
        return IsInUse;
    }
}
