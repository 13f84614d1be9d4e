using System.Diagnostics;

namespace Pavik.Game.Tests;

/// <summary>Starts this very program again, which then finds in its environment that it is to do something else than testing.</summary>
internal static class OwnProcess
{
    public static Process Start(string variable, string value)
    {
        // The tests run in a program of their own, or within the one that runs any.
        var program = Environment.ProcessPath!;
        var own = typeof(OwnProcess).Assembly.Location;
        var isOwn = Path.GetFileNameWithoutExtension(program) == Path.GetFileNameWithoutExtension(own);
        return Process.Start(new ProcessStartInfo(program, isOwn ? [] : [own])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, Environment = { [variable] = value },
        })!;
    }
}
