namespace Ferrox;

/// <summary>Where a package takes its content from.</summary>
public enum PackagePlayMode
{
    /// <summary>From the bundles of the last build, without a package.</summary>
    Simulated = 1,

    /// <summary>From what ships with the application.</summary>
    Offline,

    /// <summary>From there, and what is newer from the content server.</summary>
    Host,
}
