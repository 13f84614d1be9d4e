namespace Ferrox;

/// <summary>The places where a package finds its files, and the services that it needs for this.</summary>
public sealed class PackageSources
{
    /// <summary>The folder with the content that ships with the application.</summary>
    public required string BuiltInFolder { get; init; }

    public DecryptionServices DecryptionServices { get; init; } = new();

    /// <summary>Tells which files ship with the application. This property, <see cref="DeliveryQueryServices"/> and <see cref="RemoteServices"/> are only needed in host mode, because only then files are downloaded.</summary>
    public GameQueryServices? QueryServices { get; init; }

    public DefaultDeliveryQueryServices? DeliveryQueryServices { get; init; }

    public YOResourcesModule.RemoteServices? RemoteServices { get; init; }
}
