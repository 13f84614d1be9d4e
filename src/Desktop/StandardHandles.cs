using System.Runtime.InteropServices;

namespace Pavik.Desktop;

/// <summary>Where the game reads and writes its text. Windows would hand that on to a program that the game starts, and whoever reads the game's output would wait for that one as well.</summary>
internal static partial class StandardHandles
{
    // Output lies between them.
    private const int Errors = -12;
    private const int Input = -10;

    private const int IsHandedOn = 1;

    public static void Keep()
    {
        if (!OperatingSystem.IsWindows())
            return;
        for (var number = Errors; number <= Input; number++)
            Change(Find(number), IsHandedOn, 0);
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static partial nint Find(int number);

    [LibraryImport("kernel32.dll", EntryPoint = "SetHandleInformation")]
    private static partial int Change(nint handle, int mask, int flags);
}
