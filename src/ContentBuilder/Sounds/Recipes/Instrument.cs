namespace Pavik.ContentBuilder;

/// <summary>An instrument: the waves that sound together, and the effects that are applied to them.</summary>
[TemplateRecord]
internal class Instrument
{
    public string Name = "";
    public List<Tone> Tones = [];

    /// <summary>The lowest note that the instrument plays in chords.</summary>
    public int LowestNote = 48;

    /// <summary>The seconds in which a note dies away after it ends.</summary>
    public float Release = 0.05f;

    /// <summary>The seconds in which the pitch slides to the next note, if there is no rest between the two.</summary>
    public float Glide;

    /// <summary>How strongly the sound is distorted, in decibels. This makes it rougher and fuller.</summary>
    public float Drive;

    /// <summary>Frequencies below this, in hertz, are removed, to make room for other instruments.</summary>
    public float LowCut = 20;

    /// <summary>The volume in decibels.</summary>
    public float Volume;

    /// <summary>The position between the speakers, from -1 for the left to 1 for the right.</summary>
    public float Pan;

    /// <summary>How much the instrument becomes softer at each beat of the leading drum, from 0 to 1.</summary>
    public float Pump;

    /// <summary>The volume of the first repetition of the echo.</summary>
    public float EchoVolume;

    /// <summary>The number of beats from one repetition of the echo to the next.</summary>
    public float EchoBeats = 0.75f;

    /// <summary>The volume of each repetition of the echo, relative to the repetition before.</summary>
    public float EchoFeedback = 0.4f;

    /// <summary>The volume of the reverb.</summary>
    public float ReverbVolume;

    /// <summary>The length of the reverb in seconds.</summary>
    public float ReverbSeconds = 1.5f;
}
