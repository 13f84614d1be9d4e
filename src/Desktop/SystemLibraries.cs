using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pavik.Desktop;

/// <summary>Checks for the system libraries that drawing text needs. Without this check, each text would fail on its own later.</summary>
internal static partial class SystemLibraries
{
    private const string TextLibraryName = "libSkiaSharp";

    // Finds the name of the missing library in the loader's message.
    // Skips libSkiaSharp itself, because the message also lists each place where the loader looked for it.
    [GeneratedRegex(@"(?<=^|\s)(?!\S*libSkiaSharp)\S+(?=: cannot open shared object file)")]
    private static partial Regex MissingLibraryRegex { get; }

    public static void Check()
    {
        try
        {
            NativeLibrary.Load(TextLibraryName, typeof(SKFontManager).Assembly, null);
        }
        catch (DllNotFoundException failure)
        {
            var name = MissingLibraryRegex.Match(failure.Message) is { Success: true } missing ? missing.Value : TextLibraryName;
            throw new StartupException($"The system library {name} is missing. "
                + "Please install it; on Debian and Ubuntu: sudo apt install --reinstall libfontconfig1");
        }
    }
}
