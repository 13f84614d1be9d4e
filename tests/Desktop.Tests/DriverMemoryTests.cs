/*
 * Checks that freed native memory leaves the process after DriverMemory.GiveBackFreed, by
 * comparing the working set before and after twenty filled pieces are freed.
 */
using System.Runtime.InteropServices;

namespace Pavik.Desktop.Tests;

public sealed unsafe class DriverMemoryTests
{
    private const int PieceLength = 4_000_000;

    [Fact]
    public void WhatIsFreedGoesBackToTheSystem()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there the game has to ask for it.");
        DriverMemory.GiveBackFreed();
        // The C library takes from these how much it had better keep.
        FreeAll(TakePieces(1));
        var pieces = TakePieces(20);
        // Allocated after the pieces and freed after the measurement, so that the pieces are not
        // the newest memory when they are freed.
        var stays = NativeMemory.Alloc(1000);
        var before = Environment.WorkingSet;
        FreeAll(pieces);
        // The pieces take 80 MB together, of which at least 60 MB have to be gone.
        Assert.InRange(before - Environment.WorkingSet, 60_000_000, long.MaxValue);
        NativeMemory.Free(stays);
    }

    private static nint[] TakePieces(int count) => Array.ConvertAll(new nint[count], static _ =>
    {
        var piece = NativeMemory.Alloc(PieceLength);
        // Pages count towards the working set only once they are touched.
        new Span<byte>(piece, PieceLength).Fill(1);
        return (nint)piece;
    });

    private static void FreeAll(nint[] pieces) => Array.ForEach(pieces, static piece => NativeMemory.Free((void*)piece));
}
