/*
 * Turns 16-bit samples into bytes that pack well, and back again. Write stores the head, then the
 * lower bytes of the whole sound, then the upper ones. Prepare checks the head and decodes in two
 * passes, leaving only the making of the clip to the function that it returns. Both directions
 * rely on Expected, so they must change together.
 */
namespace Pavik.Engine;

/// <summary>The built form of sounds: how much each sample differs from where the last two were heading, which packs well.</summary>
internal static class Sounds
{
    private const int HeadLength = 8;
    /// <summary>
    /// Only the size of the read buffer on the stack; the stored form does not depend on it.
    /// </summary>
    private const int PieceLength = 1 << 14;

    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int frequency)
    {
        var bytes = new byte[HeadLength + samples.Length * sizeof(short)];
        BitConverter.TryWriteBytes(bytes, channels);
        BitConverter.TryWriteBytes(bytes.AsSpan(4), frequency);
        // The small numbers on either side of zero become small ones above it, and their almost empty upper halves stand together.
        var (low, high) = (HeadLength, HeadLength + samples.Length);
        for (var i = 0; i < samples.Length; i++)
        {
            // The cast may wrap, but decoding wraps back: 30000 where -40000 was expected gives
            // 70000, kept as 4464, and -40000 + 4464 wraps to 30000.
            var difference = (short)(samples[i] - Expected(samples, i, channels));
            var folded = (difference << 1) ^ (difference >> 15);
            bytes[low + i] = (byte)folded;
            bytes[high + i] = (byte)(folded >> 8);
        }

        return bytes;
    }

    public static PreparedAsset Prepare(AssetData data)
    {
        Span<byte> head = stackalloc byte[HeadLength];
        data.Bytes.Read(head);
        var (channels, frequency) = (BitConverter.ToInt32(head), BitConverter.ToInt32(head[4..]));
        if (channels <= 0 || frequency <= 0)
            throw new InvalidDataException($"{channels} channels of {frequency} samples a second make no sound");
        var length = (data.Bytes.Length - HeadLength) / sizeof(short);
        // An unattended load skips decoding, yet the clip still gets its true length in seconds
        // from the byte count.
        var samples = data.IsUnattended ? [] : ReadSamples(data.Bytes, length, channels);
        return new PreparedAsset(() => new AudioClip(data.Name, samples, channels, frequency) { Length = length / (float)(channels * frequency) }, []);
    }

    private static short[] ReadSamples(AssetBytes bytes, int length, int channels)
    {
        var samples = GC.AllocateUninitializedArray<short>(length);
        Span<byte> piece = stackalloc byte[PieceLength];
        for (var i = 0; i < samples.Length; i += PieceLength)
            ReadLowHalves(bytes, piece, samples.AsSpan(i, Math.Min(PieceLength, samples.Length - i)));
        // Starts only after the first pass, because the upper bytes follow the lower bytes of the
        // whole sound.
        for (var i = 0; i < samples.Length; i += PieceLength)
            ReadHighHalves(bytes, piece, samples, i, Math.Min(samples.Length, i + PieceLength), channels);
        return samples;
    }

    private static void ReadLowHalves(AssetBytes bytes, Span<byte> piece, Span<short> samples)
    {
        bytes.Read(piece[..samples.Length]);
        for (var i = 0; i < samples.Length; i++)
            samples[i] = piece[i];
    }

    private static void ReadHighHalves(AssetBytes bytes, Span<byte> piece, short[] samples, int from, int to, int channels)
    {
        bytes.Read(piece[..(to - from)]);
        for (var i = from; i < to; i++)
        {
            // Until now the element held just its lower byte. Going upwards matters, since
            // Expected needs the earlier samples finished.
            var folded = (ushort)samples[i] | (piece[i - from] << 8);
            samples[i] = (short)(Expected(samples, i, channels) + ((folded >> 1) ^ -(folded & 1)));
        }
    }

    /// <summary>
    /// Continues the line through the channel's last two samples: after 100 and 200 it expects 300,
    /// so 310 is stored as 10, folded to 20. The first two samples of a channel are stored whole.
    /// </summary>
    private static int Expected(ReadOnlySpan<short> samples, int index, int channels)
        => index < 2 * channels ? 0 : 2 * samples[index - channels] - samples[index - 2 * channels];
}
