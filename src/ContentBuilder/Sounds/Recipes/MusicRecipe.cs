namespace Pavik.ContentBuilder;

/// <summary>A piece of music: its patterns, and the order in which they are played.</summary>
[TemplateRecord]
internal sealed class MusicRecipe
{
    /// <summary>The tempo in beats per minute. A bar has four beats.</summary>
    public float Tempo = 120;

    /// <summary>The loudness of the finished piece in decibels.</summary>
    public float Loudness = -16;

    /// <summary>Whether the piece is a loop. The sounds that have not died away at its end then go on at its beginning.</summary>
    public bool Loops = true;

    /// <summary>The instrument at whose beats the others become softer.</summary>
    public string PumpTriggerInstrument = "Kick";

    public List<MusicPattern> Patterns = [];
    public List<MusicSection> Sections = [];

    /// <summary>The notes of all instruments, and the length of the piece in bars.</summary>
    public (List<InstrumentPart> Parts, int Bars) ArrangeParts(List<Instrument> instruments)
    {
        var tempo = new Tempo(Tempo);
        var parts = instruments.ConvertAll(static instrument => new InstrumentPart(instrument));
        var bar = 0;
        foreach (var section in Sections)
        {
            var bars = section.Chords.BarCount * section.PlayCount;
            foreach (var name in section.PatternNames.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var pattern = Patterns.Find(known => known.Name == name)!;
                parts.Find(part => part.Instrument.Name == pattern.Instrument)!.AddPattern(pattern, tempo, bar, bars, section.Chords);
            }

            bar += bars;
        }

        return (parts.FindAll(static part => part.Notes.Count > 0), bar);
    }
}
