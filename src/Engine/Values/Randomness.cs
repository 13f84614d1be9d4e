using System.Security.Cryptography;

namespace Pavik.Engine;

/// <summary>The sources of random numbers in a run. With a fixed seed, they give the same numbers in every run.</summary>
public static class Randomness
{
    /// <summary>The generator that the whole game shares; a test may put in one whose numbers it knows.</summary>
    public static SeededRandom Shared
    {
        get => Runtime.Current.Random;
        set => Runtime.Current.Random = value;
    }

    /// <summary>A seed for a separate generator.</summary>
    public static int NewSeed() => (int)Runtime.Current.SeedSource.NextBits();

    /// <summary>Bytes nobody can foresee, unless the run was started with a seed.</summary>
    public static byte[] NewBytes(int count)
    {
        var bytes = new byte[count];
        Fill(bytes);
        return bytes;
    }

    /// <inheritdoc cref="NewBytes"/>
    public static void Fill(Span<byte> bytes)
    {
        if (Runtime.Current.IsSeeded)
            Runtime.Current.SeedSource.Fill(bytes);
        else
            RandomNumberGenerator.Fill(bytes);
    }

    public static Guid NewGuid() => new(NewBytes(16));
}
