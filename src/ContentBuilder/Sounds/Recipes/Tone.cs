namespace Pavik.ContentBuilder;

/// <summary>One wave and its course, in seconds from the start of the note; several together make an instrument.</summary>
[TemplateRecord]
internal sealed class Tone
{
    public Wave Wave;

    /// <summary>As the ear takes it: half is half as loud. A note that is held stays at the last value.</summary>
    public Curve Volume = new();

    /// <summary>Semitones above the note; where no note is given, 69 is the A of 440 Hz.</summary>
    public Curve Pitch = new(new CurveKey(0, 0));

    /// <summary>The share of a pulse that is up.</summary>
    public Curve Width = new(new CurveKey(0, 0.5f));

    /// <summary>How far another sine wave bends this one, in turns; bells and metal come of it.</summary>
    public Curve Bend = new(new CurveKey(0, 0));

    /// <summary>The speed of the bending wave as a multiple of this one's.</summary>
    public float BendRatio = 1;

    /// <summary>Semitones that the pitch swings to either side.</summary>
    public Curve Vibrato = new(new CurveKey(0, 0));

    /// <summary>Swings a second.</summary>
    public float VibratoSpeed = 5.5f;

    public Passing Passes;

    /// <summary>Hertz.</summary>
    public Curve Cutoff = new(new CurveKey(0, 1000));

    /// <summary>How much the filter sings at its cutoff, from 0 to 1.</summary>
    public float Resonance;

    /// <summary>Copies of the wave that sound together.</summary>
    public int Copies = 1;

    /// <summary>Semitones between the highest and the lowest copy.</summary>
    public float Detune = 0.2f;

    /// <summary>How far the copies stand apart, from 0 for the middle to 1 for the far sides.</summary>
    public float Spread;

    /// <summary>Seconds.</summary>
    public float Delay;
}
