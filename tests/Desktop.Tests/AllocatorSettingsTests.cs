using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Pavik.Desktop.Tests;

public sealed unsafe class AllocatorSettingsTests
{
    private const string EnvironmentVariableName = "PAVIK_DRIVER_MEMORY";
    private const int PieceLength = 4_000_000;

    [Fact]
    public void FreedNativeMemoryGoesBackToTheSystem()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there the game has to ask for it.");
        // Measures in a process of its own, because other tests load graphics drivers, whose memory would be counted as well.
        var start = Programs.CreateStartInfo(typeof(AllocatorSettingsTests).Assembly.Location);
        start.Environment[EnvironmentVariableName] = "1";
        Assert.InRange(long.Parse(Programs.Run(start).Output, CultureInfo.InvariantCulture), 60_000_000, long.MaxValue);
    }

    [ModuleInitializer]
    internal static void MeasureInsteadOfTesting()
    {
        if (Environment.GetEnvironmentVariable(EnvironmentVariableName) is null)
            return;
        Console.Write(MeasureFreedBytes().ToString(CultureInfo.InvariantCulture));
        Environment.Exit(0);
    }

    private static long MeasureFreedBytes()
    {
        AllocatorSettings.Apply();
        // When the first piece is freed, the C library decides how much memory to keep, so one piece is freed before the measurement.
        FreeAll(AllocatePieces(1));
        var pieces = AllocatePieces(20);
        var stays = NativeMemory.Alloc(1000);
        var before = Environment.WorkingSet;
        FreeAll(pieces);
        var freed = before - Environment.WorkingSet;
        NativeMemory.Free(stays);
        return freed;
    }

    private static nint[] AllocatePieces(int count) => Array.ConvertAll(new nint[count], static _ =>
    {
        var piece = NativeMemory.Alloc(PieceLength);
        new Span<byte>(piece, PieceLength).Fill(1);
        return (nint)piece;
    });

    private static void FreeAll(nint[] pieces) => Array.ForEach(pieces, static piece => NativeMemory.Free((void*)piece));
}
