namespace Pavik.Engine;

/// <summary>A sound as 16-bit samples, the channels interleaved.</summary>
public sealed class AudioClip : Asset
{
    private readonly SampleSource? sampleSource;
    private short[]? samples;

    public AudioClip(string name, short[] samples, int channels, int frequency) : base(name)
    {
        this.samples = samples;
        SampleCount = samples.Length;
        ChannelCount = channels;
        SampleRate = frequency;
    }

    /// <param name="packed">Where a long sound is read from while it plays.</param>
    internal AudioClip(string name, SampleSource packed, int frequency) : base(name)
    {
        sampleSource = packed;
        SampleCount = packed.SampleCount;
        ChannelCount = packed.ChannelCount;
        SampleRate = frequency;
    }

    /// <summary>All samples. Those of a long sound are read when first asked for, and then stay in memory; to play it, use <see cref="RentReader"/>.</summary>
    public short[] Samples => samples ??= sampleSource!.ReadAll();

    /// <summary>The number of samples of all channels together.</summary>
    public int SampleCount { get; }

    public int ChannelCount { get; }

    /// <summary>The number of samples per second in each channel.</summary>
    public int SampleRate { get; }

    /// <summary>The length in seconds at normal pitch.</summary>
    public float LengthSeconds => SampleCount / (float)(ChannelCount * SampleRate);

    /// <summary>A reader to play the sound with, which must be given back afterwards; null if <see cref="Samples"/> are in memory.</summary>
    public SampleReader? RentReader() => samples is null ? sampleSource!.RentReader() : null;

    /// <summary>Keeps the reader, so that a sound which goes on later finds its place at once.</summary>
    public void ReturnReader(SampleReader reader) => sampleSource!.IdleReader = reader;
}
