namespace Pavik.Engine;

/// <summary>Where the samples of a long sound lie in their bundle, so that they need not stay in memory.</summary>
/// <param name="file">The content file from which the sound was built, for messages.</param>
/// <param name="open">Opens the unpacked bytes that contain the samples.</param>
internal sealed class SampleSource(string file, Func<AssetByteReader> open, int count, int channels)
{
    /// <summary>The reader that last played the sound, kept for the next time that it plays.</summary>
    public SampleReader? IdleReader { get; set; }

    public int SampleCount => count;

    public int ChannelCount => channels;

    public SampleReader RentReader()
    {
        var reader = IdleReader ?? new SampleReader(this);
        IdleReader = null;
        return reader;
    }

    /// <exception cref="IOException"/>
    public SampleDecoder OpenDecoder()
    {
        var bytes = open();
        bytes.Read(stackalloc byte[SoundSerializer.HeaderLength]);
        return new SampleDecoder(bytes, count, channels);
    }

    public short[] ReadAll()
    {
        try
        {
            using var decoder = OpenDecoder();
            return decoder.ReadAll();
        }
        catch (Exception failure)
        {
            LogReadError(failure);
            return new short[count];
        }
    }

    public void LogReadError(Exception failure)
        => Log.Error($"The game can no longer read the sound '{file}', so the rest of it is silent: {failure.Message}");
}
