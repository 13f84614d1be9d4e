namespace Pavik.ContentBuilder;

/// <summary>A few bars for one instrument, which are repeated until the end of the section.</summary>
[TemplateRecord]
internal sealed class MusicPattern
{
    public string Name = "";
    public string Instrument = "";
    public MusicPhrase Notes = new();

    /// <summary>The volume from the section's start (0) to its end (1). A volume of 0.5 sounds half as loud.</summary>
    public Curve Volume = new();

    /// <summary>How many octaves the cutoff frequencies of the instrument's filters are raised, from the section's start (0) to its end (1).</summary>
    public Curve Brightness = new(new CurveKey(0, 0));
}
