using System.Diagnostics;
using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>What whole battles take of a frame and of memory, without drawing.</summary>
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

    // The last one, on its third track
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
        => words.Length == 0 || words.Any(static word => $"{Frame} {Draws} {SoftwareDraws} {Battle} {Left} {OtherFrame}".Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>In a process of its own, because this and the other measurements would slow each other down.</summary>
    /// <param name="option">Says what that process writes.</param>
    /// <returns>How many of the lines are too high.</returns>
    public static int WriteFresh(string option = Option)
    {
        using var process = Process.Start("dotnet", [typeof(LongPlay).Assembly.Location, option]);
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Writes the lines and returns how many of them are too high.</summary>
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
        // The first round still fills lists and pools.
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

    /// <param name="look">At each frame.</param>
    /// <returns>The most megabytes in it.</returns>
    private static double Fly(FlownGame game, int mission, int frames, Action? look = null)
    {
        var most = 0.0;
        game.BeginBattle(mission);
        for (var i = 1; i <= frames; i++)
        {
            game.Fly();
            look?.Invoke();
            // This also collects what the bot leaves, which is far more than what the game does.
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

    /// <returns>1 for a line that is too high.</returns>
    public static int Write(string name, double value, double? limit)
    {
        Console.WriteLine($"{name,-60} {value,8:0.0} {limit,6:0.##}{(value > limit ? "  too much" : "")}");
        return value > limit ? 1 : 0;
    }

    private static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
