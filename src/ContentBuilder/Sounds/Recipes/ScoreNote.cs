namespace Pavik.ContentBuilder;

/// <summary>A note as it is written in a phrase. Its pitch can depend on the current chord and the instrument.</summary>
/// <param name="PitchOrToneIndex">The pitch, or the index of the chord's tone, from 0.</param>
internal readonly record struct ScoreNote(ScoreNoteKind Kind, int PitchOrToneIndex = 0, int OctaveShift = 0);
