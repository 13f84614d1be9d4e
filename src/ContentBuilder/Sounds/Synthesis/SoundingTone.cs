namespace Pavik.ContentBuilder;

/// <summary>Calculates the samples of one wave of an instrument for a note.</summary>
internal sealed class SoundingTone
{
    // The values of the curves are calculated anew after this many samples, which is less than a millisecond.
    private const int StepLength = 32;

    // In seconds. A note that ends faster makes an audible click.
    private const float ShortestRelease = 0.004f;

    private readonly Tone tone;
    private readonly PlayedNote note;
    private readonly float glide;
    private readonly float release;
    private readonly float held;
    private readonly Oscillator[] copies;
    private readonly Vector2[] sides;
    private readonly float[] speeds;

    public SoundingTone(Tone tone, Instrument instrument, PlayedNote note)
    {
        this.tone = tone;
        this.note = note;
        glide = instrument.Glide;
        release = MathF.Max(instrument.Release, ShortestRelease);
        held = note.Seconds ?? tone.Volume.EndTime;

        var random = new RandomNumbers((ulong)(note.Pitch + instrument.Tones.IndexOf(tone) * 1000));
        copies = new Oscillator[tone.Copies];
        sides = new Vector2[tone.Copies];
        speeds = new float[tone.Copies];
        for (var i = 0; i < copies.Length; i++)
        {
            // The copies are tuned from the lowest to the highest, and placed to the left and to the right in turn.
            var place = copies.Length == 1 ? 0 : 2f * i / (copies.Length - 1) - 1;
            copies[i] = new Oscillator(tone.Wave, copies.Length == 1 ? 0 : random.Value(), random);
            speeds[i] = MathF.Pow(2, place * tone.Detune / 24);
            sides[i] = Balance.Of(i % 2 == 0 ? place * tone.Spread : -place * tone.Spread) / MathF.Sqrt(copies.Length);
        }
    }

    /// <summary>The number of samples from the start of the note until the wave is silent.</summary>
    public int End => Start + (int)(Recording.Rate * (FallsSilent ? MathF.Min(held + release, tone.Volume.EndTime) : held + release));

    private int Start => (int)(Recording.Rate * tone.Delay);

    private bool FallsSilent => tone.Volume.Wrap == WrapMode.Once && tone.Volume.Keys[^1].Value == 0;

    public void AddTo(Vector2[] samples)
    {
        var filter = new StateFilter(tone.Passes);
        var volume = VolumeAt(0);
        for (var start = Start; start < End; start += StepLength)
        {
            var time = (float)(start - Start) / Recording.Rate;
            var speed = SpeedAt(time);
            var width = tone.Width.Evaluate(time);
            var bend = tone.Bend.Evaluate(time);
            var change = (VolumeAt(time + (float)StepLength / Recording.Rate) - volume) / StepLength;
            filter.Tune(tone.Cutoff.Evaluate(time) * MathF.Pow(2, note.Brightness), tone.Resonance);
            foreach (ref var sample in samples.AsSpan(start, Math.Min(StepLength, End - start)))
            {
                var sum = Vector2.Zero;
                for (var i = 0; i < copies.Length; i++)
                    sum += copies[i].Next(speed * speeds[i], width, bend, tone.BendRatio) * sides[i];
                sample += filter.Next(sum) * volume;
                volume += change;
            }
        }
    }

    private float VolumeAt(float time)
    {
        var heard = tone.Volume.Evaluate(time) * Math.Clamp(1 - (time - held) / release, 0, 1);
        return heard * heard;
    }

    /// <summary>How far the wave advances with each sample at this time, in periods.</summary>
    private double SpeedAt(float time)
    {
        var slide = time < glide ? (note.From - note.Pitch) * (1 - time / glide) : 0;
        var swing = tone.Vibrato.Evaluate(time) * MathF.Sin(MathF.Tau * tone.VibratoSpeed * time);
        return 440 * Math.Pow(2, (note.Pitch + tone.Pitch.Evaluate(time) + slide + swing - 69) / 12) / Recording.Rate;
    }
}
