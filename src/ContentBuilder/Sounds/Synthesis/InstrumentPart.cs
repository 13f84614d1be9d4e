namespace Pavik.ContentBuilder;

/// <summary>All notes of one instrument.</summary>
internal sealed record InstrumentPart(Instrument Instrument)
{
    public List<NoteEvent> Notes { get; } = [];

    /// <summary>Adds a pattern, which is repeated for a number of bars.</summary>
    /// <param name="start">The bar in which the pattern begins, from 0.</param>
    public void AddPattern(MusicPattern pattern, Tempo tempo, int start, int bars, ChordProgression chords)
    {
        var lastEnd = -1.0;
        var lastPitch = 0;
        for (var again = 0; again < bars; again += pattern.Notes.BarCount)
        {
            foreach (var step in pattern.Notes.Steps)
            {
                var at = again + step.StartBar;
                if (at >= bars)
                    return;
                var share = (float)(at / bars);
                var heard = step.Volume * pattern.Volume.Evaluate(share);
                var slides = Instrument.Glide > 0 && Math.Abs(lastEnd - at) < MusicPhrase.TimeTolerance;

                // Rounded, so that equal notes have equal values in all bars, and their sound is made only once.
                var held = MathF.Round((float)((step.EndBar - step.StartBar) * tempo.BarSeconds), 3);
                var brightness = MathF.Round(pattern.Brightness.Evaluate(share), 1);
                foreach (var note in step.Notes)
                {
                    float? seconds = note.Kind == ScoreNoteKind.Strike ? null : held;
                    foreach (var pitch in chords.GetChordAt(at).GetPitches(note, Instrument.LowestNote))
                    {
                        var from = slides ? lastPitch : pitch;
                        var played = new PlayedNote(pitch, seconds, from, brightness);
                        Notes.Add(new NoteEvent((start + at) * tempo.BarSeconds, heard * heard, played));
                        lastPitch = pitch;
                    }
                }

                lastEnd = again + step.EndBar;
            }
        }
    }
}
