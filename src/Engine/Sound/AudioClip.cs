namespace Pavik.Engine;

/// <summary>A sound as 16-bit samples, channel beside channel.</summary>
public sealed class AudioClip : Asset
{
    private readonly PackedSamples? packed;
    private short[]? samples;

    public AudioClip(string name, short[] samples, int channels, int frequency) : base(name)
        => (this.samples, SampleCount, Channels, Frequency) = (samples, samples.Length, channels, frequency);

    /// <param name="packed">Where a long sound is read from while it plays.</param>
    internal AudioClip(string name, PackedSamples packed, int frequency) : base(name)
        => (this.packed, SampleCount, Channels, Frequency) = (packed, packed.Count, packed.Channels, frequency);

    /// <summary>All of them. Those of a long sound are only read for whoever asks, and then stay; who plays it takes a <see cref="SampleReader"/>.</summary>
    public short[] Samples => samples ??= packed!.ReadAll();

    /// <summary>Of all channels together.</summary>
    public int SampleCount { get; }

    public int Channels { get; }

    /// <summary>Samples a second and channel.</summary>
    public int Frequency { get; }

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => SampleCount / (float)(Channels * Frequency);

    /// <summary>For one who plays the sound, and gives it back afterwards; none where <see cref="Samples"/> are in memory.</summary>
    public SampleReader? TakeReader() => samples is null ? packed!.TakeReader() : null;

    /// <summary>A sound that goes on later finds its place at once.</summary>
    public void GiveBack(SampleReader reader) => packed!.Rested = reader;
}
