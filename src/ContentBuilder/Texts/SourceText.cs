namespace Pavik.ContentBuilder;

/// <summary>A text of the game: its key, and its words in each language.</summary>
internal sealed record SourceText(SourceFile File, int Line, string Key)
{
    public Dictionary<string, string> WordsByLanguage { get; } = [];

    /// <summary>Whether a mistake in its lines was already reported, so that no further mistakes of this text are reported.</summary>
    public bool HasReportedMistake { get; set; }
}
