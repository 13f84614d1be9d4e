using System.Diagnostics;
using Pavik.Game;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>The whole game without pictures, with a bot that flies its missions.</summary>
internal sealed class FlownGame : IDisposable
{
    private const int MostFramesToHome = 3600;
    private const int FramesOfRest = 3700;
    private const int FramesUntilTitleHasGone = 300;

    /// <summary>Where it saves, anew each time.</summary>
    public static readonly string Saves = Path.Combine(AppContext.BaseDirectory, "saves", "flown");

    private readonly Runtime runtime;
    private readonly Action<FrameData>? show;
    private BotBattle? battle;

    /// <param name="show">Gets every frame.</param>
    public FlownGame(Action<FrameData>? show = null)
    {
        this.show = show;
        if (Directory.Exists(Saves))
            Directory.Delete(Saves, recursive: true);
        Task.Run(Rehearsal.Run).Wait();
        runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1, ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"), DataFolder = Saves });
        // There may have been another game before.
        StaticState.Reset();
        PavikMainControl.NewPlayersBeginAtHome = PavikMainControl.BeginsWithoutGuides = true;
        GameStart.Begin();
        RunUntil(static () => Arrival.IsOver);
        // With a collection, which would count as somebody else's frame.
        Rest(FramesUntilTitleHasGone);
    }

    /// <summary>Of this battle, without the bot's own work.</summary>
    public TimeSpan LongestFrame { get; private set; }

    /// <summary>Enters that mission, up to where the loading window closes.</summary>
    public void BeginBattle(int mission)
    {
        var isInside = false;
        MsgDispatcher.EventHandler onReady = _ => isInside = true;
        MsgDispatcher.AddEventListener(MyGlobalEventType.ShipInitOver, onReady);
        battle = new BotBattle(MissionDictionary.GetParam(mission)!, seed: 1);
        RunUntil(() =>
        {
            battle.Continue(Run);
            return isInside;
        });
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.ShipInitOver, onReady);
        LongestFrame = default;
    }

    /// <summary>One frame of the battle.</summary>
    public void Fly() => battle!.Continue(RunTimed);

    /// <summary>Nothing stays of the bot, which would keep every ship that it saw.</summary>
    public void GoHome()
    {
        battle!.Leave(Run);
        battle = null;
    }

    /// <summary>A minute and a little by itself, after which textures that nobody shows are forgotten.</summary>
    public void Rest(int frames = FramesOfRest)
    {
        for (var i = 0; i < frames; i++)
            Run([]);
    }

    /// <summary>What is read and unpacked in the background has the rest of each frame to itself in the game, and holds up nobody.</summary>
    public void AwaitWork() => runtime.Background.Await();

    public void Dispose() => runtime.Dispose();

    private void RunUntil(Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            if (i == MostFramesToHome)
                throw new InvalidOperationException("The game does not get there, see './play'.");
            Run([]);
        }
    }

    private void Run(InputEvent[] input)
    {
        var frame = runtime.RunFrame(input);
        show?.Invoke(frame);
    }

    private void RunTimed(InputEvent[] input)
    {
        AwaitWork();
        var start = Stopwatch.GetTimestamp();
        Run(input);
        var time = Stopwatch.GetElapsedTime(start);
        LongestFrame = time > LongestFrame ? time : LongestFrame;
    }
}
