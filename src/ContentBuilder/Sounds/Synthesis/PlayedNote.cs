namespace Pavik.ContentBuilder;

/// <summary>What one note sounds like; equal ones are made once.</summary>
/// <param name="Pitch">Semitones, where 69 is the A of 440 Hz.</param>
/// <param name="Seconds">How long it is held; none for as long as it rings.</param>
/// <param name="From">The pitch that it slides from.</param>
/// <param name="Brightness">Octaves that the filters open further.</param>
internal readonly record struct PlayedNote(int Pitch, float? Seconds, int From, float Brightness);
