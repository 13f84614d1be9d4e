namespace Pavik.ContentBuilder;

/// <summary>Calculates the samples of one wave of an instrument for a note.</summary>
internal sealed class ToneSynthesizer
{
    // The values of the curves are calculated anew after this many samples, which is less than a millisecond.
    private const int SamplesPerStep = 32;

    // In seconds. A note that ends faster makes an audible click.
    private const float MinReleaseSeconds = 0.004f;

    private readonly Tone tone;
    private readonly PlayedNote note;
    private readonly float glideSeconds;
    private readonly float releaseSeconds;
    private readonly float heldSeconds;
    private readonly Oscillator[] oscillators;
    private readonly Vector2[] sideGains;
    private readonly float[] detuneFactors;

    public ToneSynthesizer(Tone tone, Instrument instrument, PlayedNote note)
    {
        this.tone = tone;
        this.note = note;
        glideSeconds = instrument.Glide;
        releaseSeconds = MathF.Max(instrument.Release, MinReleaseSeconds);
        heldSeconds = note.HeldSeconds ?? tone.Volume.EndTime;

        var random = new SeededRandom((ulong)(note.Pitch + instrument.Tones.IndexOf(tone) * 1000));
        oscillators = new Oscillator[tone.CopyCount];
        sideGains = new Vector2[tone.CopyCount];
        detuneFactors = new float[tone.CopyCount];
        for (var i = 0; i < oscillators.Length; i++)
        {
            // The copies are tuned from the lowest to the highest, and placed to the left and to the right in turn.
            var place = oscillators.Length == 1 ? 0 : 2f * i / (oscillators.Length - 1) - 1;
            oscillators[i] = new Oscillator(tone.Wave, oscillators.Length == 1 ? 0 : random.NextFloat(), random);
            detuneFactors[i] = MathF.Pow(2, place * tone.Detune / 24);
            sideGains[i] = StereoPanning.GetSideGains(i % 2 == 0 ? place * tone.Spread : -place * tone.Spread) / MathF.Sqrt(oscillators.Length);
        }
    }

    /// <summary>The number of samples from the start of the note until the wave is silent.</summary>
    public int EndIndex => StartIndex + (int)(StereoBuffer.SampleRate * AudibleSeconds);

    private int StartIndex => (int)(StereoBuffer.SampleRate * tone.Delay);

    private float AudibleSeconds
        => VolumeEndsAtZero ? MathF.Min(heldSeconds + releaseSeconds, tone.Volume.EndTime) : heldSeconds + releaseSeconds;

    private bool VolumeEndsAtZero => tone.Volume.Wrap == WrapMode.Once && tone.Volume.Keys[^1].Value == 0;

    public void AddTo(Vector2[] samples)
    {
        var filter = new StateVariableFilter(tone.Filter);
        var volume = GetVolume(0);
        for (var start = StartIndex; start < EndIndex; start += SamplesPerStep)
        {
            var time = (float)(start - StartIndex) / StereoBuffer.SampleRate;
            var phaseStep = GetPhaseStep(time);
            var width = tone.PulseWidth.Evaluate(time);
            var bend = tone.PhaseModulation.Evaluate(time);
            var change = (GetVolume(time + (float)SamplesPerStep / StereoBuffer.SampleRate) - volume) / SamplesPerStep;
            filter.SetCutoff(tone.Cutoff.Evaluate(time) * MathF.Pow(2, note.Brightness), tone.Resonance);
            foreach (ref var sample in samples.AsSpan(start, Math.Min(SamplesPerStep, EndIndex - start)))
            {
                var sum = Vector2.Zero;
                for (var i = 0; i < oscillators.Length; i++)
                    sum += oscillators[i].NextSample(phaseStep * detuneFactors[i], width, bend, tone.ModulatorRatio) * sideGains[i];
                sample += filter.ProcessSample(sum) * volume;
                volume += change;
            }
        }
    }

    private float GetVolume(float time)
    {
        var heard = tone.Volume.Evaluate(time) * Math.Clamp(1 - (time - heldSeconds) / releaseSeconds, 0, 1);
        return heard * heard;
    }

    /// <summary>How far the wave advances with each sample at this time, in periods.</summary>
    private double GetPhaseStep(float time)
    {
        var slide = time < glideSeconds ? (note.GlideStartPitch - note.Pitch) * (1 - time / glideSeconds) : 0;
        var swing = tone.Vibrato.Evaluate(time) * MathF.Sin(MathF.Tau * tone.VibratoSpeed * time);
        return 440 * Math.Pow(2, (note.Pitch + tone.Pitch.Evaluate(time) + slide + swing - 69) / 12) / StereoBuffer.SampleRate;
    }
}
