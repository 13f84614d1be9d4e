using System.Diagnostics;
using System.Reflection;

namespace Pavik.Desktop.Tests;

/// <summary>Runs what was built, as players do.</summary>
internal static class Programs
{
    public static string Checkout { get; } = Find("Checkout");

    public static string Game { get; } = Find("Program");

    /// <param name="program">A program's file, or one of the SDK's commands.</param>
    public static (int Code, string Output, string Errors) Run(string program, params ReadOnlySpan<string> options)
    {
        using var running = Start(program, options);
        var errors = running.StandardError.ReadToEndAsync();
        var output = running.StandardOutput.ReadToEnd();
        running.WaitForExit();
        return (running.ExitCode, output, errors.Result);
    }

    /// <inheritdoc cref="Run"/>
    public static Process Start(string program, params ReadOnlySpan<string> options)
    {
        var start = new ProcessStartInfo("dotnet", [program, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true };
        // The window's library asks for a Wayland desktop first, and that one's library would complain.
        start.Environment.Remove("XDG_RUNTIME_DIR");
        return Process.Start(start)!;
    }

    private static string Find(string name)
        => typeof(Programs).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(one => one.Key == name).Value!;
}
