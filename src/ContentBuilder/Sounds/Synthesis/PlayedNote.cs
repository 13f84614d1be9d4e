namespace Pavik.ContentBuilder;

/// <summary>Everything that determines the sound of a note. Notes with equal values are only calculated once.</summary>
/// <param name="Pitch">The pitch in semitones, where 69 is the A of 440 Hz.</param>
/// <param name="HeldSeconds">How long the note is held; null if it plays to the end of its sound.</param>
/// <param name="GlideStartPitch">The pitch from which the note slides to its own. Without a slide, both are the same.</param>
/// <param name="Brightness">How many octaves the cutoff frequencies of the filters are raised.</param>
internal readonly record struct PlayedNote(int Pitch, float? HeldSeconds, int GlideStartPitch, float Brightness);
