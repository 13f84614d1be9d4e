namespace Ferrox;

/// <summary>A bundle that another one needs, in a debug report.</summary>
public sealed class DependBundle
{
    public const int NotLoaded = 5;

    public string BundleName = "";
    public int RefCount;

    /// <summary>0 if the bundle is loaded, otherwise <see cref="NotLoaded"/>.</summary>
    public int Status;
}
