namespace Pavik.Engine;

/// <summary>Reads the samples of a built sound in their order, a piece at a time.</summary>
/// <param name="bytes">Must have been read up to the first sample.</param>
internal sealed class SampleDecoder(AssetByteReader bytes, int count, int channels) : IDisposable
{
    private readonly byte[] encodedBytes = new byte[2 * Math.Min(count, SoundSerializer.SamplesPerChunk)];

    // The last two samples of each channel before this piece, from which its first samples are calculated, and then the piece itself.
    private readonly short[] samples = new short[2 * channels + Math.Min(count, SoundSerializer.SamplesPerChunk)];
    private int remainingCount = count;

    public bool IsAtEnd => remainingCount == 0;

    /// <summary>Reads the next piece; its samples are valid until the next call.</summary>
    /// <exception cref="InvalidDataException"/>
    public ReadOnlyMemory<short> ReadChunk()
    {
        var length = Math.Min(remainingCount, SoundSerializer.SamplesPerChunk);
        var piece = encodedBytes.AsSpan(0, 2 * length);
        bytes.Read(piece);
        remainingCount -= length;
        samples.AsSpan(^(2 * channels)..).CopyTo(samples);
        SoundSerializer.DecodeSamples(piece, samples, channels);
        return samples.AsMemory(2 * channels, length);
    }

    /// <inheritdoc cref="ReadChunk"/>
    public short[] ReadAll()
    {
        var all = GC.AllocateUninitializedArray<short>(remainingCount);
        while (!IsAtEnd)
        {
            var place = all.Length - remainingCount;
            ReadChunk().Span.CopyTo(all.AsSpan(place));
        }

        return all;
    }

    public void Dispose() => bytes.Dispose();
}
