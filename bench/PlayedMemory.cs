using System.Globalization;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures how much of the machine's memory the game takes in its own window, where drivers and machine code count as well.</summary>
internal static class PlayedMemory
{
    public const string Option = "--memory";
    public const string LateOption = "--late-memory";

    private const string FirstBattle = "MB of the machine in the first battle, once it goes on";
    private const string HomeAgain = "MB of the machine at home after ten battles";

    private const string LateBattle = "MB of the machine in the heaviest battle after a month";
    private const string LateHome = "MB of the machine at home after it";

    private const double MostInFirstBattle = 400;
    private const double MostAtHome = 500;
    private const double MostAfterMonth = 600;

    private const int StepsPerSecond = 60;
    private const int SecondsOfBattle = 15;

    // The first seconds of a battle are not measured, because the title's pictures may still be in memory.
    private const int SecondsOfBeginning = 6;
    private const int SecondsOfHeaviest = 130;

    // The nine battles after the first one. Their places look different, so that the game has to load other pictures.
    private static readonly int[] LaterMissions = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 2001, 2002];

    public static bool IsWanted(string[] words)
    {
        const string Names = $"{FirstBattle} {HomeAgain} {LateBattle} {LateHome}";
        return words.Length == 0 || words.Any(static word => Names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int Write()
    {
        var figures = ShownGame.PlayFresh(Option);
        StartMeasurement.RunFresh(LatePlayer.Option);
        var late = ShownGame.PlayFresh(LateOption);
        return LongPlay.Write(FirstBattle, figures[0], MostInFirstBattle)
            + LongPlay.Write(HomeAgain, figures[1], MostAtHome)
            + LongPlay.Write(LateBattle, late[0], MostAfterMonth)
            + LongPlay.Write(LateHome, late[1], MostAfterMonth);
    }

    /// <summary>Plays the first ten battles of a new player. This runs in a process of its own.</summary>
    public static void Play()
    {
        if (Directory.Exists(FlownGame.Saves))
            Directory.Delete(FlownGame.Saves, recursive: true);
        ShownGame.Play(static async () =>
        {
            var inFirstBattle = await Fight();
            foreach (var mission in LaterMissions)
            {
                ShownGame.EnterBattle(mission);
                await Fight();
            }

            await Report(inFirstBattle);
        }, StepsPerSecond);
    }

    /// <summary>Flies the heaviest mission as a player who has played for a month. This runs in a process of its own.</summary>
    public static void PlayAfterMonth() => ShownGame.Play(static async () =>
    {
        await ShownGame.AwaitHome();
        ShownGame.EnterBattle(LongPlay.HeaviestMission);
        await ShownGame.AwaitFight();
        // Nobody steers the ship here, so it is made invulnerable. Nobody answers offers either, so they are switched off.
        StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
        StageConstData.ShowBF = false;
        await Report(await Fight(SecondsOfHeaviest));
    }, StepsPerSecond);

    // Writes two figures: the memory used in the battle, and then the memory used on the home screen a second later.
    private static async Task Report(double inBattle)
    {
        await Wait.Seconds(1);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{inBattle} {Megabytes()}"));
    }

    /// <returns>The most megabytes during the battle.</returns>
    private static async Task<double> Fight(int seconds = SecondsOfBattle)
    {
        await ShownGame.AwaitFight();
        var most = 0.0;
        for (var i = 0; i < seconds; i++)
        {
            await Wait.Seconds(1);
            if (i >= SecondsOfBeginning)
                most = Math.Max(most, Megabytes());
        }

        ShownGame.GoHome();
        await ShownGame.AwaitHome();
        return most;
    }

    private static double Megabytes() => Environment.WorkingSet / 1e6;
}
