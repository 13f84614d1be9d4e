using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The built form of sounds: samples as the sound device takes them.</summary>
internal static class Sounds
{
    private const int HeadLength = 8;

    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int frequency)
        => [.. BitConverter.GetBytes(channels), .. BitConverter.GetBytes(frequency), .. MemoryMarshal.AsBytes(samples)];

    public static PreparedAsset Prepare(AssetData data)
    {
        var (channels, frequency) = (BitConverter.ToInt32(data.Bytes, 0), BitConverter.ToInt32(data.Bytes, 4));
        var samples = MemoryMarshal.Cast<byte, short>(data.Bytes.AsSpan(HeadLength)).ToArray();
        return new PreparedAsset(() => new AudioClip(data.Name, samples, channels, frequency), []);
    }
}
