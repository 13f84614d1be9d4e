namespace Pavik.Engine;

/// <summary>Where the samples of a long sound lie in their bundle, so that they need not stay in memory.</summary>
/// <param name="file">The content file from which the sound was built, for messages.</param>
/// <param name="open">Opens the unpacked bytes that contain the samples.</param>
internal sealed class PackedSamples(string file, Func<AssetBytes> open, int count, int channels)
{
    /// <summary>The reader that last played the sound, kept for the next time that it plays.</summary>
    public SampleReader? Rested { get; set; }

    public int Count => count;

    public int Channels => channels;

    public SampleReader TakeReader()
    {
        var reader = Rested ?? new SampleReader(this);
        Rested = null;
        return reader;
    }

    /// <exception cref="IOException"/>
    public SampleUnpacker Open()
    {
        var bytes = open();
        bytes.Read(stackalloc byte[Sounds.HeadLength]);
        return new SampleUnpacker(bytes, count, channels);
    }

    public short[] ReadAll()
    {
        try
        {
            using var unpacker = Open();
            return unpacker.ReadAll();
        }
        catch (Exception failure)
        {
            Report(failure);
            return new short[count];
        }
    }

    public void Report(Exception failure)
        => Log.Error($"The game can no longer read the sound '{file}', so the rest of it is silent: {failure.Message}");
}
