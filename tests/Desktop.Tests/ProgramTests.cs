/*
 * Tests the built desktop game mostly from outside: `Programs` starts it as a process, and the
 * tests compare its exit code, output, errors and the pictures it writes. A few tests call
 * `DataFolder` or `ProgramFolders` directly, and others ask `msbuild` about the build itself.
 * Files go into a temporary folder that belongs to one test and is deleted after it. The programs
 * come from the Release build in the checkout, which therefore has to exist before the tests run.
 */
using System.Runtime.InteropServices;

namespace Pavik.Desktop.Tests;

public sealed class ProgramTests : IDisposable
{
    /// <summary>
    /// These are the POSIX values of SIGHUP, SIG_DFL and SIG_IGN, as the functions of libc below
    /// expect them.
    /// </summary>
    private const int HangUpSignal = 1;
    private const nint DefaultSignalHandler = 0;
    private const nint IgnoreSignalHandler = 1;

    /// <summary>
    /// xUnit creates a new instance for each test case, so no case sees the files or saved data of
    /// another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void TheSameOptionsGiveTheSameRun()
    {
        File.WriteAllText(GetPath("taps.txt"), "20 down 540 960\n25 move 600 900\n30 up\n40 key Escape\n");
        // Each run gets its own data folder, so the second can't start from what the first has
        // saved.
        var first = RunWithTaps("first");
        var second = RunWithTaps("second");

        Assert.Equal("", first.Errors);
        Assert.Equal(0, first.Code);
        // Compares exit code, remaining output and errors at once, since tuples are equal if all
        // their parts are.
        Assert.Equal(first with { Output = RemoveMemoryLine(first.Output) }, second with { Output = RemoveMemoryLine(second.Output) });
        Assert.Equal(ReadPicture("first10.png"), ReadPicture("second10.png"));
        Assert.Equal(ReadPicture("first60.png"), ReadPicture("second60.png"));
        // Two different moments must also look different. Otherwise the comparisons above would
        // pass for a game that draws the same picture all the time.
        Assert.NotEqual(ReadPicture("first10.png"), ReadPicture("first60.png"));

        (int Code, string Output, string Errors) RunWithTaps(string name) => RunGame(
            "--size", "270x480", "--data", GetPath(name), "--seed", "7", "--step", "60", "--input", GetPath("taps.txt"),
            "--shot", $"10={GetPath(name + "10.png")}", "--shot", $"60={GetPath(name + "60.png")}", "--frames", "60", "--log");

        // Leaves out the line with the memory in use, which differs from run to run.
        static string RemoveMemoryLine(string log) => string.Join('\n', log.Split('\n').Where(static line => !line.Contains("gameInfo:")));
    }

    [Fact]
    public void StartingSavingAndQuittingPrintNothing()
    {
        File.WriteAllText(GetPath("taps.txt"), "240 focus off\n245 focus on\n");
        string[] options = ["--size", "270x480", "--data", GetPath("data"), "--step", "60", "--input", GetPath("taps.txt"), "--frames", "250"];
        Assert.Equal((0, "", ""), RunGame(options));
        // Repeats the run with the same data folder, so that the game also starts once with data
        // from an earlier run.
        Assert.Equal((0, "", ""), RunGame(options));
        // Shows that the same options do bring the game to its `Home` scene, so the silence above
        // is not that of a game that got nowhere.
        var log = RunGame([.. options, "--log"]).Output;
        Assert.Contains("当前场景 Home", log);
    }

    /// <summary>
    /// A locale in `LC_ALL` takes precedence over `LANG`, and an empty one counts as unset. So both
    /// cases amount to `zh_CN`: the first through `LANG`, the second through `LC_ALL` in spite of
    /// the English `LANG`.
    /// </summary>
    [Theory]
    [InlineData("", "zh_CN.UTF-8")]
    [InlineData("zh_CN.UTF-8", "en_US.UTF-8")]
    public void TheGameUsesTheSystemLanguageEvenInInvariantMode(string forAll, string otherwise)
    {
        var start = Programs.CreateStartInfo(
            Programs.GamePath, "--size", "270x480", "--data", GetPath("data"), "--step", "60", "--frames", "30", "--developer", "--log");
        // In this mode .NET offers only the invariant culture, so the game can't learn the
        // language from the current culture.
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
        var run = RunGame(option);
        Assert.Equal(code, run.Code);
        // Requested help belongs to the output and ends with 0. After an invalid option the same
        // list goes to the errors and the code is 2.
        Assert.Contains("--shot 300=menu.png", code == 0 ? run.Output : run.Errors);
    }

