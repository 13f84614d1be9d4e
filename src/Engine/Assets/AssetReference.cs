namespace Pavik.Engine;

/// <summary>An asset that a content file names, and the place that names it.</summary>
internal sealed record AssetReference(Type Type, string Path, int Line);
