namespace Pavik.Engine;

/// <summary>A reference to an asset in a content file, with the line in which it stands.</summary>
internal sealed record AssetReference(Type Type, string Path, int Line);
