namespace Pavik.ContentBuilder;

/// <summary>Tells when a beat is; a bar has four.</summary>
internal readonly record struct Tempo(float BeatsPerMinute)
{
    public double BeatSeconds => 60.0 / BeatsPerMinute;

    public double BarSeconds => BeatSeconds * 4;
}
