namespace Pavik.Engine;

/// <summary>How sounds are stored in bundles: each sample as its difference from what the last two predict, because small numbers compress well.</summary>
internal static class SoundSerializer
{
    public const int HeaderLength = 8;

    /// <summary>How many samples are packed together as one piece. A long sound is unpacked piece by piece while it plays.</summary>
    public const int SamplesPerChunk = 1 << 15;

    // A sound with at least this many samples, such as music, is unpacked while it plays: in memory, it would take more room than all pictures.
    private const int MinStreamedSampleCount = 1 << 20;

    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int frequency)
    {
        var bytes = new byte[HeaderLength + samples.Length * sizeof(short)];
        BitConverter.TryWriteBytes(bytes, channels);
        BitConverter.TryWriteBytes(bytes.AsSpan(4), frequency);
        for (var from = 0; from < samples.Length; from += SamplesPerChunk)
        {
            // Zigzag encoding turns small differences of either sign into small positive numbers.
            // Their upper bytes, nearly all 0, are stored together, because this compresses well.
            var length = Math.Min(SamplesPerChunk, samples.Length - from);
            var piece = bytes.AsSpan(HeaderLength + from * sizeof(short), length * sizeof(short));
            for (var i = 0; i < length; i++)
            {
                var difference = (short)(samples[from + i] - PredictSample(samples, from + i, channels));
                var folded = (difference << 1) ^ (difference >> 15);
                piece[i] = (byte)folded;
                piece[length + i] = (byte)(folded >> 8);
            }
        }

        return bytes;
    }

    public static PreparedAsset PrepareSound(AssetLoadContext data)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        data.Bytes.Read(header);
        var channels = BitConverter.ToInt32(header);
        var frequency = BitConverter.ToInt32(header[4..]);
        if (channels <= 0 || frequency <= 0)
            throw new InvalidDataException($"a sound cannot have {channels} channels with {frequency} samples a second");
        var count = (data.Bytes.Length - HeaderLength) / sizeof(short);
        if ((count >= MinStreamedSampleCount || data.ReadsLazily) && data.ReopenBytes is { } open)
        {
            var packed = new SampleSource(data.File, open, count, channels);
            if (!data.ReadsLazily)
                packed.IdleReader = packed.RentReader();
            return new PreparedAsset(() => new AudioClip(data.Name, packed, frequency), []);
        }

        var samples = new SampleDecoder(data.Bytes, count, channels).ReadAll();
        return new PreparedAsset(() => new AudioClip(data.Name, samples, channels, frequency), []);
    }

    /// <param name="halves">The lower bytes of all samples of a piece, and then the upper ones.</param>
    /// <param name="samples">The last two samples of each channel before the piece, and then room for the piece.</param>
    public static void DecodeSamples(ReadOnlySpan<byte> halves, Span<short> samples, int channels)
    {
        var length = halves.Length / 2;
        for (var i = 0; i < length; i++)
        {
            var place = 2 * channels + i;
            var folded = halves[i] | (halves[length + i] << 8);
            samples[place] = (short)(PredictSample(samples, place, channels) + ((folded >> 1) ^ -(folded & 1)));
        }
    }

    /// <summary>Predicts a sample from the last two of its channel; before the beginning of the sound, everything is silent.</summary>
    private static int PredictSample(ReadOnlySpan<short> samples, int index, int channels)
        => 2 * GetSampleOrZero(samples, index - channels) - GetSampleOrZero(samples, index - 2 * channels);

    private static int GetSampleOrZero(ReadOnlySpan<short> samples, int index) => index < 0 ? 0 : samples[index];
}
