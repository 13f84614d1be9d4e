using System.Security.Cryptography;

namespace Pavik.Engine;

/// <summary>Every source of chance in a run; with a fixed seed all of them repeat.</summary>
public static class Randomness
{
    /// <summary>The generator that the whole game shares; a test may put in one whose numbers it knows.</summary>
    public static RandomNumbers Shared
    {
        get => Runtime.Current.Random;
        set => Runtime.Current.Random = value;
    }

    /// <summary>A seed for a generator of one's own.</summary>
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
