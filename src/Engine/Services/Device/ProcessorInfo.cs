/*
 * Asks the processor itself, through the CPUID instruction, for its name and speed. Both are read
 * once, when the class is initialized, and then kept. Each is asked for only if the processor is
 * x86 and reports a leaf number high enough; otherwise the architecture stands in for the name,
 * and 0 for the speed.
 */
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics.X86;
using System.Text;

namespace Pavik.Engine;

/// <summary>The processor's name and speed, as the processor reports them.</summary>
internal static class ProcessorInfo
{
    private const int MaxLeafQueryCode = 0;
    private const int FrequencyLeaf = 0x16;
    private const int MaxExtendedLeafQueryCode = unchecked((int)0x80000000);
    private const int FirstLeafOfName = MaxExtendedLeafQueryCode + 2;
    private const int LastLeafOfName = MaxExtendedLeafQueryCode + 4;

    /// <summary>The processor's name, or else its architecture.</summary>
    public static string Name { get; } = ReadName() is { Length: > 0 } name ? name : RuntimeInformation.OSArchitecture.ToString();

    /// <summary>The processor's speed; 0 when it does not tell.</summary>
    public static int Megahertz { get; } = X86Base.IsSupported && QueryCpuId(MaxLeafQueryCode)[0] >= FrequencyLeaf ? QueryCpuId(FrequencyLeaf)[0] : 0;

    private static string ReadName()
    {
        // Compared without sign: an answer such as 0 would otherwise count as larger than
        // 0x80000004, which is negative as an int.
        if (!X86Base.IsSupported || (uint)QueryCpuId(MaxExtendedLeafQueryCode)[0] < unchecked((uint)LastLeafOfName))
            return "";
        var letters = new List<byte>();
        // Three leaves with four registers of 4 bytes each give 48 bytes of text, padded at the
        // end.
        for (var leaf = FirstLeafOfName; leaf <= LastLeafOfName; leaf++)
            letters.AddRange(MemoryMarshal.AsBytes<int>(QueryCpuId(leaf)));
        return Encoding.ASCII.GetString([.. letters]).Trim('\0', ' ');
    }

    private static int[] QueryCpuId(int leaf)
    {
        var (a, b, c, d) = X86Base.CpuId(leaf, 0);
        return [a, b, c, d];
    }
}
