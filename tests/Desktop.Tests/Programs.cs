using System.Diagnostics;
using System.Reflection;

namespace Pavik.Desktop.Tests;

/// <summary>Runs what was built, as players do.</summary>
internal static class Programs
{
    public static string Checkout { get; } = Find("Checkout");

    public static string Game { get; } = Find("Program");

    /// <inheritdoc cref="Prepare"/>
    public static (int Code, string Output, string Errors) Run(string program, params ReadOnlySpan<string> options) => Run(Prepare(program, options));

    public static (int Code, string Output, string Errors) Run(ProcessStartInfo start)
    {
        using var running = Start(start);
        var errors = running.StandardError.ReadToEndAsync();
        var output = running.StandardOutput.ReadToEnd();
        running.WaitForExit();
        return (running.ExitCode, output, errors.Result);
    }

    /// <inheritdoc cref="Prepare"/>
    public static TestedProgram Start(string program, params ReadOnlySpan<string> options) => Start(Prepare(program, options));

    /// <summary>What it still needs, such as a value in its environment, is not to reach the programs of other tests.</summary>
    /// <param name="program">A program's file, or one of the SDK's commands.</param>
    public static ProcessStartInfo Prepare(string program, params ReadOnlySpan<string> options)
    {
        var start = new ProcessStartInfo("dotnet", [program, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true };
        // The window's library asks for a Wayland desktop first, and that one's library would complain.
        start.Environment.Remove("XDG_RUNTIME_DIR");
        return start;
    }

    public static TestedProgram Start(ProcessStartInfo start)
    {
        var program = new TestedProgram { StartInfo = start };
        program.Start();
        return program;
    }

    private static string Find(string name)
        => typeof(Programs).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(one => one.Key == name).Value!;
}
