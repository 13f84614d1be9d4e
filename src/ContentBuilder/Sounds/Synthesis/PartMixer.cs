namespace Pavik.ContentBuilder;

/// <summary>Calculates the sound of each instrument's part, and mixes all parts.</summary>
internal sealed class PartMixer(Tempo tempo, int bars, bool loops)
{
    // Seconds after the last bar in which a piece that does not loop dies away.
    private const double TailSeconds = 4;

    private const float MinFrequency = 25;

    // Limits how many parts are recorded at the same time, because each part of a long piece takes much memory.
    private const int MaxParallelParts = 4;

    private readonly int sampleCount = (int)((bars * tempo.BarSeconds + (loops ? 0 : TailSeconds)) * StereoBuffer.SampleRate);

    /// <param name="loudness">The loudness of the finished sound in decibels.</param>
    /// <param name="leader">The part at whose beats the others become softer.</param>
    public StereoBuffer Mix(IEnumerable<InstrumentPart> parts, float loudness, InstrumentPart? leader = null)
    {
        var mix = new StereoBuffer(sampleCount, loops);
        var pump = leader is null ? [] : PumpEffect.CreateDuckingCurve(leader, sampleCount, tempo.BeatSeconds);
        foreach (var group in parts.Chunk(MaxParallelParts))
            foreach (var recording in group.AsParallel().AsOrdered().Select(part => RenderPart(part, pump)).ToList())
                mix.Add(recording.Samples);

        mix.ApplyEffect(new StateVariableFilter(FilterType.High, MinFrequency).ProcessSample);
        var volume = Decibels.ToLinearGain(loudness - Loudness.Measure(mix.Samples));
        mix.ApplyEffect(sample => sample * volume);
        Limiter.Apply(mix);
        return mix;
    }

    private StereoBuffer RenderPart(InstrumentPart part, float[] pump)
    {
        var recording = new StereoBuffer(sampleCount, loops);
        foreach (var notes in part.Notes.GroupBy(static played => played.Note))
        {
            var sound = NoteSynthesizer.Synthesize(part.Instrument, notes.Key);
            foreach (var played in notes)
                recording.Add(sound, (int)(played.StartSeconds * StereoBuffer.SampleRate), played.Volume);
        }

        foreach (var effect in GetEffects(part.Instrument))
            recording.ApplyEffect(effect);
        for (var i = 0; i < pump.Length; i++)
            recording.Samples[i] *= 1 - part.Instrument.Pump * pump[i];
        return recording;
    }

    private IEnumerable<Func<Vector2, Vector2>> GetEffects(Instrument instrument)
    {
        var drive = Decibels.ToLinearGain(instrument.Drive);
        if (instrument.Drive > 0)
            yield return sample => new Vector2(MathF.Tanh(sample.X * drive), MathF.Tanh(sample.Y * drive));
        yield return new StateVariableFilter(FilterType.High, instrument.LowCut).ProcessSample;
        if (instrument.EchoVolume > 0)
        {
            var delaySamples = (int)(instrument.EchoBeats * tempo.BeatSeconds * StereoBuffer.SampleRate);
            yield return new Echo(delaySamples, instrument.EchoVolume, instrument.EchoFeedback).ProcessSample;
        }

        if (instrument.ReverbVolume > 0)
            yield return new Reverb(instrument.ReverbSeconds, instrument.ReverbVolume).ProcessSample;
        var sides = Decibels.ToLinearGain(instrument.Volume) * StereoPanning.GetSideGains(instrument.Pan);
        yield return sample => sample * sides;
    }
}
