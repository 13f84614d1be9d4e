namespace Pavik.Gallery;

/// <summary>What a sheet shows, with two lines to write under it.</summary>
/// <param name="Detail">Tells pictures of the same thing apart; may be empty.</param>
internal sealed record Picture(string Name, string Detail, Texture Pixels)
{
    /// <summary>What was found to be wrong with what it shows; written below the lines.</summary>
    public IReadOnlyList<string> Faults { get; init; } = [];
}
