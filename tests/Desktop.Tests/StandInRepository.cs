using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>An imitation of the repository, to test one of its commands. All other files are empty, and a script takes the place of the SDK.</summary>
internal sealed class StandInRepository : IDisposable
{
    // These signs mean something in patterns and scripts, so a command that uses a path as a pattern or forgets its quotes fails here.
    private readonly string root = Directory.CreateTempSubdirectory("pavik+ [$1] 'test' ").FullName;
    private string commandPath;
    private string[] userSwitchCommand = [];

    public StandInRepository(string command, string sdk)
    {
        commandPath = command;
        File.Copy(Path.Combine(Programs.CheckoutFolder, command), GetPath(command));
        WriteFile("tools/dotnet", sdk);
        WriteFile("tools/dotnet-sdk", "#!/bin/sh");
        WriteFile("tools/system-packages", "#!/bin/sh");
        EnvironmentVariables["PATH"] = GetPath("tools") + Path.PathSeparator + Environment.GetEnvironmentVariable("PATH");
    }

    public Dictionary<string, string> EnvironmentVariables { get; } = [];

    /// <returns>The lines that the command printed.</returns>
    public string[] Run(params string[] arguments)
    {
        using var program = Start(arguments);
        return program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <inheritdoc cref="Run"/>
    public TestedProgram Start(params string[] arguments)
    {
        string[] words = [.. userSwitchCommand, "bash", GetPath(commandPath), .. arguments];
        var start = new ProcessStartInfo(words[0], words[1..]) { RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = root };
        foreach (var (name, value) in EnvironmentVariables)
            start.Environment[name] = value;
        return Programs.Start(start);
    }

    public void WriteFile(string file, string text = "")
    {
        Directory.CreateDirectory(Path.GetDirectoryName(GetPath(file))!);
        File.WriteAllText(GetPath(file), text);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(GetPath(file), UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>Creates a symbolic link to the command, and from now on starts the command by this link.</summary>
    public void UseLinkToCommand(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(GetPath(file))!);
        File.CreateSymbolicLink(GetPath(file), GetPath(commandPath));
        commandPath = file;
    }

    /// <summary>Gives the checkout to another user than the one who starts the command.</summary>
    public void MakeReadOnly()
    {
        ChangePermissions("a=rX");
        // Root may write to every file, so if root runs the tests, the command runs as another user.
        if (Environment.IsPrivilegedProcess)
            userSwitchCommand = ["setpriv", "--reuid=65534", "--clear-groups"];
    }

    public void DeleteFile(string file) => File.Delete(GetPath(file));

    public void Dispose()
    {
        if (!OperatingSystem.IsWindows())
            ChangePermissions("u+w");
        Directory.Delete(root, recursive: true);
    }

    public string GetPath(string file) => Path.Combine(root, file);

    private void ChangePermissions(string rights) => Process.Start("chmod", ["-R", rights, root]).WaitForExit();
}