    [Fact]
    public void EachUnusableFilePrintsOneLineAndTheGameGoesOn()
    {
        // An ordinary file given as the data folder can't hold any files. Together with the
        // missing input file and the missing folder for the picture, that makes three problems,
        // hence three lines of errors and still exit code 0.
        File.WriteAllText(GetPath("file"), "");
        var run = RunGame(
            "--data", GetPath("file"), "--input", GetPath("gone.txt"), "--shot", $"1={GetPath("gone/shot.png")}", "--frames", "2", "--server", "none");
        Assert.Equal((0, 3), (run.Code, run.Errors.Count('\n')));
    }

    [Fact]
    public void ADataFolderThatCannotBeUsedIsReplacedByACopy()
    {
        // With a folder in place of the lock file, the game can't claim this data folder.
        Directory.CreateDirectory(GetPath("data/InUse.lock"));
        foreach (var file in (string[])["DeviceId.txt", "LocalFile/Game/Record.txt"])
            AtomicFile.Write(GetPath("data/" + file), "much"u8);
        using var data = DataFolder.Open(GetPath("data"));
        Assert.True(data.IsTemporary);
        // Both files have the same text, so the order in which they are found doesn't matter. The
        // pattern `*.txt` leaves out other files, such as a lock.
        Assert.Equal(["much", "much"], Directory.GetFiles(data.Location, "*.txt", SearchOption.AllDirectories).Select(File.ReadAllText));
        // `Dispose` only clears the test's own folder, so the copy is deleted here.
        Directory.Delete(data.Location, recursive: true);
    }

    [Fact]
    public void AGameWithoutAUsableDataFolderDoesNotLogIn()
    {
        File.WriteAllText(GetPath("file"), "");
        var log = RunGame("--data", GetPath("file"), "--server", "local", "--step", "60", "--frames", "60", "--developer", "--log").Output;
        // Proves that the game got as far as this state, without which the missing connection
        // check below would say nothing.
        Assert.Contains("IdelState", log);
        Assert.DoesNotContain("CheckServerConnection", log);
    }

    [Fact]
    public void TheGameEndsWithAdviceIfContentOrGraphicsAreMissing()
    {
        // Runs in the process of the tests, next to which there is no content folder to find.
        Assert.Contains("./play", Assert.Throws<StartupException>(ProgramFolders.FindContentFolder).Message);
        var start = Programs.CreateStartInfo(Programs.GamePath, "--data", GetPath("data"), "--frames", "2");
        // SDL has no video driver of this name, so the game can't open a window even where a
        // desktop is available.
        start.Environment["SDL_VIDEO_DRIVER"] = "none";
        var run = Programs.Run(start);
        Assert.Equal((1, 1), (run.Code, run.Errors.Count('\n')));
        Assert.Contains("Start it from a desktop session", run.Errors);
    }

