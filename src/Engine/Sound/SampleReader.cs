namespace Pavik.Engine;

/// <summary>Unpacks a long sound while it plays, so that only its last second and a half is in memory. Reading beyond its end goes on at its beginning.</summary>
public sealed class SampleReader
{
    private const int Room = 4 * Sounds.PieceLength;

    private static readonly short[] Silence = new short[Sounds.PieceLength];

    private readonly PackedSamples source;
    private readonly short[] held = new short[Room];
    private SampleUnpacker? unpacker;
    private Task<ReadOnlyMemory<short>> next;
    private bool isBroken;
    private int heldCount;

    // Where the first sample that is not in the buffer yet belongs: in the buffer (end) and in the sound (place).
    private int end;
    private int place;

    internal SampleReader(PackedSamples source)
    {
        this.source = source;
        next = Task.Run(UnpackNext);
    }

    /// <summary>The samples from a place on: as many as wanted, or fewer, but at least one.</summary>
    public ReadOnlySpan<short> Read(int from, int most)
    {
        if (!Holds(from) && from < place)
            Restart();
        while (!Holds(from))
            TakeNext();
        var back = StepsBackTo(from);
        var start = (end - back + Room) % Room;
        return held.AsSpan(start, Math.Min(most, Math.Min(back, Room - start)));
    }

    private bool Holds(int from) => StepsBackTo(from) <= heldCount;

    // How far a sample lies before the first one that is not in the buffer yet, counted across the end of the sound.
    // The answer is the sound's whole length instead of 0, because a short sound is in the buffer as a whole.
    private int StepsBackTo(int from) => (place - from + source.Count - 1) % source.Count + 1;

    private void Restart()
    {
        next.Wait();
        unpacker?.Dispose();
        unpacker = null;
        heldCount = 0;
        place = 0;
        next = Task.Run(UnpackNext);
    }

    private void TakeNext()
    {
        var piece = next.Result.Span;
        var fitting = Math.Min(piece.Length, Room - end);
        piece[..fitting].CopyTo(held.AsSpan(end));
        piece[fitting..].CopyTo(held);
        end = (end + piece.Length) % Room;
        place = (place + piece.Length) % source.Count;
        heldCount = Math.Min(heldCount + piece.Length, Room);
        // Unpacked in advance, so that no frame waits for the disk.
        next = Task.Run(UnpackNext);
    }

    private ReadOnlyMemory<short> UnpackNext()
    {
        if (isBroken)
            return Silence;
        try
        {
            if (unpacker is { IsOver: true })
            {
                unpacker.Dispose();
                unpacker = null;
            }

            return (unpacker ??= source.Open()).ReadPiece();
        }
        catch (Exception failure)
        {
            isBroken = true;
            source.Report(failure);
            return Silence;
        }
    }
}
