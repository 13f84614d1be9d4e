namespace Pavik.Engine;

/// <summary>The built form of sounds: how much each sample differs from where the last two were heading, which packs well.</summary>
internal static class Sounds
{
    private const int HeadLength = 8;

    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int frequency)
    {
        var bytes = new byte[HeadLength + samples.Length * sizeof(short)];
        BitConverter.TryWriteBytes(bytes, channels);
        BitConverter.TryWriteBytes(bytes.AsSpan(4), frequency);
        // The small numbers on either side of zero become small ones above it, and their almost empty upper halves stand together.
        var (low, high) = (HeadLength, HeadLength + samples.Length);
        for (var i = 0; i < samples.Length; i++)
        {
            var difference = (short)(samples[i] - Expected(samples, i, channels));
            var folded = (difference << 1) ^ (difference >> 15);
            bytes[low + i] = (byte)folded;
            bytes[high + i] = (byte)(folded >> 8);
        }

        return bytes;
    }

    public static PreparedAsset Prepare(AssetData data)
    {
        var (channels, frequency) = (BitConverter.ToInt32(data.Bytes, 0), BitConverter.ToInt32(data.Bytes, 4));
        if (channels <= 0 || frequency <= 0)
            throw new InvalidDataException($"{channels} channels of {frequency} samples a second make no sound");
        var samples = new short[(data.Bytes.Length - HeadLength) / sizeof(short)];
        var (low, high) = (HeadLength, HeadLength + samples.Length);
        for (var i = 0; i < samples.Length; i++)
        {
            var folded = data.Bytes[low + i] | (data.Bytes[high + i] << 8);
            samples[i] = (short)(Expected(samples, i, channels) + ((folded >> 1) ^ -(folded & 1)));
        }

        return new PreparedAsset(() => new AudioClip(data.Name, samples, channels, frequency), []);
    }

    private static int Expected(ReadOnlySpan<short> samples, int index, int channels)
        => index < 2 * channels ? 0 : 2 * samples[index - channels] - samples[index - 2 * channels];
}
