namespace Pavik.Engine;

/// <summary>An asset's bytes, with what its reader needs besides.</summary>
/// <param name="File">The content file it was built from, for messages.</param>
/// <param name="Load">Gives the other assets that this one names; on the main thread.</param>
internal sealed record AssetData(string Name, string File, AssetBytes Bytes, Func<AssetReference, object?> Load, Action<ContentProblem> Report)
{
    /// <summary>Gives the same bytes later, from their beginning; none if they lie nowhere.</summary>
    public Func<AssetBytes>? Reopen { get; init; }

    /// <summary>Pixels and samples are left for <see cref="Reopen"/>.</summary>
    public bool IsUnseen { get; init; }

    /// <summary>Whether the absence of another asset is to be reported.</summary>
    public Func<AssetReference, bool> IsNews { get; init; } = static _ => true;

    /// <summary>Gets every component and record that the file made, filled, with its line; for those who look closer than the game does.</summary>
    public Action<object, int>? Inspect { get; init; }
}
