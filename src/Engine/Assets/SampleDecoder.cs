namespace Pavik.Engine;

/// <summary>Reads the samples of a built sound in their order, a piece at a time.</summary>
/// <param name="bytes">Must have been read up to the first sample.</param>
internal sealed class SampleDecoder(AssetByteReader bytes, int count, int channels) : IDisposable
{
    private readonly byte[] encodedBytes = new byte[2 * Math.Min(count, Sounds.SamplesPerChunk)];

    // The last two samples of each channel before this piece, from which its first samples are calculated, and then the piece itself.
    private readonly short[] samples = new short[2 * channels + Math.Min(count, Sounds.SamplesPerChunk)];
    private int left = count;

    public bool IsAtEnd => left == 0;

    /// <summary>Reads the next piece; its samples are valid until the next call.</summary>
    /// <exception cref="InvalidDataException"/>
    public ReadOnlyMemory<short> ReadChunk()
    {
        var length = Math.Min(left, Sounds.SamplesPerChunk);
        var piece = encodedBytes.AsSpan(0, 2 * length);
        bytes.Read(piece);
        left -= length;
        samples.AsSpan(^(2 * channels)..).CopyTo(samples);
        Sounds.DecodeSamples(piece, samples, channels);
        return samples.AsMemory(2 * channels, length);
    }

    /// <inheritdoc cref="ReadChunk"/>
    public short[] ReadAll()
    {
        var all = GC.AllocateUninitializedArray<short>(left);
        while (!IsAtEnd)
        {
            var place = all.Length - left;
            ReadChunk().Span.CopyTo(all.AsSpan(place));
        }

        return all;
    }

    public void Dispose() => bytes.Dispose();
}
