namespace Pavik.ContentBuilder;

/// <summary>A note at its place in the piece.</summary>
/// <param name="Start">Seconds.</param>
/// <param name="Volume">The factor that its samples are played at.</param>
internal readonly record struct NoteEvent(double Start, float Volume, PlayedNote Note);
