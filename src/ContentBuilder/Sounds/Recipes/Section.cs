namespace Pavik.ContentBuilder;

/// <summary>A part of a piece with its chords and the patterns that play to them.</summary>
[TemplateRecord]
internal sealed class Section
{
    public Progression Chords = new();

    /// <summary>How often the chords are played.</summary>
    public int Times = 1;

    /// <summary>Names of patterns, with spaces between them.</summary>
    public string Plays = "";
}
