namespace Ferrox;

/// <summary>Where a package finds its files, and what it asks about them.</summary>
public sealed class PackageSources
{
    /// <summary>Holds what ships with the application.</summary>
    public required string BuiltInFolder { get; init; }

    public DecryptionServices DecryptionServices { get; init; } = new();

    /// <summary>This and the next two are for host mode; without them all files ship with the application.</summary>
    public GameQueryServices? QueryServices { get; init; }

    public DefaultDeliveryQueryServices? DeliveryQueryServices { get; init; }

    public YOResourcesModule.RemoteServices? RemoteServices { get; init; }
}
