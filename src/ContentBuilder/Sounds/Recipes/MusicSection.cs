namespace Pavik.ContentBuilder;

/// <summary>A section of a piece: its chords, and the patterns that are played with them.</summary>
[TemplateRecord]
internal sealed class MusicSection
{
    public ChordProgression Chords = new();

    /// <summary>How many times the chords are played.</summary>
    public int PlayCount = 1;

    /// <summary>Names of patterns, with spaces between them.</summary>
    public string PatternNames = "";
}
