using System.Diagnostics.CodeAnalysis;

namespace Pavik.Game.Tests;

/// <summary>A headless run at 60 fixed steps a second with a data folder of its own, and everything that was logged.</summary>
public sealed class GameRun : IDisposable
{
    private Runtime runtime;

    /// <param name="stepsPerSecond">0 for the machine's clock.</param>
    public GameRun(RuntimeOptions? options = null, double stepsPerSecond = 60)
    {
        DataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        Options = (options ?? new RuntimeOptions()) with { StepsPerSecond = stepsPerSecond, Seed = 1, DataFolder = DataFolder };
        Begin();
        Log.Written += Remember;
    }

    public string DataFolder { get; }

    /// <summary>A change counts from the next start on.</summary>
    public RuntimeOptions Options { get; set; }

    public List<string> Logged { get; } = [];

    /// <summary>Those of the lines that told of an error.</summary>
    public List<string> Errors { get; } = [];

    public TestPlatform Platform { get; } = new();

    /// <summary>With everything that the game ships, though nobody looks at it.</summary>
    public static GameRun WithContent()
    {
        var run = new GameRun(new RuntimeOptions { ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"), IsUnseen = true });
        TestServices.Install();
        return run;
    }

    /// <summary>The input belongs to the first of the frames.</summary>
    public void Frame(int count = 1, params ReadOnlySpan<InputEvent> input)
    {
        for (var i = 0; i < count; i++)
            runtime.RunFrame(i == 0 ? input : []);
    }

    /// <summary>Frames until the condition holds; a mission without fights takes more than a minute of them, and nothing two.</summary>
    public void FrameUntil(Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            Assert.True(i < 7200, "It never happens.");
            Frame();
        }
    }

    /// <summary>Whether a sound of that name plays.</summary>
    public static bool IsHeard(string name)
        => Runtime.Current.Scenes.FindComponents<AudioSource>().Any(source => source.IsPlaying && Path.GetFileName(source.Clip!.Name) == name);

    /// <summary>From the start of the game to its home screen.</summary>
    public void ComeHome() => FrameUntil(static () => Arrival.IsOver);

    /// <summary>Lets the game read these texts as its configuration; without any, those that it ships.</summary>
    public void Configure(params (string Name, string Text)[] texts)
    {
        if (texts.Length > 0)
            TestBundle.WriteTexts("data/config", texts);
        FerroxEntry.GetModule<ResourcesModule>().LoadAsset("data/config", found => ConfigRead.configRes = found);
        FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        Frame(2);
    }

    /// <summary>As if the program had ended here, without a word, and begun again.</summary>
    public void Restart()
    {
        runtime.Dispose();
        Begin();
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        runtime.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    [MemberNotNull(nameof(runtime))]
    private void Begin()
    {
        runtime = new Runtime(Options);
        // Players have a network, whatever this machine has.
        runtime.Device.Reachability = Reachability.LocalNetwork;
        StaticState.Reset();
        Proj_pavik.PavikMainControl.NewPlayersBeginAtHome = Proj_pavik.PavikMainControl.BeginsWithoutGuides = true;
        NativeBridge.Current = Platform;
        FerroxBehaviour.Init();
    }

    private void Remember(string text, string stack, LogLevel level)
    {
        // Figures of the machine can hold any number that a test looks for.
        if (text.StartsWith("gameInfo:", StringComparison.Ordinal))
            return;
        lock (Logged)
        {
            Logged.Add(text);
            if (level is LogLevel.Error or LogLevel.Exception)
                Errors.Add(text);
        }
    }
}
