namespace Pavik.ContentBuilder;

/// <summary>The instruments that all pieces of music share.</summary>
[TemplateRecord]
internal sealed class Orchestra
{
    public List<Instrument> Instruments = [];
}
