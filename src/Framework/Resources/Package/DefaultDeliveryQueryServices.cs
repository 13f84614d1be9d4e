namespace Ferrox;

/// <summary>Finds files that a platform delivers in its own way. No platform of this game does this, so nothing is ever found.</summary>
public sealed class DefaultDeliveryQueryServices
{
    public bool QueryDeliveryFiles(string packageName, string fileName) => false;

    /// <summary>Returns the path of a file that the platform has delivered in its own way.</summary>
    public string GetDeliveryFileInfo(string packageName, string fileName) => throw new NotImplementedException();
}
