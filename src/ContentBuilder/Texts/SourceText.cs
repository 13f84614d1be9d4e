namespace Pavik.ContentBuilder;

/// <summary>A text as people write it: its key, and the words by the names of their languages' columns.</summary>
internal sealed record SourceText(SourceFile File, int Line, string Key)
{
    public Dictionary<string, string> Words { get; } = [];

    /// <summary>Something in its lines is wrong and was told, so that nothing else is to be said about it.</summary>
    public bool IsDamaged { get; set; }
}
