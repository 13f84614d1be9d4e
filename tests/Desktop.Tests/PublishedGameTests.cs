namespace Pavik.Desktop.Tests;

/// <summary>What players get.</summary>
public sealed class PublishedGameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ItPlaysItsFirstBattleAndBringsItsServer()
    {
        // Machine code made ahead takes most of the time, and the build has it already.
        var (code, output, _) = Programs.Run("publish", Path.Combine(Programs.Checkout, "src/Desktop"),
            "--no-restore", "--output", In("game"), "--nologo", "--verbosity", "quiet", "-maxCpuCount:2", "-nodeReuse:false", "-property:PublishReadyToRun=false");
        Assert.True(code == 0, output);
        Assert.Equal((0, "", ""), Programs.Run(In("game/Pavik.dll"), "--size", "270x480", "--data", In("data"), "--step", "60", "--frames", "250"));
        Assert.Equal(2, Programs.Run(In("game/Pavik.dll"), "--developer").Code);

        using var service = Programs.Start(In("game/Pavik.LocalService.dll"), "--data", In("service"), "--http-port", "0", "--socket-port", "0");
        Assert.StartsWith("Accounts at", service.StandardOutput.ReadLine());
    }

    private string In(string file) => Path.Combine(folder, file);
}
