namespace Pavik.ContentBuilder;

/// <summary>A note as a phrase names it; the chord and the instrument say how high it is.</summary>
/// <param name="Number">The pitch, or which tone of the chord from 0 on.</param>
internal readonly record struct ScoreNote(ScoreNoteKind Kind, int Number = 0, int Octaves = 0);
