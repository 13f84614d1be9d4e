namespace Pavik.Engine;

/// <summary>The bytes of an asset, together with what the code that reads them needs.</summary>
/// <param name="File">The content file from which the asset was built, for messages.</param>
/// <param name="LoadReference">Loads another asset to which this one refers; only on the main thread.</param>
internal sealed record AssetLoadContext(
    string Name,
    string File,
    AssetByteReader Bytes,
    Func<AssetReference, object?> LoadReference,
    Action<ContentProblem> Report)
{
    /// <summary>Opens the same bytes again, from their beginning; null if they cannot be read a second time.</summary>
    public Func<AssetByteReader>? ReopenBytes { get; init; }

    /// <summary>Whether pixels and samples are only read when they are needed, through <see cref="ReopenBytes"/>.</summary>
    public bool ReadsLazily { get; init; }

    /// <summary>Decides whether to log that an asset to which this one refers is missing; the game logs this only once.</summary>
    public Func<AssetReference, bool> MarkMissingAndCheckIfNew { get; init; } = static _ => true;

    /// <summary>Called with each component and record made from the file, once its fields are set, and its line; for checks outside of the game.</summary>
    public Action<object, int>? InspectObject { get; init; }
}
