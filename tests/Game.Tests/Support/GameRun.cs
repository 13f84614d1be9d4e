using System.Diagnostics.CodeAnalysis;

namespace Pavik.Game.Tests;

/// <summary>Runs the game without a window, at 60 fixed steps a second and with a data folder of its own, and keeps everything that was logged.</summary>
public sealed class GameRun : IDisposable
{
    private Runtime runtime;

    /// <param name="stepsPerSecond">The fixed steps in a second; 0 to follow the machine's clock.</param>
    public GameRun(RuntimeOptions? options = null, double stepsPerSecond = 60)
    {
        DataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        Options = (options ?? new RuntimeOptions()) with { FixedFrameRate = stepsPerSecond, Seed = 1, DataFolder = DataFolder };
        StartRuntime();
        Log.Written += RecordLogLine;
    }

    public string DataFolder { get; }

    /// <summary>The options of the run; a change counts only from the next start on.</summary>
    public RuntimeOptions Options { get; set; }

    public List<string> LogLines { get; } = [];

    /// <summary>The lines of the log that are errors.</summary>
    public List<string> Errors { get; } = [];

    public TestPlatform Platform { get; } = new();

    /// <summary>Creates a run with all content that the game ships.</summary>
    public static GameRun CreateWithContent()
    {
        var run = new GameRun(new RuntimeOptions { ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"), IsHeadless = true });
        TestBundleServices.Install();
        return run;
    }

    /// <summary>Runs frames; the input belongs to the first of them.</summary>
    public void RunFrames(int count = 1, params ReadOnlySpan<InputEvent> input)
    {
        for (var i = 0; i < count; i++)
            runtime.RunFrame(i == 0 ? input : []);
    }

    /// <summary>Runs frames until the condition holds. The limit is two minutes of game time, because a mission without fights takes more than one.</summary>
    public void RunUntil(Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            Assert.True(i < 7200, "It never happens.");
            RunFrames();
        }
    }

    /// <summary>Whether a sound of that name plays.</summary>
    public static bool IsSoundPlaying(string name)
        => Runtime.Current.Scenes.FindComponents<AudioSource>().Any(source => source.IsPlaying && Path.GetFileName(source.Clip!.Name) == name);

    /// <summary>Runs frames until the game has started and its home screen is there.</summary>
    public void RunUntilHome() => RunUntil(static () => HomeArrival.IsHomeReady);

    /// <summary>Lets the game read these texts as its configuration. Without any texts, the game reads the configuration that it ships.</summary>
    public void LoadConfiguration(params (string Name, string Text)[] texts)
    {
        if (texts.Length > 0)
            TestBundle.WriteTexts("data/config", texts);
        FerroxEntry.GetModule<ResourcesModule>().LoadAsset("data/config", found => ConfigRead.configRes = found);
        FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        RunFrames(2);
    }

    /// <summary>Starts the program again as if it had been killed here.</summary>
    public void Restart()
    {
        runtime.Dispose();
        StartRuntime();
    }

    public void Dispose()
    {
        Log.Written -= RecordLogLine;
        runtime.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    [MemberNotNull(nameof(runtime))]
    private void StartRuntime()
    {
        runtime = new Runtime(Options);
        // Tests need a network as players have it, even if this machine has none.
        runtime.Device.Reachability = Reachability.LocalNetwork;
        StaticState.Reset();
        Proj_pavik.PavikMainControl.NewPlayersBeginAtHome = Proj_pavik.PavikMainControl.BeginsWithoutGuides = true;
        NativeBridge.Current = Platform;
        FerroxBehaviour.Init();
    }

    private void RecordLogLine(string text, string stack, LogLevel level)
    {
        // This line has figures of the machine, which could by chance hold a number that a test looks for.
        if (text.StartsWith("gameInfo:", StringComparison.Ordinal))
            return;
        lock (LogLines)
        {
            LogLines.Add(text);
            if (level is LogLevel.Error or LogLevel.Exception)
                Errors.Add(text);
        }
    }
}
