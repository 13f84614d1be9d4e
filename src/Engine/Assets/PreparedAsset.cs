namespace Pavik.Engine;

/// <summary>An asset that has been read and decoded, which any thread can do; the main thread only has to put it together.</summary>
/// <param name="Create">Puts the asset together; runs on the main thread.</param>
/// <param name="References">The other assets to which this one refers, so that they can be prepared as well.</param>
internal sealed record PreparedAsset(Func<object?> Create, IReadOnlyList<AssetReference> References)
{
    /// <summary>Stands for an asset whose bytes could not be read; the error has been logged.</summary>
    public static readonly PreparedAsset Nothing = new(static () => null, []);
}
