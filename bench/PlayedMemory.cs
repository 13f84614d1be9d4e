using System.Globalization;

namespace Pavik.Bench;

/// <summary>What the game takes of the machine's memory in its own window, where drivers and machine code count as well.</summary>
internal static class PlayedMemory
{
    public const string Option = "--memory";

    private const string FirstBattle = "MB of the machine in a new player's first battle";
    private const string HomeAgain = "MB of the machine at home after ten battles";

    private const double MostInFirstBattle = 450;
    private const double MostAtHome = 500;

    private const int StepsPerSecond = 60;
    private const int SecondsOfBattle = 15;

    // With the first battle they are ten, in places that do not look alike.
    private static readonly int[] LaterMissions = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 2001, 2002];

    public static bool IsWanted(string[] words)
        => words.Length == 0 || words.Any(static word => $"{FirstBattle} {HomeAgain}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Writes the lines and returns how many of them are too high.</summary>
    public static int Write()
    {
        var figures = ShownGame.PlayFresh(Option);
        return LongPlay.Write(FirstBattle, figures[0], MostInFirstBattle) + LongPlay.Write(HomeAgain, figures[1], MostAtHome);
    }

    /// <summary>In a fresh process: somebody who has never played goes through ten battles.</summary>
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

            await Wait.Seconds(1);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{inFirstBattle} {Megabytes()}"));
        }, StepsPerSecond);
    }

    /// <returns>The most megabytes in it.</returns>
    private static async Task<double> Fight()
    {
        await ShownGame.AwaitFight();
        var most = 0.0;
        for (var i = 0; i < SecondsOfBattle; i++)
        {
            await Wait.Seconds(1);
            most = Math.Max(most, Megabytes());
        }

        ShownGame.GoHome();
        await ShownGame.AwaitHome();
        return most;
    }

    private static double Megabytes() => Environment.WorkingSet / 1e6;
}
