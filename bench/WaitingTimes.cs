using System.Diagnostics;
using Pavik.Desktop;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>How long players wait for a battle and for home, in the game's own window and by the clock.</summary>
internal static class WaitingTimes
{
    public const string Option = "--waits";

    private const string ToBattle = "ms from a mission's button to a ship that obeys";
    private const string ToHome = "ms from a battle's result to the home screen";

    private const double MostToBattle = 3500;
    private const double MostToHome = 700;

    private const int Mission = 1001;
    private const int Runs = 5;
    private const float SecondsBetween = 1;

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => $"{ToBattle} {ToHome}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Writes the lines and returns how many of them are too high.</summary>
    public static int Write()
    {
        StartMeasurement.VisitFresh();
        var runs = Enumerable.Range(0, Runs).Select(static _ => PlayFresh()).ToList();
        return LongPlay.Write(ToBattle, Median(runs, 0), MostToBattle) + LongPlay.Write(ToHome, Median(runs, 1), MostToHome);
    }

    /// <summary>In a fresh process: the player enters the first battle of this start, and goes home again.</summary>
    public static void Play()
    {
        using var session = new GameSession(new ProgramOptions { DataFolder = FlownGame.Saves, Server = "none" });
        Follow();
        session.Run();
    }

    // It goes on once a frame, beside the game.
    private static async void Follow()
    {
        await Until(static () => GameBoot.EnterGame && IsHome());
        await Wait.RealSeconds(SecondsBetween);
        var toBattle = Stopwatch.StartNew();
        HomeControl.I.EnterBattle(Mission, [], (int)ReportGameMode.LevelMode, UIEnum.SelectMissionUI, null);
        await Until(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        toBattle.Stop();
        await Wait.RealSeconds(SecondsBetween);
        var toHome = Stopwatch.StartNew();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        await Until(IsHome);
        Console.WriteLine($"{toBattle.ElapsedMilliseconds} {toHome.ElapsedMilliseconds}");
        Runtime.Current.Quit();
    }

    private static async Task Until(Func<bool> condition)
    {
        while (!condition())
            await Task.Yield();
    }

    private static bool IsHome() => FerroxEntry.GetModule<UIModule>().GetUI<MissionListUI>() is { isInstance: true };

    private static int[] PlayFresh()
    {
        using var game = StartMeasurement.Start(new ProcessStartInfo("dotnet", [typeof(WaitingTimes).Assembly.Location, Option])
        {
            // As the game's own program has it.
            Environment = { ["DOTNET_gcConcurrent"] = "1" },
        });
        return Array.ConvertAll(game.StandardOutput.ReadToEnd().Split(' '), int.Parse);
    }

    private static int Median(List<int[]> runs, int figure) => runs.Select(run => run[figure]).Order().ElementAt(Runs / 2);
}
