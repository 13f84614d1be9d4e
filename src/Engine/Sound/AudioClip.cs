namespace Pavik.Engine;

/// <summary>A sound as 16-bit samples, channel beside channel.</summary>
public sealed class AudioClip : Asset
{
    private readonly Lazy<short[]> samples;
    private readonly int count;

    public AudioClip(string name, short[] samples, int channels, int frequency) : base(name)
        => (this.samples, count, Channels, Frequency) = (new Lazy<short[]>(samples), samples.Length, channels, frequency);

    /// <param name="read">Called once somebody asks for the samples.</param>
    internal AudioClip(string name, int count, Func<short[]> read, int channels, int frequency) : base(name)
        => (samples, this.count, Channels, Frequency) = (new Lazy<short[]>(read), count, channels, frequency);

    public short[] Samples => samples.Value;

    public int Channels { get; }

    /// <summary>Samples a second and channel.</summary>
    public int Frequency { get; }

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => count / (float)(Channels * Frequency);

    /// <summary>The bytes of its samples.</summary>
    internal long Size => (long)count * sizeof(short);
}
