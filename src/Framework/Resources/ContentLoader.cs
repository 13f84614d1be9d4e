namespace Ferrox;

/// <summary>One of the two kinds of loaders that <see cref="GameContent"/> can use. <see cref="AppSetting.UseNewRes"/> chooses between them.</summary>
internal abstract class ContentLoader
{
    /// <summary>The classic loaders, where each path is a bundle of its own.</summary>
    public static readonly ContentLoader BundleLoader = new BundleContentLoader();

    /// <summary>The package loader, where each path is a location in one package.</summary>
    public static readonly ContentLoader PackageLoader = new PackageContentLoader();

    public static ContentLoader Current => AppSetting.UseNewRes ? PackageLoader : BundleLoader;

    public bool IsInUse => Current == this;

    /// <summary>Whether the configuration can be read yet.</summary>
    public abstract bool IsConfigurationReady { get; }

    /// <inheritdoc cref="GameContent.Load"/>
    public abstract AssetHandle Load(string path, Action<AssetHandle>? loaded, bool isUrgent);

    /// <summary>Reads a text of the configuration synchronously; null if it does not exist.</summary>
    public abstract string? ReadConfigurationText(string name);

    /// <inheritdoc cref="GameContent.GetFilePath"/>
    public abstract string GetFilePath(string path);

    /// <summary>Returns whether these loaders are in use, and logs the hint if not. For methods that only work with these loaders.</summary>
    public bool CheckInUse(string hint)
    {
        if (!IsInUse)
            CLog.Error(hint);
        return IsInUse;
    }
}
