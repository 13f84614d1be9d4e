namespace Ferrox;

/// <summary>Where a package takes its content from.</summary>
public enum PackagePlayMode
{
    /// <summary>The content comes from the bundles of the last build, without a package.</summary>
    Simulated = 1,

    /// <summary>The content comes only from the files that ship with the application.</summary>
    Offline,

    /// <summary>The content comes from the files that ship with the application, and newer files are downloaded from the content server.</summary>
    Host,
}
