namespace Pavik.Engine;

/// <summary>Unpacks a long sound while it plays, so that only its last second and a half is in memory. Reading beyond the end goes on at the start.</summary>
public sealed class SampleReader
{
    private const int Room = 4 * Sounds.SamplesPerChunk;

    private static readonly short[] SilentSamples = new short[Sounds.SamplesPerChunk];

    private readonly SampleSource source;
    private readonly short[] held = new short[Room];
    private SampleDecoder? decoder;
    private Task<ReadOnlyMemory<short>> next;
    private bool hasDecodingFailed;
    private int bufferedCount;

    // Where the first sample that is not in the buffer yet belongs: in the buffer (end) and in the sound (place).
    private int end;
    private int place;

    internal SampleReader(SampleSource source)
    {
        this.source = source;
        next = Task.Run(DecodeNextPiece);
    }

    /// <summary>The samples from a place on: as many as wanted, or fewer, but at least one.</summary>
    public ReadOnlySpan<short> Read(int from, int most)
    {
        if (!Holds(from) && from < place)
            Restart();
        while (!Holds(from))
            BufferNextPiece();
        var back = GetSamplesBehind(from);
        var start = (end - back + Room) % Room;
        return held.AsSpan(start, Math.Min(most, Math.Min(back, Room - start)));
    }

    private bool Holds(int from) => GetSamplesBehind(from) <= bufferedCount;

    // How far a sample lies before the first one that is not in the buffer yet, counted across the end of the sound.
    // The answer is the sound's whole length instead of 0, because a short sound is in the buffer as a whole.
    private int GetSamplesBehind(int from) => (place - from + source.Count - 1) % source.Count + 1;

    private void Restart()
    {
        next.Wait();
        decoder?.Dispose();
        decoder = null;
        bufferedCount = 0;
        place = 0;
        next = Task.Run(DecodeNextPiece);
    }

    private void BufferNextPiece()
    {
        var piece = next.Result.Span;
        var fitting = Math.Min(piece.Length, Room - end);
        piece[..fitting].CopyTo(held.AsSpan(end));
        piece[fitting..].CopyTo(held);
        end = (end + piece.Length) % Room;
        place = (place + piece.Length) % source.Count;
        bufferedCount = Math.Min(bufferedCount + piece.Length, Room);
        // Unpacked in advance, so that no frame waits for the disk.
        next = Task.Run(DecodeNextPiece);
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

            return (decoder ??= source.Open()).ReadChunk();
        }
        catch (Exception failure)
        {
            hasDecodingFailed = true;
            source.Report(failure);
            return SilentSamples;
        }
    }
}
