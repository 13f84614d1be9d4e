using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>A checkout with one of our commands and otherwise empty files, where a script stands in for the SDK.</summary>
internal sealed class StandInCheckout : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("pavik-test").FullName;
    private readonly string command;

    public StandInCheckout(string command, string sdk)
    {
        this.command = command;
        File.Copy(Path.Combine(Programs.Checkout, command), In(command));
        Write("tools/dotnet", sdk);
        Write("tools/dotnet-sdk", "#!/bin/sh");
        Write("tools/system-packages", "#!/bin/sh");
        Variables["PATH"] = In("tools") + Path.PathSeparator + Environment.GetEnvironmentVariable("PATH");
    }

    public Dictionary<string, string> Variables { get; } = [];

    /// <returns>The lines that the command printed.</returns>
    public string[] Run(params string[] arguments)
    {
        using var program = Start(arguments);
        return program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <inheritdoc cref="Run"/>
    public TestedProgram Start(params string[] arguments)
    {
        var start = new ProcessStartInfo("bash", [In(command), .. arguments]) { RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = root };
        foreach (var (name, value) in Variables)
            start.Environment[name] = value;
        return Programs.Start(start);
    }

    public void Write(string file, string text = "")
    {
        Directory.CreateDirectory(Path.GetDirectoryName(In(file))!);
        File.WriteAllText(In(file), text);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(In(file), UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    public void Delete(string file) => File.Delete(In(file));

    public void Dispose() => Directory.Delete(root, recursive: true);

    public string In(string file) => Path.Combine(root, file);
}
