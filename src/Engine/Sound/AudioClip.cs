namespace Pavik.Engine;

/// <summary>A sound as 16-bit samples, channel beside channel.</summary>
public sealed class AudioClip(string name, short[] samples, int channels, int frequency) : Asset(name)
{
    public short[] Samples { get; } = samples;

    public int Channels { get; } = channels;

    /// <summary>Samples a second and channel.</summary>
    public int Frequency { get; } = frequency;

    /// <summary>In seconds at normal pitch.</summary>
    public float Length { get; init; } = samples.Length / (float)(channels * frequency);
}
