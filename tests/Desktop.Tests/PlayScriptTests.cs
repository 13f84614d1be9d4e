using System.Diagnostics;
using System.Reflection;

namespace Pavik.Desktop.Tests;

/// <summary>Runs <c>./play</c> in a checkout of empty files, where a script stands in for the SDK and notes what it is asked.</summary>
public sealed class PlayScriptTests : IDisposable
{
    private const string StandIn = """
        #!/usr/bin/env bash
        case "$1" in
            --version) echo 10.0.100 ;;
            msbuild) sleep 0.3; mkdir -p src/Desktop/bin/Release/net10.0 src/Game/obj && touch src/Desktop/bin/Release/net10.0/Pavik.dll && echo build ;;
            *) basename "$1" .dll ;;
        esac
        """;

    private readonly string root = Directory.CreateTempSubdirectory("pavik-test").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public async Task OnlyWhatHasChangedIsBuilt()
    {
        if (OperatingSystem.IsWindows())
            return;
        var script = typeof(PlayScriptTests).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(static one => one.Key == "PlayScript").Value!;
        File.Copy(script, In("play"));
        Write("tools/dotnet", StandIn);
        Write("tools/dotnet-sdk", "#!/bin/sh");
        Write("tools/system-packages", "#!/bin/sh");
        Write("src/Game/Game.cs", "");
        Write("src/Desktop/Program.cs", "");
        Write("content/Home.xml", "");
        Write("Directory.Build.props", "");

        Assert.Equal(["Building the game for the first time, which takes a minute.", "build", "Pavik"], Play());
        Assert.Equal(["Pavik"], Play());
        Write("content/Home.xml", "");
        Assert.Equal(["Pavik.ContentBuilder", "Pavik"], Play());
        File.Delete(In("src/Game/Game.cs"));
        Assert.Equal(["build", "Pavik"], Play());
        Assert.Equal(["Pavik"], Play());

        // A second game may be started while the first one still builds.
        Write("src/Game/Game.cs", "");
        var together = await Task.WhenAll(Task.Run(Play), Task.Run(Play));
        if (OperatingSystem.IsLinux())
            Assert.Single(together.SelectMany(static lines => lines), "build");
    }

    private string[] Play()
    {
        var start = new ProcessStartInfo("bash", [In("play")]) { RedirectStandardOutput = true, WorkingDirectory = root };
        start.Environment["PATH"] = In("tools") + Path.PathSeparator + start.Environment["PATH"];
        using var program = Process.Start(start)!;
        return program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(In(file))!);
        File.WriteAllText(In(file), text);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(In(file), UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private string In(string file) => Path.Combine(root, file);
}
