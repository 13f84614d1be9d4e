namespace Pavik.Engine;

/// <summary>A small random generator whose numbers depend on its seed alone, on every machine.</summary>
public sealed class SeededRandom(ulong seed)
{
    private ulong state = SplitMix64(seed);

    /// <summary>Restarts the generator with a new seed.</summary>
    public void Reseed(ulong newSeed) => state = SplitMix64(newSeed);

    public uint NextBits()
    {
        var old = state;
        state = old * 6364136223846793005UL + 1442695040888963407UL;
        return BitOperations.RotateRight((uint)(((old >> 18) ^ old) >> 27), (int)(old >> 59));
    }

    /// <summary>A whole number from <paramref name="low"/> up to, but without, <paramref name="high"/>; low itself when the range is empty.</summary>
    public int Range(int low, int high)
        => high <= low ? low : (int)(low + (long)(((ulong)NextBits() * (ulong)((long)high - low)) >> 32));

    /// <summary>A number between the two, both included.</summary>
    public float Range(float low, float high) => low + (high - low) * NextFloat();

    /// <summary>A number from 0 to 1, both included.</summary>
    public float NextFloat() => (NextBits() >> 8) / (float)0xFFFFFF;

    public void Fill(Span<byte> bytes)
    {
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = (byte)(NextBits() >> 24);
    }

    private static ulong SplitMix64(ulong value)
    {
        value += 0x9E3779B97F4A7C15UL;
        value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9UL;
        value = (value ^ (value >> 27)) * 0x94D049BB133111EBUL;
        return value ^ (value >> 31);
    }
}
