namespace Pavik.Engine;

/// <summary>An asset read so far that the main thread only has to put it together.</summary>
/// <param name="Make">Runs on the main thread.</param>
/// <param name="References">The assets it will ask for, so that they can be prepared as well.</param>
internal sealed record PreparedAsset(Func<object?> Make, IReadOnlyList<AssetReference> References)
{
    /// <summary>What comes of bytes that cannot be read, which was logged.</summary>
    public static readonly PreparedAsset Nothing = new(static () => null, []);
}
