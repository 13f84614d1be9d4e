namespace Pavik.ContentBuilder;

/// <summary>A short sound: one instrument and the notes that it plays once.</summary>
[TemplateRecord]
internal sealed class SoundRecipe : Instrument
{
    /// <summary>The tempo in beats per minute. At 60, a beat takes one second.</summary>
    public float Tempo = 60;

    public MusicPhrase Notes = new();

    /// <summary>Whether the sound is a loop. Everything that has not died away at its end then goes on at its beginning.</summary>
    public bool Loops;

    /// <summary>The loudness of the finished sound in decibels.</summary>
    public float Loudness = -20;
}
