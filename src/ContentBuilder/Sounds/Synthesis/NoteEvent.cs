namespace Pavik.ContentBuilder;

/// <summary>A note, and when it is played in the piece.</summary>
/// <param name="StartSeconds">The seconds from the start of the piece to the note.</param>
/// <param name="Volume">The factor by which the note's samples are multiplied.</param>
internal readonly record struct NoteEvent(double StartSeconds, float Volume, PlayedNote Note);
