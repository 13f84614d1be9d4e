using System.Runtime.InteropServices;

namespace Pavik.Desktop.Tests;

public sealed class ProgramTests : IDisposable
{
    private const int HangUp = 1;
    private const nint EndProgram = 0;
    private const nint Ignore = 1;

    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void TheSameOptionsGiveTheSameRun()
    {
        File.WriteAllText(In("taps.txt"), "20 down 540 960\n25 move 600 900\n30 up\n40 key Escape\n");
        var first = Play("first");
        var second = Play("second");

        Assert.Equal("", first.Errors);
        Assert.Equal(0, first.Code);
        Assert.Equal(first with { Output = WithoutFigures(first.Output) }, second with { Output = WithoutFigures(second.Output) });
        Assert.Equal(Picture("first10.png"), Picture("second10.png"));
        Assert.Equal(Picture("first60.png"), Picture("second60.png"));
        Assert.NotEqual(Picture("first10.png"), Picture("first60.png"));

        (int Code, string Output, string Errors) Play(string name) => Run(
            "--size", "270x480", "--data", In(name), "--seed", "7", "--step", "60", "--input", In("taps.txt"),
            "--shot", $"10={In(name + "10.png")}", "--shot", $"60={In(name + "60.png")}", "--frames", "60", "--log");

        // Leaves out the line with the memory in use, which differs from run to run.
        static string WithoutFigures(string log) => string.Join('\n', log.Split('\n').Where(static line => !line.Contains("gameInfo:")));
    }

    [Fact]
    public void StartingSavingAndQuittingPrintNothing()
    {
        File.WriteAllText(In("taps.txt"), "240 focus off\n245 focus on\n");
        string[] options = ["--size", "270x480", "--data", In("data"), "--step", "60", "--input", In("taps.txt"), "--frames", "250"];
        Assert.Equal((0, "", ""), Run(options));
        Assert.Equal((0, "", ""), Run(options));
        var log = Run([.. options, "--log"]).Output;
        Assert.Contains("当前场景 Home", log);
    }

    [Theory]
    [InlineData("", "zh_CN.UTF-8")]
    [InlineData("zh_CN.UTF-8", "en_US.UTF-8")]
    public void TheGameUsesTheSystemLanguageEvenInInvariantMode(string forAll, string otherwise)
    {
        var start = Programs.Prepare(Programs.Game, "--size", "270x480", "--data", In("data"), "--step", "60", "--frames", "30", "--developer", "--log");
        start.Environment["DOTNET_SYSTEM_GLOBALIZATION_INVARIANT"] = "1";
        (start.Environment["LC_ALL"], start.Environment["LANG"]) = (forAll, otherwise);
        var run = Programs.Run(start);
        Assert.Equal((0, ""), (run.Code, run.Errors));
        Assert.Contains("APP语言环境为:ZH_CN", run.Output);
    }

    [Theory]
    [InlineData("--help", 0)]
    [InlineData("--menu", 2)]
    public void OptionsAreListedForHelpAndAfterAnInvalidOption(string option, int code)
    {
        var run = Run(option);
        Assert.Equal(code, run.Code);
        Assert.Contains("--shot 300=menu.png", code == 0 ? run.Output : run.Errors);
    }

    [Fact]
    public void EachUnusableFilePrintsOneLineAndTheGameGoesOn()
    {
        File.WriteAllText(In("file"), "");
        var run = Run("--data", In("file"), "--input", In("gone.txt"), "--shot", $"1={In("gone/shot.png")}", "--frames", "2", "--server", "none");
        Assert.Equal((0, 3), (run.Code, run.Errors.Count('\n')));
    }

    [Fact]
    public void ADataFolderThatCannotBeUsedIsReplacedByACopy()
    {
        // With a folder in place of the lock file, the game can't claim this data folder.
        Directory.CreateDirectory(In("data/InUse.lock"));
        foreach (var file in (string[])["DeviceId.txt", "LocalFile/Game/Record.txt"])
            AtomicFile.Write(In("data/" + file), "much"u8);
        using var data = DataFolder.Open(In("data"));
        Assert.True(data.IsTemporary);
        Assert.Equal(["much", "much"], Directory.GetFiles(data.Location, "*.txt", SearchOption.AllDirectories).Select(File.ReadAllText));
        Directory.Delete(data.Location, recursive: true);
    }

