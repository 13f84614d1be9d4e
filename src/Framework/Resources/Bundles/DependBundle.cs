namespace Ferrox;

/// <summary>A bundle that another one needs, in a debug report.</summary>
public sealed class DependBundle
{
    public const int NotLoadedStatus = 5;

    public string BundleName = "";
    public int RefCount;

    /// <summary>0 if the bundle is loaded, otherwise <see cref="NotLoadedStatus"/>.</summary>
    public int Status;
}
