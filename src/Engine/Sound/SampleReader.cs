namespace Pavik.Engine;

/// <summary>Unpacks a long sound while it plays, so that only its last second and a half is in memory. Reading beyond the end goes on at the start.</summary>
public sealed class SampleReader
{
    private const int RingBufferLength = 4 * SoundSerializer.SamplesPerChunk;

    private static readonly short[] SilentSamples = new short[SoundSerializer.SamplesPerChunk];

    private readonly SampleSource source;
    private readonly short[] ringBuffer = new short[RingBufferLength];
    private SampleDecoder? decoder;
    private Task<ReadOnlyMemory<short>> nextPieceTask;
    private bool hasDecodingFailed;
    private int bufferedSampleCount;

    // Where the first sample that is not in the buffer yet belongs: ringBufferEnd in the buffer, firstUnbufferedSampleIndex in the sound.
    private int ringBufferEnd;
    private int firstUnbufferedSampleIndex;

    internal SampleReader(SampleSource source)
    {
        this.source = source;
        nextPieceTask = Task.Run(DecodeNextPiece);
    }

    /// <summary>The samples from a place on: as many as wanted, or fewer, but at least one.</summary>
    public ReadOnlySpan<short> Read(int from, int most)
    {
        if (!IsBuffered(from) && from < firstUnbufferedSampleIndex)
            Restart();
        while (!IsBuffered(from))
            BufferNextPiece();
        var back = GetDistanceToFirstUnbufferedSample(from);
        var start = (ringBufferEnd - back + RingBufferLength) % RingBufferLength;
        return ringBuffer.AsSpan(start, Math.Min(most, Math.Min(back, RingBufferLength - start)));
    }

    private bool IsBuffered(int from) => GetDistanceToFirstUnbufferedSample(from) <= bufferedSampleCount;

    // How far a sample lies before the first one that is not in the buffer yet, counted across the end of the sound.
    // The answer is the sound's whole length instead of 0, because a short sound is in the buffer as a whole.
    private int GetDistanceToFirstUnbufferedSample(int from) => (firstUnbufferedSampleIndex - from + source.SampleCount - 1) % source.SampleCount + 1;

    private void Restart()
    {
        nextPieceTask.Wait();
        decoder?.Dispose();
        decoder = null;
        bufferedSampleCount = 0;
        firstUnbufferedSampleIndex = 0;
        nextPieceTask = Task.Run(DecodeNextPiece);
    }

    private void BufferNextPiece()
    {
        var piece = nextPieceTask.Result.Span;
        var fitting = Math.Min(piece.Length, RingBufferLength - ringBufferEnd);
        piece[..fitting].CopyTo(ringBuffer.AsSpan(ringBufferEnd));
        piece[fitting..].CopyTo(ringBuffer);
        ringBufferEnd = (ringBufferEnd + piece.Length) % RingBufferLength;
        firstUnbufferedSampleIndex = (firstUnbufferedSampleIndex + piece.Length) % source.SampleCount;
        bufferedSampleCount = Math.Min(bufferedSampleCount + piece.Length, RingBufferLength);
        // Unpacked in advance, so that no frame waits for the disk.
        nextPieceTask = Task.Run(DecodeNextPiece);
    }

    private ReadOnlyMemory<short> DecodeNextPiece()
    {
        if (hasDecodingFailed)
            return SilentSamples;
        try
        {
            if (decoder is { IsAtEnd: true })
            {
                decoder.Dispose();
                decoder = null;
            }

            return (decoder ??= source.OpenDecoder()).ReadChunk();
        }
        catch (Exception failure)
        {
            hasDecodingFailed = true;
            source.LogReadError(failure);
            return SilentSamples;
        }
    }
}
