/*
 * Turns a finished SoundMix into a 16-bit stereo wave file and a short text report. Save goes over
 * the mix once, converting samples while it gathers the peak and the clipped count, passes the
 * result to WriteWaveFile, and then builds the text with LoudnessMeter and the mix's ClipUses. An
 * existing file at that path is replaced.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Pavik.Gallery;

/// <summary>Writes a mix to a file, and tells how loud it is and what is in it.</summary>
internal static class SoundFileWriter
{
    /// <summary>
    /// 12 bytes for RIFF, size and WAVE, 8 + 16 for the format chunk, and 8 for the data chunk's
    /// header; it must match what WriteWaveFile writes.
    /// </summary>
    private const int HeaderLength = 44;
    private const int ChunkHeaderLength = 8;
    private const int FormatChunkLength = 16;
    private const short PcmFormatId = 1;
    private const short ChannelCount = 2;
    private const short BytesPerSampleFrame = ChannelCount * sizeof(short);

    /// <returns>The text to print: how loud the whole mix is, and then for each sound how often it began and how loud it was.</returns>
    public static string Save(SoundMix mix, string file)
    {
        var written = new short[mix.Samples.Length * ChannelCount];
        var peak = 0f;
        var clipped = 0;
        for (var i = 0; i < written.Length; i++)
        {
            var sample = mix.Samples[i / ChannelCount][i % ChannelCount];
            peak = MathF.Max(peak, MathF.Abs(sample));
            clipped += MathF.Abs(sample) > 1 ? 1 : 0;
            // Clamped before the cast: 1.5 becomes 32767, while the bare product, about 49150,
            // would not fit a short.
            written[i] = (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
        }

        WriteWaveFile(written, file);
        var clips = mix.ClipUses.OrderByDescending(static clip => clip.Value.Peak).Select(static clip => string.Create(
            CultureInfo.InvariantCulture,
            $"{clip.Value.PlayCount} x {Path.GetFileName(clip.Key.Name)} {ToDecibels(clip.Value.Peak):0.0}"));
        return string.Create(CultureInfo.InvariantCulture, $"""
            {file}: {LoudnessMeter.MeasureLoudness(mix.Samples):0.0} LUFS, peak {ToDecibels(peak):0.0} dBFS, {clipped} samples clipped
              {string.Join(", ", clips)}
            """);
    }

    /// <summary>
    /// A peak of 1 gives 0, 0.5 gives about -6, and silence gives negative infinity.
    /// </summary>
    private static float ToDecibels(float peak) => 20 * MathF.Log10(peak);

    /// <summary>
    /// The type of each value decides how many bytes it takes, so changing a constant from short to
    /// int would shift the header.
    /// </summary>
    private static void WriteWaveFile(short[] samples, string file)
    {
        using var writer = new BinaryWriter(File.Create(file));
        var data = MemoryMarshal.AsBytes<short>(samples);
        writer.Write("RIFF"u8);
        writer.Write(HeaderLength - ChunkHeaderLength + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatChunkLength);
        writer.Write(PcmFormatId);
        writer.Write(ChannelCount);
        writer.Write(SoundMix.SampleRate);
        writer.Write(SoundMix.SampleRate * BytesPerSampleFrame);
        writer.Write(BytesPerSampleFrame);
        writer.Write((short)(8 * sizeof(short)));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
    }
}
