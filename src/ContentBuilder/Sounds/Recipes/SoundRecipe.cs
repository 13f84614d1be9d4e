namespace Pavik.ContentBuilder;

/// <summary>A short sound: one instrument and the notes that it plays once.</summary>
[TemplateRecord]
internal sealed class SoundRecipe : Instrument
{
    /// <summary>Beats a minute; at 60 a beat is a second.</summary>
    public float Tempo = 60;

    public Phrase Notes = new();

    /// <summary>The end leads back to the beginning, with everything that still sounds.</summary>
    public bool Loops;

    /// <summary>Decibels; what the whole is brought to.</summary>
    public float Loudness = -20;
}
