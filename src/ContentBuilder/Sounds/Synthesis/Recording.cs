namespace Pavik.ContentBuilder;

/// <summary>Sound in the making, left and right together; the end of a loop leads back to its beginning.</summary>
internal sealed class Recording(int length, bool loops)
{
    public const int Rate = 44100;

    // An effect that has heard this much of a loop's end sounds as if it had heard all of it.
    private const int SettlingTime = 8 * Rate;

    // Below this nobody hears the end of a sound.
    private const float Silence = 0.0005f;
    private const int FadeLength = Rate / 100;

    // Nobody hears it, but processors are slow with the far smaller numbers that fading sounds would end in.
    private static readonly Vector2 Quiet = new(1e-20f);

    public Vector2[] Samples { get; } = new Vector2[length];

    public bool Loops => loops;

    /// <summary>Puts a sound over what is there.</summary>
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

    /// <summary>Replaces each sample by what becomes of it.</summary>
    public void Change(Func<Vector2, Vector2> effect)
    {
        if (loops)
            foreach (var sample in Samples.AsSpan(Math.Max(0, length - SettlingTime)))
                effect(sample + Quiet);
        for (var i = 0; i < length; i++)
            Samples[i] = effect(Samples[i] + Quiet);
    }

    /// <summary>As the game loads it: without the silence at the end, and with one channel where two would be the same.</summary>
    /// <exception cref="InvalidDataException"/>
    public byte[] Write()
    {
        var end = loops ? length : Array.FindLastIndex(Samples, static sample => Vector2.Abs(sample).X + Vector2.Abs(sample).Y > Silence) + 1;
        if (end == 0)
            throw new InvalidDataException("there is nothing to hear");
        var heard = Samples.AsSpan(0, end);
        for (var i = 1; !loops && i < Math.Min(FadeLength, end); i++)
            heard[^i] *= (float)i / FadeLength;
        var channels = Array.TrueForAll(Samples, static sample => sample.X == sample.Y) ? 1 : 2;
        var written = new short[end * channels];
        for (var i = 0; i < written.Length; i++)
            written[i] = (short)MathF.Round(heard[i / channels][i % channels] * short.MaxValue);
        return Sounds.Write(written, channels, Rate);
    }
}
