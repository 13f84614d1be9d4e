using System.Diagnostics;
using System.Globalization;
using Pavik.Desktop;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Runs the game in its own window and in a new process, and lets a player go into battles and home again.</summary>
internal static class WindowedGame
{
    /// <summary>Starts this program again with an option that lets it play the game, and returns the figures that it writes.</summary>
    public static double[] PlayInNewProcess(string option)
    {
        using var game = StartupBenchmark.StartProcessOnAllCores(new ProcessStartInfo("dotnet", [typeof(WindowedGame).Assembly.Location, option])
        {
            // The game's own program has the same setting.
            Environment = { ["DOTNET_gcConcurrent"] = "1" },
        });
        return Array.ConvertAll(game.StandardOutput.ReadToEnd().Split(' '), static text => double.Parse(text, CultureInfo.InvariantCulture));
    }

    /// <summary>Runs the game until <paramref name="play"/> has ended.</summary>
    /// <param name="play">Plays the game. Whenever this method waits, it continues in a later frame.</param>
    public static void Play(Func<Task> play, double stepsPerSecond = 0)
    {
        using var session = new GameSession(new ProgramOptions { DataFolder = HeadlessGame.SaveFolder, ServerName = "none", FixedFrameRate = stepsPerSecond });
        PlayAndQuit();
        session.Run();

        async void PlayAndQuit()
        {
            await play();
            Runtime.Current.Quit();
        }
    }

    public static void EnterBattle(int mission) => HomeControl.I.EnterBattle(mission, [], BattleMode.LevelMode);

    public static Task AwaitBattleStart() => Await(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

    /// <summary>Goes home, as the game does when the player closes the result of a battle.</summary>
    public static void GoHome() => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);

    public static Task AwaitHome() => Await(static () => HomeArrival.IsHomeReady);

    private static async Task Await(Func<bool> condition)
    {
        while (!condition())
            await Task.Yield();
    }
}
