using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Pavik.Engine;

/// <summary>Tells the processor which memory is needed in a moment, so that loops over tens of thousands of objects do not wait for each of them.</summary>
internal static class Prefetch
{
    /// <summary>How many steps ahead a loop should fetch memory.</summary>
    public const int StepsAhead = 8;

    public static unsafe void At<T>(ref T place)
    {
        // Only a hint to the processor; it does no harm if the garbage collector has moved the object meanwhile.
        if (Sse.IsSupported)
            Sse.Prefetch0(Unsafe.AsPointer(ref place));
    }
}
