namespace Pavik.ContentBuilder;

/// <summary>A text as people write it: its key, and the words by the names of their languages' columns.</summary>
internal sealed record SourceText(SourceFile File, int Line, string Key, IReadOnlyDictionary<string, string> Words);
