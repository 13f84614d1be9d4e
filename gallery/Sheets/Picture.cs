namespace Pavik.Gallery;

/// <summary>A picture for a sheet, with two lines of text that are written under it.</summary>
/// <param name="Detail">The second line, which tells pictures of the same thing apart; may be empty.</param>
internal sealed record Picture(string Name, string Detail, Texture Texture)
{
    /// <summary>The faults that were found in the thing that the picture shows. They are written below the two lines.</summary>
    public IReadOnlyList<string> Errors { get; init; } = [];
}