    /// <summary>
    /// The first game gets no `--frames`, so it runs until the signal arrives. The second must give
    /// up with one line that names `--data`, the option for choosing another folder.
    /// </summary>
    [Fact]
    public void OnlyOneGameRunsPerDataFolderAndAHangUpEndsItCleanly()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "It has no such signal.");
        // Under nohup, the tests ignore this signal, and so would a game that they start. So the signal has its default effect until the game has started.
        var isIgnored = SetSignalHandler(HangUpSignal, DefaultSignalHandler) == IgnoreSignalHandler;
        using var first = Programs.Start(Programs.GamePath, "--data", GetPath("data"), "--server", "none", "--shot", $"1={GetPath("begun.png")}");
        // A child inherits ignored signals when it starts, so the setting can be restored as soon
        // as the process exists.
        if (isIgnored)
            SetSignalHandler(HangUpSignal, IgnoreSignalHandler);
        // The picture of the first frame shows that the game is running and has claimed its
        // folder. The check for an exit keeps a failed start from blocking the test forever.
        SpinWait.SpinUntil(() => File.Exists(GetPath("begun.png")) || first.HasExited);
        var second = RunGame("--data", GetPath("data"), "--frames", "2");
        Assert.Equal((1, 1), (second.Code, second.Errors.Count('\n')));
        Assert.Contains("--data", second.Errors);

        SendSignal(first.Id, HangUpSignal);
        // Reads to the end before waiting, because a game that fills the pipe would block and
        // never exit.
        first.StandardOutput.ReadToEnd();
        first.WaitForExit();
        // .NET reports 128 plus the signal's number for a process that a signal has killed, here
        // 129. So 0 means that the game handled the signal and quit by itself.
        Assert.Equal(0, first.ExitCode);
    }

    [Fact]
    public void ABuildWithoutChangesReplacesNothing()
    {
        // On Windows the files of a running game can't be replaced, so a build that tried to would keep a second game from starting.
        var (_, hasCopied, _) = Programs.Run(
            "msbuild",
            Path.Combine(Programs.CheckoutFolder, "src/Desktop"),
            "-target:Build",
            "-getProperty:WroteAtLeastOneFile",
            "-property:Configuration=Release",
            "-property:BuildProjectReferences=false",
            "-nodeReuse:false");
        // `-getProperty` makes `msbuild` print the property's value after the target has run,
        // followed by a line break that `Trim` removes.
        Assert.Equal("False", hasCopied.Trim());
        // The desktop program's copy is compiled ahead of time, which makes it larger.
        Assert.True(GetAssemblySize("Desktop") > 2 * GetAssemblySize("Game"));

        static long GetAssemblySize(string project)
            => new FileInfo(Path.Combine(Programs.CheckoutFolder, "src", project, "bin/Release/net10.0/Pavik.Game.dll")).Length;
    }

    /// <summary>
    /// MSBuild turns environment variables into properties, regardless of case on their names. A
    /// project that doesn't set such a property itself would pick up the value from the user's
    /// shell.
    /// </summary>
    [Theory]
    [InlineData("src/Desktop", "-getProperty:TargetPath,PublishDir,PackageVersion")]
    [InlineData("Pavik.slnx", "-target:ValidateSolutionConfiguration")]
    public void EnvironmentVariablesDoNotAffectTheBuild(string project, string question)
    {
        var start = Programs.CreateStartInfo("msbuild", Path.Combine(Programs.CheckoutFolder, project), question, "-nodeReuse:false");
        // `MCD` serves as a marker: a variable that gets through shows up in the printed
        // properties, or makes the solution's configuration invalid and the exit code nonzero.
        foreach (var name in (string[])["PLATFORM", "VERSION", "PACKAGEVERSION", "OUTDIR", "OUTPUTPATH", "PUBLISHDIR", "TARGETNAME", "TARGETPATH"])
            start.Environment[name] = "MCD";
        var run = Programs.Run(start);
        Assert.Equal(0, run.Code);
        Assert.DoesNotContain("MCD", run.Output);
    }

    private static (int Code, string Output, string Errors) RunGame(params string[] options) => Programs.Run(Programs.GamePath, options);

    /// <summary>
    /// Returns the previous handler, which is how the test learns whether the signal was ignored.
    /// The library is loaded at the first call, so the declaration does no harm on Windows.
    /// </summary>
    [DllImport("libc", EntryPoint = "signal")]
    private static extern nint SetSignalHandler(int signal, nint handler);

    /// <summary>
    /// Sends any signal, despite its name in libc. `Process.Kill` would end the game at once and
    /// leave it no chance to clean up.
    /// </summary>
    [DllImport("libc", EntryPoint = "kill")]
    private static extern int SendSignal(int program, int signal);

    private byte[] ReadPicture(string file) => File.ReadAllBytes(GetPath(file));

    private string GetPath(string file) => Path.Combine(folder, file);
}
