namespace Pavik.ContentBuilder;

/// <summary>A few bars for one instrument, played over and over as long as the section lasts.</summary>
[TemplateRecord]
internal sealed class Pattern
{
    public string Name = "";
    public string Instrument = "";
    public Phrase Notes = new();

    /// <summary>From the section's start at 0 to its end at 1, as the ear takes it.</summary>
    public Curve Volume = new();

    /// <summary>Octaves that the filters of the instrument open further, from the section's start at 0 to its end at 1.</summary>
    public Curve Brightness = new(new CurveKey(0, 0));
}
