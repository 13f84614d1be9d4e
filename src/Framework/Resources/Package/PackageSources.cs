namespace Ferrox;

/// <summary>The places where a package finds its files, and the services that it needs for this.</summary>
public sealed class PackageSources
{
    /// <summary>The folder with the content that ships with the application.</summary>
    public required string BuiltInFolder { get; init; }

    public DecryptionServices DecryptionServices { get; init; } = new();

    /// <summary>Tells which files ship with the application; null if all of them do, as outside host mode.</summary>
    public GameQueryServices? QueryServices { get; init; }

    public DefaultDeliveryQueryServices? DeliveryQueryServices { get; init; }

    /// <summary>The addresses on the content server; null if nothing is downloaded, as outside host mode.</summary>
    public YOResourcesModule.RemoteServices? RemoteServices { get; init; }
}