    [Fact]
    public void AGameWithoutAUsableDataFolderDoesNotLogIn()
    {
        File.WriteAllText(In("file"), "");
        var log = Run("--data", In("file"), "--server", "local", "--step", "60", "--frames", "60", "--developer", "--log").Output;
        Assert.Contains("IdelState", log);
        Assert.DoesNotContain("CheckServerConnection", log);
    }

    [Fact]
    public void TheGameEndsWithAdviceIfContentOrGraphicsAreMissing()
    {
        Assert.Contains("./play", Assert.Throws<StartupException>(ProgramFolders.FindContentFolder).Message);
        var start = Programs.Prepare(Programs.Game, "--data", In("data"), "--frames", "2");
        start.Environment["SDL_VIDEO_DRIVER"] = "none";
        var run = Programs.Run(start);
        Assert.Equal((1, 1), (run.Code, run.Errors.Count('\n')));
        Assert.Contains("Start it from a desktop session", run.Errors);
    }

    [Fact]
    public void OnlyOneGameRunsPerDataFolderAndAHangUpEndsItCleanly()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such signal.");
        // Under nohup, the tests ignore this signal, and so would a game that they start. So the signal has its default effect until the game has started.
        var isIgnored = ChangeSignal(HangUp, EndProgram) == Ignore;
        using var first = Programs.Start(Programs.Game, "--data", In("data"), "--server", "none", "--shot", $"1={In("begun.png")}");
        if (isIgnored)
            ChangeSignal(HangUp, Ignore);
        SpinWait.SpinUntil(() => File.Exists(In("begun.png")) || first.HasExited);
        var second = Run("--data", In("data"), "--frames", "2");
        Assert.Equal((1, 1), (second.Code, second.Errors.Count('\n')));
        Assert.Contains("--data", second.Errors);

        SendSignal(first.Id, HangUp);
        first.StandardOutput.ReadToEnd();
        first.WaitForExit();
        Assert.Equal(0, first.ExitCode);
    }

    [Fact]
    public void ABuildWithoutChangesReplacesNothing()
    {
        // On Windows the files of a running game can't be replaced, so a build that tried to would keep a second game from starting.
        var (_, hasCopied, _) = Programs.Run("msbuild", Path.Combine(Programs.Checkout, "src/Desktop"), "-target:Build", "-getProperty:WroteAtLeastOneFile",
            "-property:Configuration=Release", "-property:BuildProjectReferences=false", "-nodeReuse:false");
        Assert.Equal("False", hasCopied.Trim());
        // The desktop program's copy is compiled ahead of time, which makes it larger.
        Assert.True(SizeIn("Desktop") > 2 * SizeIn("Game"));

        static long SizeIn(string project) => new FileInfo(Path.Combine(Programs.Checkout, "src", project, "bin/Release/net10.0/Pavik.Game.dll")).Length;
    }

    [Theory]
    [InlineData("src/Desktop", "-getProperty:TargetPath,PublishDir,PackageVersion")]
    [InlineData("Pavik.slnx", "-target:ValidateSolutionConfiguration")]
    public void EnvironmentVariablesDoNotAffectTheBuild(string project, string question)
    {
        var start = Programs.Prepare("msbuild", Path.Combine(Programs.Checkout, project), question, "-nodeReuse:false");
        foreach (var name in (string[])["PLATFORM", "VERSION", "PACKAGEVERSION", "OUTDIR", "OUTPUTPATH", "PUBLISHDIR", "TARGETNAME", "TARGETPATH"])
            start.Environment[name] = "MCD";
        var run = Programs.Run(start);
        Assert.Equal(0, run.Code);
        Assert.DoesNotContain("MCD", run.Output);
    }

    private static (int Code, string Output, string Errors) Run(params string[] options) => Programs.Run(Programs.Game, options);

    [DllImport("libc", EntryPoint = "signal")]
    private static extern nint ChangeSignal(int signal, nint handler);

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int SendSignal(int program, int signal);

    private byte[] Picture(string file) => File.ReadAllBytes(In(file));

    private string In(string file) => Path.Combine(folder, file);
}
