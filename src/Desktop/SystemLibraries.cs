using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pavik.Desktop;

/// <summary>What the system must bring for texts to be drawn; without it every text would fail for itself.</summary>
internal static partial class SystemLibraries
{
    private const string TextLibrary = "libSkiaSharp";

    // The loader tells of each place where it looked for the library itself, too.
    [GeneratedRegex(@"(?<=^|\s)(?!\S*libSkiaSharp)\S+(?=: cannot open shared object file)")]
    private static partial Regex MissingName { get; }

    public static void Check()
    {
        try
        {
            NativeLibrary.Load(TextLibrary, typeof(SKFontManager).Assembly, null);
        }
        catch (DllNotFoundException failure)
        {
            var name = MissingName.Match(failure.Message) is { Success: true } missing ? missing.Value : TextLibrary;
            throw new StartFailure($"The system library {name} is missing. Please install it; on Debian and Ubuntu: sudo apt install --reinstall libfontconfig1");
        }
    }
}
