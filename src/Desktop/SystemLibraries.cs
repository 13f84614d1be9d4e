using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pavik.Desktop;

/// <summary>Checks for the system libraries that drawing text needs. Without this check, each text would fail on its own later.</summary>
internal static partial class SystemLibraries
{
    private const string TextLibrary = "libSkiaSharp";

    // Finds the name of the missing library in the loader's message.
    // Skips libSkiaSharp itself, because the message also lists each place where the loader looked for it.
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
            throw new StartFailure($"The system library {name} is missing. "
                + "Please install it; on Debian and Ubuntu: sudo apt install --reinstall libfontconfig1");
        }
    }
}
