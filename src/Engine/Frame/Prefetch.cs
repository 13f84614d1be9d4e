using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Pavik.Engine;

/// <summary>Asks for memory that is needed in a moment, so that walks over tens of thousands of objects do not wait for each.</summary>
internal static class Prefetch
{
    /// <summary>How many steps before its use a thing is best asked for.</summary>
    public const int Steps = 8;

    public static unsafe void At<T>(ref T place)
    {
        // Only an address; nothing happens if the thing has moved meanwhile.
        if (Sse.IsSupported)
            Sse.Prefetch0(Unsafe.AsPointer(ref place));
    }
}
