namespace Pavik.ContentBuilder;

/// <summary>One of the waves that make up the sound of an instrument. The curves give its values by the seconds since it began.</summary>
[TemplateRecord]
internal sealed class Tone
{
    public Waveform Wave;

    /// <summary>The volume, where 0.5 sounds half as loud. A note that is held for longer than the curve stays at its last value.</summary>
    public Curve Volume = new();

    /// <summary>The pitch in semitones above the note. If the note has no pitch, 69 is the A of 440 Hz.</summary>
    public Curve Pitch = new(new CurveKey(0, 0));

    /// <summary>The width of the pulse: the part of each period in which a pulse wave is high.</summary>
    public Curve PulseWidth = new(new CurveKey(0, 0.5f));

    /// <summary>How strongly another sine wave modulates the phase of this one, in periods. This gives sounds like bells and metal.</summary>
    public Curve PhaseModulation = new(new CurveKey(0, 0));

    /// <summary>The frequency of the modulating wave, as a multiple of this one's frequency.</summary>
    public float ModulatorRatio = 1;

    /// <summary>How many semitones the pitch swings up and down.</summary>
    public Curve Vibrato = new(new CurveKey(0, 0));

    /// <summary>How often the pitch swings in a second.</summary>
    public float VibratoSpeed = 5.5f;

    public FilterType Filter;

    /// <summary>The cutoff frequency of the filter in hertz.</summary>
    public Curve Cutoff = new(new CurveKey(0, 1000));

    /// <summary>The resonance of the filter at its cutoff frequency, from 0 to 1.</summary>
    public float Resonance;

    /// <summary>How many copies of the wave sound at the same time.</summary>
    public int CopyCount = 1;

    /// <summary>The difference between the highest and the lowest copy, in semitones.</summary>
    public float Detune = 0.2f;

    /// <summary>How far the copies are spread between the left and the right side: 0 means all in the middle, and 1 the full width.</summary>
    public float Spread;

    /// <summary>The seconds from the start of the note until this wave begins.</summary>
    public float Delay;
}
