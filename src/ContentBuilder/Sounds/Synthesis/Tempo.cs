namespace Pavik.ContentBuilder;

/// <summary>Converts beats and bars to seconds. A bar has four beats.</summary>
internal readonly record struct Tempo(float BeatsPerMinute)
{
    public double BeatSeconds => 60.0 / BeatsPerMinute;

    public double BarSeconds => BeatSeconds * 4;
}
