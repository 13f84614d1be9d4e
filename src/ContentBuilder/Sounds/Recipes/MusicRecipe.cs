namespace Pavik.ContentBuilder;

/// <summary>A piece of music: what is played, and which of it when.</summary>
[TemplateRecord]
internal sealed class MusicRecipe
{
    /// <summary>Beats a minute; a bar has four.</summary>
    public float Tempo = 120;

    /// <summary>Decibels; what the whole is brought to.</summary>
    public float Loudness = -16;

    /// <summary>Its end leads back to its beginning, with everything that still sounds.</summary>
    public bool Loops = true;

    /// <summary>The instrument that others make way for.</summary>
    public string Leader = "Kick";

    public List<Pattern> Patterns = [];
    public List<Section> Sections = [];

    /// <summary>All that is to be played, and how many bars it takes.</summary>
    public (List<Part> Parts, int Bars) Arrange(List<Instrument> instruments)
    {
        var tempo = new Tempo(Tempo);
        var parts = instruments.ConvertAll(static instrument => new Part(instrument));
        var bar = 0;
        foreach (var section in Sections)
        {
            var bars = section.Chords.Bars * section.Times;
            foreach (var pattern in section.Plays.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Patterns.Find(pattern => pattern.Name == name)!))
                parts.Find(part => part.Instrument.Name == pattern.Instrument)!.Play(pattern, tempo, bar, bars, section.Chords);
            bar += bars;
        }

        return (parts.FindAll(static part => part.Notes.Count > 0), bar);
    }
}
