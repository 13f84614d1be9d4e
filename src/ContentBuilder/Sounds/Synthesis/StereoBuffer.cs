namespace Pavik.ContentBuilder;

/// <summary>The samples of a stereo sound, to which notes and effects are added. A note that reaches beyond a loop's end goes on at its beginning.</summary>
internal sealed class StereoBuffer(int length, bool loops)
{
    public const int SampleRate = 44100;

    // Before the start of a loop, each effect processes this many samples of the loop's end, so that an echo goes on from the end to the start.
    private const int LoopWarmUpSampleCount = 8 * SampleRate;

    // Samples below this are inaudible; the end of a sound is cut off there.
    private const float SilenceThreshold = 0.0005f;
    private const int FadeSampleCount = SampleRate / 100;

    // This inaudible value is added to each sample. Without it, a fading sound would reach denormal numbers, with which processors are slow.
    private static readonly Vector2 DenormalGuard = new(1e-20f);

    public Vector2[] Samples { get; } = new Vector2[length];

    public bool Loops => loops;

    /// <summary>Mixes a sound into the recording.</summary>
    public void Add(ReadOnlySpan<Vector2> sound, int start = 0, float volume = 1)
    {
        while (start < length && sound.Length > 0)
        {
            var target = Samples.AsSpan(start, Math.Min(sound.Length, length - start));
            for (var i = 0; i < target.Length; i++)
                target[i] += sound[i] * volume;
            sound = sound[target.Length..];
            start = loops ? 0 : length;
        }
    }

    /// <summary>Applies an effect to all samples.</summary>
    public void ApplyEffect(Func<Vector2, Vector2> effect)
    {
        if (loops)
            foreach (var sample in Samples.AsSpan(Math.Max(0, length - LoopWarmUpSampleCount)))
                effect(sample + DenormalGuard);
        for (var i = 0; i < length; i++)
            Samples[i] = effect(Samples[i] + DenormalGuard);
    }

    /// <summary>Writes the sound in the game's format, without the silence at its end. If both channels are the same, only one is written.</summary>
    /// <exception cref="InvalidDataException"/>
    public byte[] Encode()
    {
        var end = loops ? length : Array.FindLastIndex(Samples, static sample => Vector2.Abs(sample).X + Vector2.Abs(sample).Y > SilenceThreshold) + 1;
        if (end == 0)
            throw new InvalidDataException("the sound is silent from beginning to end");
        var heard = Samples.AsSpan(0, end);
        for (var i = 1; !loops && i < Math.Min(FadeSampleCount, end); i++)
            heard[^i] *= (float)i / FadeSampleCount;
        var channels = Array.TrueForAll(Samples, static sample => sample.X == sample.Y) ? 1 : 2;
        var written = new short[end * channels];
        for (var i = 0; i < written.Length; i++)
            written[i] = (short)MathF.Round(heard[i / channels][i % channels] * short.MaxValue);
        return SoundSerializer.Write(written, channels, SampleRate);
    }
}
