using System.Diagnostics;
using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>Measures the longest frames and the memory of whole battles, without drawing.</summary>
internal static class LongPlay
{
    public const string Option = "--long";

    private const string Frame = "ms of the longest frame of the hardest mission, flown first";
    private const string Draws = "most draws of a frame there";
    private const string SoftwareDraws = "the same without a graphics card";
    private const string Battle = "MB that a battle adds to the home screen";
    private const string Left = "MB that 19 more battles leave there";

    private const string OtherFrame = "ms of the longest frame of the battles beside missions";

    private const double MostOfFrame = 8;
    private const double MostOfBattle = 150;

    private const double MostLeft = 2;

    // The last mission, on its third track
    public const int HeaviestMission = 3210;
    private const int FramesOfWhole = 60 * 145;
    private const int FramesOfShort = 60 * 20;
    private const int FramesOfOther = 60 * 60;
    private const int FramesBetweenLooks = 600;

    private static readonly int[] MissionsAfterwards =
    [
        1001, 1002, 1003, 1004, 1005, 1006, 1007,
        2001, 2002, 2003, 2004, 2005, 2006,
        3001, 3002, 3003, 3004, 3005, 3006,
    ];

    // The first level of each mode that a bot can fly
    private static readonly int[] Others = [100001, 170001, 190001, 200001, 210001, 220001];

    public static bool IsWanted(string[] words)
    {
        const string Names = $"{Frame} {Draws} {SoftwareDraws} {Battle} {Left} {OtherFrame}";
        return words.Length == 0 || words.Any(static word => Names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Measures in a new process, because this and the other measurements would slow each other down.</summary>
    /// <param name="option">Tells the new process what to measure.</param>
    /// <returns>How many of the figures are above their limits.</returns>
    public static int WriteFresh(string option = Option)
    {
        using var process = Process.Start("dotnet", [typeof(LongPlay).Assembly.Location, option]);
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Writes the figures and returns how many of them are above their limits.</summary>
    public static int Write()
    {
        var frame = new FrameData();
        using var game = new FlownGame(shown => frame = shown);
        var home = RestAtHome(game);
        var draws = 0;
        var softwareDraws = 0;
        var most = Fly(game, HeaviestMission, FramesOfWhole, () =>
        {
            draws = Math.Max(draws, PaintingWay.FewDraws.CountDraws(frame));
            softwareDraws = Math.Max(softwareDraws, PaintingWay.FewReads.CountDraws(frame));
        });
        var faults = Write(Frame, game.LongestFrame.TotalMilliseconds, MostOfFrame)
            + Write(Draws, draws, Measurement.MostDraws)
            + Write(SoftwareDraws, softwareDraws, null);
        // The first round of battles still fills lists and pools, so only the memory that the second round adds is counted.
        FlyOthers(game);
        var afterFirst = RestAtHome(game);
        FlyOthers(game);
        var left = RestAtHome(game) - afterFirst;
        var longestOfOthers = Others.Max(stage =>
        {
            Fly(game, stage, FramesOfOther);
            return game.LongestFrame.TotalMilliseconds;
        });
        return faults + Write(Battle, most - home, MostOfBattle) + Write(Left, left, MostLeft) + Write(OtherFrame, longestOfOthers, MostOfFrame);
    }

    private static void FlyOthers(FlownGame game)
    {
        foreach (var mission in MissionsAfterwards)
            Fly(game, mission, FramesOfShort);
    }

    /// <param name="look">Called after each frame.</param>
    /// <returns>The most megabytes during the battle.</returns>
    private static double Fly(FlownGame game, int mission, int frames, Action? look = null)
    {
        var most = 0.0;
        game.BeginBattle(mission);
        for (var i = 1; i <= frames; i++)
        {
            game.Fly();
            look?.Invoke();
            // Megabytes() collects garbage first, also that of the bot, which is far more than that of the game.
            if (i % FramesBetweenLooks == 0)
                most = Math.Max(most, Megabytes());
        }

        game.GoHome();
        return most;
    }

    private static double RestAtHome(FlownGame game)
    {
        game.Rest();
        return Megabytes();
    }

    /// <returns>1 if the value is above its limit.</returns>
    public static int Write(string name, double value, double? limit)
    {
        Console.WriteLine($"{name,-60} {value,8:0.0} {limit,6:0.##}{(value > limit ? "  too much" : "")}");
        return value > limit ? 1 : 0;
    }

    private static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
