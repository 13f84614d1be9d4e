using System.Text;

namespace Pavik.Desktop.Tests;

/// <summary>Tests the published game: the folder that players get.</summary>
public sealed class PublishedGameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ThePublishedGameRunsAndContainsItsServerAndNotices()
    {
        // Publishes without compiling ahead of time, which would take most of the time and is already part of the build.
        var (code, output, _) = Programs.Run("publish", Path.Combine(Programs.CheckoutFolder, "src/Desktop"),
            "--no-restore", "--output", GetPath("game"), "--nologo", "--verbosity", "quiet",
            "-maxCpuCount:2", "-nodeReuse:false", "-property:PublishReadyToRun=false");
        Assert.True(code == 0, output);
        Assert.Equal((0, "", ""), Programs.Run(GetPath("game/Pavik.dll"), "--size", "270x480", "--data", GetPath("data"), "--step", "60", "--frames", "250"));
        Assert.Equal(2, Programs.Run(GetPath("game/Pavik.dll"), "--developer").Code);

        using var service = Programs.Start(GetPath("game/Pavik.LocalService.dll"), "--data", GetPath("service"), "--http-port", "0", "--socket-port", "0");
        Assert.StartsWith("Accounts at", service.StandardOutput.ReadLine());

        var files = Directory.GetFiles(GetPath("game"));
        var notices = File.ReadAllText(GetPath("game/NOTICES.txt"));
        Assert.DoesNotContain(files, file => IsThirdPartyLibrary(file) && !notices.Contains(Path.GetFileNameWithoutExtension(file).Replace("lib", "")));
        Assert.True(File.Exists(GetPath("game/notices/SkiaSharp.txt")));
        // No file contains the path of the folder in which the game was built.
        var checkoutPath = Encoding.UTF8.GetBytes(Path.GetFullPath(Programs.CheckoutFolder));
        Assert.DoesNotContain(files, file => File.ReadAllBytes(file).AsSpan().IndexOf(checkoutPath) >= 0);
    }

    // Leaves out the game's own libraries, which need no licence notice.
    private static bool IsThirdPartyLibrary(string file)
        => Path.GetExtension(file) is ".dll" or ".so" or ".dylib" && !Path.GetFileName(file).StartsWith("Pavik", StringComparison.Ordinal);

    private string GetPath(string file) => Path.Combine(folder, file);
}
