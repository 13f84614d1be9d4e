namespace Ferrox;

/// <summary>A bundle that another one needs, in a debug report.</summary>
public sealed class DependBundle
{
    public string BundleName = "";
    public int RefCount;
    public int Status;
}
