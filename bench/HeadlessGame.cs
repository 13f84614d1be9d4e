using System.Diagnostics;
using Pavik.Game;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>The whole game without pictures, with a bot that flies its missions.</summary>
internal sealed class HeadlessGame : IDisposable
{
    private const int MaxWaitFrames = 3600;
    private const int DefaultIdleFrames = 3700;
    private const int FramesUntilTitleHasGone = 300;

    /// <summary>The folder where the game saves; each new game begins with an empty one.</summary>
    public static readonly string SaveFolder = Path.Combine(AppContext.BaseDirectory, "saves", "flown");

    private readonly Runtime runtime;
    private readonly Action<FrameData>? onFrame;
    private BotBattle? battle;

    /// <param name="show">Called with the drawing data of each frame.</param>
    public HeadlessGame(Action<FrameData>? show = null)
    {
        onFrame = show;
        if (Directory.Exists(SaveFolder))
            Directory.Delete(SaveFolder, recursive: true);
        Task.Run(EngineWarmUp.Run).Wait();
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1, ContentFolder = content, DataFolder = SaveFolder });
        // Clears the game's static fields, because another game may have run in this process before.
        StaticState.Reset();
        PavikMainControl.NewPlayersBeginAtHome = PavikMainControl.BeginsWithoutGuides = true;
        GameStart.Begin();
        RunUntil(static () => HomeArrival.IsHomeReady);
        // Waits for the garbage collection that follows the title; otherwise it could come in a frame that is timed.
        RunIdleFrames(FramesUntilTitleHasGone);
    }

    /// <summary>The time of the longest frame of this battle, without the bot's own work.</summary>
    public TimeSpan LongestBattleFrameTime { get; private set; }

    /// <summary>Enters that mission, and runs the game until the loading window has closed.</summary>
    public void BeginBattle(int mission)
    {
        var isInside = false;
        MsgDispatcher.EventHandler onReady = _ => isInside = true;
        MsgDispatcher.AddEventListener(MyGlobalEventType.ShipInitOver, onReady);
        battle = new BotBattle(MissionDictionary.GetParam(mission)!, seed: 1);
        RunUntil(() =>
        {
            battle.PlayFrame(RunFrame);
            return isInside;
        });
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.ShipInitOver, onReady);
        LongestBattleFrameTime = default;
    }

    /// <summary>Plays one frame of the battle.</summary>
    public void PlayBattleFrame() => battle!.PlayFrame(RunTimedFrame);

    /// <summary>Goes home, and drops the bot, which would keep all ships that it has seen in memory.</summary>
    public void GoHome()
    {
        battle!.ReturnHome(RunFrame);
        battle = null;
    }

    /// <summary>Runs frames without input: by default a little more than a minute, after which unused textures are removed from memory.</summary>
    public void RunIdleFrames(int frames = DefaultIdleFrames)
    {
        for (var i = 0; i < frames; i++)
            RunFrame([]);
    }

    /// <summary>Waits until files are read and unpacked in the background. In the game, this work uses the rest of each frame and delays nothing.</summary>
    public void WaitForBackgroundWork() => runtime.BackgroundWork.WaitForAll();

    public void Dispose() => runtime.Dispose();

    private void RunUntil(Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            if (i == MaxWaitFrames)
                throw new InvalidOperationException("The game did not get there in time; './play' may show why.");
            RunFrame([]);
        }
    }

    private void RunFrame(InputEvent[] input)
    {
        var frame = runtime.RunFrame(input);
        onFrame?.Invoke(frame);
    }

    private void RunTimedFrame(InputEvent[] input)
    {
        WaitForBackgroundWork();
        var start = Stopwatch.GetTimestamp();
        RunFrame(input);
        var time = Stopwatch.GetElapsedTime(start);
        LongestBattleFrameTime = time > LongestBattleFrameTime ? time : LongestBattleFrameTime;
    }
}
