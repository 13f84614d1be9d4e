using System.Diagnostics;
using System.Reflection;

namespace Pavik.Desktop.Tests;

/// <summary>Starts the built programs as players do.</summary>
internal static class Programs
{
    public static string CheckoutFolder { get; } = GetBuildMetadata("Checkout");

    public static string GamePath { get; } = GetBuildMetadata("Program");

    /// <inheritdoc cref="CreateStartInfo"/>
    public static (int Code, string Output, string Errors) Run(string program, params ReadOnlySpan<string> options) => Run(CreateStartInfo(program, options));

    public static (int Code, string Output, string Errors) Run(ProcessStartInfo start)
    {
        using var running = Start(start);
        var errors = running.StandardError.ReadToEndAsync();
        var output = running.StandardOutput.ReadToEnd();
        running.WaitForExit();
        return (running.ExitCode, output, errors.Result);
    }

    /// <inheritdoc cref="CreateStartInfo"/>
    public static TestedProgram Start(string program, params ReadOnlySpan<string> options) => Start(CreateStartInfo(program, options));

    /// <summary>Prepares the start of a program. The test can still change the start, for instance add a variable to the program's environment.</summary>
    /// <param name="program">A program's file, or one of the SDK's commands.</param>
    public static ProcessStartInfo CreateStartInfo(string program, params ReadOnlySpan<string> options)
    {
        var start = new ProcessStartInfo("dotnet", [program, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Without this variable, Wayland's library prints an error whenever a program asks for a desktop. The game must not ask then,
        // and the tests that expect no output would notice it.
        start.Environment.Remove("XDG_RUNTIME_DIR");
        return start;
    }

    public static TestedProgram Start(ProcessStartInfo start)
    {
        var program = new TestedProgram { StartInfo = start };
        program.Start();
        return program;
    }

    private static string GetBuildMetadata(string name)
        => typeof(Programs).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(one => one.Key == name).Value!;
}
