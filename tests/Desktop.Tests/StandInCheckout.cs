using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>An imitation of the repository, to test one of its commands. All other files are empty, and a script takes the place of the SDK.</summary>
internal sealed class StandInCheckout : IDisposable
{
    // These signs mean something in patterns and scripts, so a command that uses a path as a pattern or forgets its quotes fails here.
    private readonly string root = Directory.CreateTempSubdirectory("pavik+ [$1] 'test' ").FullName;
    private string command;
    private string[] user = [];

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
        string[] words = [.. user, "bash", In(command), .. arguments];
        var start = new ProcessStartInfo(words[0], words[1..]) { RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = root };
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

    /// <summary>Creates a symbolic link to the command, and from now on starts the command by this link.</summary>
    public void Link(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(In(file))!);
        File.CreateSymbolicLink(In(file), In(command));
        command = file;
    }

    /// <summary>Gives the checkout to another user than the one who starts the command.</summary>
    public void GiveAway()
    {
        ChangeRights("a=rX");
        // Root may write to every file, so if root runs the tests, the command runs as another user.
        if (Environment.IsPrivilegedProcess)
            user = ["setpriv", "--reuid=65534", "--clear-groups"];
    }

    public void Delete(string file) => File.Delete(In(file));

    public void Dispose()
    {
        if (!OperatingSystem.IsWindows())
            ChangeRights("u+w");
        Directory.Delete(root, recursive: true);
    }

    public string In(string file) => Path.Combine(root, file);

    private void ChangeRights(string rights) => Process.Start("chmod", ["-R", rights, root]).WaitForExit();
}
