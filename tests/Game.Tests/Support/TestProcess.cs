using System.Diagnostics;

namespace Pavik.Game.Tests;

/// <summary>Starts the test program a second time. A variable in its environment tells it to do something else than run tests.</summary>
internal static class TestProcess
{
    public static Process Start(string variable, string value)
    {
        // The tests are either a program of their own, or are loaded by a common one such as dotnet, which then needs the name of their file.
        var program = Environment.ProcessPath!;
        var own = typeof(TestProcess).Assembly.Location;
        var isOwn = Path.GetFileNameWithoutExtension(program) == Path.GetFileNameWithoutExtension(own);
        return Process.Start(new ProcessStartInfo(program, isOwn ? [] : [own])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, Environment = { [variable] = value },
        })!;
    }
}
