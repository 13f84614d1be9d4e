namespace Pavik.ContentBuilder;

/// <summary>Makes loud moments softer. The volume changes smoothly, and begins to sink just before the loud moment.</summary>
internal static class Limiter
{
    private const int BlockLength = 128;
    private const int NeighborBlockCount = 4;
    // Leaves headroom, because a battle plays several sounds at once, and their sum must not clip.
    private const float MaxAmplitude = 0.7f;

    public static void Apply(StereoBuffer recording)
    {
        var samples = recording.Samples;
        var count = samples.Length / BlockLength + 1;
        var blocksPerSample = (double)count / samples.Length;
        var needed = new float[count];
        Array.Fill(needed, 1);
        for (var i = 0; i < samples.Length; i++)
        {
            ref var volume = ref needed[(int)(i * blocksPerSample)];
            volume = MathF.Min(volume, MaxAmplitude / MathF.Max(MathF.Abs(samples[i].X), MathF.Abs(samples[i].Y)));
        }

        // The average smooths the changes of volume. It is still low enough for loud blocks, because each value in it is the lowest of its neighbourhood.
        var lowest = CombineNeighbors(needed, NeighborBlockCount, static near => near.Min());
        var volumes = CombineNeighbors(lowest, NeighborBlockCount - 1, static near => near.Average());
        for (var i = 0; i < samples.Length; i++)
        {
            var at = i * blocksPerSample;
            samples[i] *= float.Lerp(volumes[(int)at], volumes[WrapOrClampBlock((int)at + 1)], (float)(at % 1));
        }

        float[] CombineNeighbors(float[] values, int reach, Func<IEnumerable<float>, float> join)
            => [.. Enumerable.Range(0, count).Select(i => join(Enumerable.Range(i - reach, 2 * reach + 1).Select(near => values[WrapOrClampBlock(near)])))];

        int WrapOrClampBlock(int block) => recording.Loops ? (block + count) % count : Math.Clamp(block, 0, count - 1);
    }
}
