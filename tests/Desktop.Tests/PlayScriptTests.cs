using System.Diagnostics;

namespace Pavik.Desktop.Tests;

/// <summary>Tests which commands of the SDK the script <c>./play</c> runs.</summary>
public sealed class PlayScriptTests
{
    /// <summary>
    /// The pause keeps a build going long enough for a second run to overlap it. The build must
    /// leave `Pavik.dll` behind, as a real one would, and the last case turns a path that ends in
    /// `Pavik.dll` into the line `Pavik`.
    /// </summary>
    private const string SdkScript = """
        #!/usr/bin/env bash
        case "$1" in
            --version) echo 10.0.100 ;;
            msbuild) sleep 0.3; mkdir -p src/Desktop/bin/Release/net10.0 src/Game/obj && touch src/Desktop/bin/Release/net10.0/Pavik.dll && echo build ;;
            *) basename "$1" .dll ;;
        esac
        """;

    [Fact]
    public async Task ThePlayScriptBuildsOnlyChangedParts()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var checkout = new StandInRepository("play", SdkScript);
        checkout.WriteFile("src/Game/Game.cs");
        checkout.WriteFile("src/Desktop/Program.cs");
        checkout.WriteFile("content/Home.xml");
        checkout.WriteFile("Directory.Build.props");

        Assert.Equal(["Building the game for the first time, which takes a minute.", "build", "Pavik"], checkout.Run());
        Assert.Equal(["Pavik"], checkout.Run());
        checkout.WriteFile("content/Home.xml");
        Assert.Equal(["Pavik.ContentBuilder", "Pavik"], checkout.Run());
        // A deletion leaves no file with a newer time behind, yet it has to cause a build too.
        checkout.DeleteFile("src/Game/Game.cs");
        Assert.Equal(["build", "Pavik"], checkout.Run());
        Assert.Equal(["Pavik"], checkout.Run());

        // A second game may be started while the first one still builds.
        checkout.WriteFile("src/Game/Game.cs");
        var together = await Task.WhenAll(Task.Run(() => checkout.Run()), Task.Run(() => checkout.Run()));
        // The lines of both runs are joined, so a single `build` among them means that one run
        // built and the other did not.
        if (OperatingSystem.IsLinux())
            Assert.Single(together.SelectMany(static lines => lines), "build");
    }

    [Fact]
    public void ALinkToThePlayScriptStartsTheGame()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such scripts.");
        using var checkout = new StandInRepository("play", SdkScript);
        checkout.WriteFile("src/Desktop/Program.cs");
        checkout.UseLinkToCommand("programs/pavik");
        // Checks the last line alone, because a first run also prints its notice and `build`.
        Assert.Equal("Pavik", checkout.Run()[^1]);
    }

    /// <summary>
    /// `bash -c` takes the argument after the command as `$0`, and `exec -a` passes it on as the
    /// name of `sleep`. With the parent `/copy`, the name still ends in the path of this checkout
    /// but starts elsewhere, so that process must survive.
    /// </summary>
    [Theory]
    [InlineData("", "Pavik.LocalService.dll", true)]
    [InlineData("", "Pavik.LocalService", true)]
    [InlineData("/copy", "Pavik.LocalService.dll", false)]
    public void ABuildEndsOnlyTheServerThatRunsFromItsFiles(string parent, string program, bool ends)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such scripts.");
        using var checkout = new StandInRepository("play", SdkScript);
        checkout.WriteFile("src/Desktop/Program.cs");
        // Starts a process with the name of a server.
        using var server = Process.Start("bash", ["-c", "exec -a \"$0\" sleep 60", parent + checkout.GetPath($"src/Desktop/bin/Release/net10.0/{program}")]);
        checkout.Run();
        // Allows five seconds for an expected end. Otherwise a wait of 0 only asks whether the
        // process has ended already, which must be false.
        Assert.Equal(ends, server.WaitForExit(ends ? 5_000 : 0));
        server.Kill();
    }

    [Theory]
    [InlineData(true, "Pavik\n", "")]
    [InlineData(false, "", "let its owner run ./play")]
    public void AGameBuiltByAnotherUserCanBePlayed(bool isBuilt, string output, string error)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Others have no way to start it as somebody else.");
        using var checkout = new StandInRepository("play", SdkScript);
        checkout.WriteFile("src/Game/Game.cs");
        checkout.WriteFile("src/Desktop/Program.cs");
        checkout.WriteFile("content/Home.xml");
        if (isBuilt)
            checkout.Run();
        // Comes after the optional build, which has to write into the checkout.
        checkout.MakeReadOnly();
        using var running = checkout.Start();
        Assert.Equal(output, running.StandardOutput.ReadToEnd());
        Assert.Contains(error, running.StandardError.ReadToEnd());
    }
}
