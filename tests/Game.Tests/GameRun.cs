namespace Pavik.Game.Tests;

/// <summary>A headless run at 60 fixed steps a second with a data folder of its own, and everything that was logged.</summary>
public sealed class GameRun : IDisposable
{
    private readonly Runtime runtime;

    public GameRun(RuntimeOptions? options = null)
    {
        DataFolder = Directory.CreateTempSubdirectory("pavik").FullName;
        runtime = new Runtime((options ?? new RuntimeOptions()) with { StepsPerSecond = 60, Seed = 1, DataFolder = DataFolder });
        MsgDispatcher.ClearEvent();
        FerroxBehaviour.Init();
        Log.Written += Remember;
    }

    public string DataFolder { get; }

    public List<string> Logged { get; } = [];

    public void Frame(int count = 1)
    {
        for (var i = 0; i < count; i++)
            runtime.RunFrame([]);
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        runtime.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    private void Remember(string text, string stack, LogLevel level)
    {
        lock (Logged)
            Logged.Add(text);
    }
}
