namespace Ferrox;

/// <summary>For files that a platform delivers in ways of its own; here none does.</summary>
public sealed class DefaultDeliveryQueryServices
{
    public bool QueryDeliveryFiles(string packageName, string fileName) => false;

    /// <summary>The path of such a file.</summary>
    public string GetDeliveryFileInfo(string packageName, string fileName) => throw new NotImplementedException();
}
