using System.Diagnostics;
using System.Globalization;
using Pavik.Desktop;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>The game in its own window and a fresh process, with a player who goes into battles and home again.</summary>
internal static class ShownGame
{
    /// <summary>Starts this program with that option, which lets it play and write figures.</summary>
    public static double[] PlayFresh(string option)
    {
        using var game = StartMeasurement.Start(new ProcessStartInfo("dotnet", [typeof(ShownGame).Assembly.Location, option])
        {
            // As the game's own program has it.
            Environment = { ["DOTNET_gcConcurrent"] = "1" },
        });
        return Array.ConvertAll(game.StandardOutput.ReadToEnd().Split(' '), static text => double.Parse(text, CultureInfo.InvariantCulture));
    }

    /// <summary>Runs until the player has done all that he wants.</summary>
    /// <param name="play">Goes on once a frame, beside the game.</param>
    public static void Play(Func<Task> play, double stepsPerSecond = 0)
    {
        using var session = new GameSession(new ProgramOptions { DataFolder = FlownGame.Saves, Server = "none", StepsPerSecond = stepsPerSecond });
        PlayAndQuit();
        session.Run();

        async void PlayAndQuit()
        {
            await play();
            Runtime.Current.Quit();
        }
    }

    public static void EnterBattle(int mission) => HomeControl.I.EnterBattle(mission, [], BattleMode.LevelMode);

    public static Task AwaitFight() => Await(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

    /// <summary>The battle is over, and its result was seen.</summary>
    public static void GoHome() => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);

    public static Task AwaitHome() => Await(static () => Arrival.IsOver);

    private static async Task Await(Func<bool> condition)
    {
        while (!condition())
            await Task.Yield();
    }
}
