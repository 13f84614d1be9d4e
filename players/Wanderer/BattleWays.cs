namespace Pavik.Players;

/// <summary>How players come from home to the battles beside the campaign: the ends of the names of what they tap.</summary>
public static class BattleWays
{
    private const string Challenges = "TabBar/Challenge", Salvage = "ChallengeUI/Salvage";
    private const string Modes = "Modes/Enter", Tides = "Entries/Tides";

    private static readonly string[][] All =
    [
        [Challenges, "ChallengeUI/Hunt", "BossMainUI/Buttons/Fight"],
        // In time the ladder takes the lane's place.
        [Challenges, "ChallengeUI/Lane", "EndlessModeMainUI/Fly", "NIMissionUI/Buttons/Fly"],
        [Challenges, Salvage, "Runs/Gold/Open/Fly"],
        [Challenges, Salvage, "Runs/Maze/Open/Fly"],
        [Challenges, Salvage, "Runs/Dodging/Open/Fly"],
        [Modes, Tides, "BetaModeUI/Infinity/Open/Facts/Fly", "InfinityModelUI/Buttons/Fly"],
        [Modes, Tides, "BetaModeUI/Duels/Open/Fly", "PvpMainUI/Buttons/Play"],
        [Modes, Tides, "BetaModeUI/LastLight/Open/Fly", "SurPvpMainUI/Buttons/Play"],
        [Modes, "Entries/Race", "RaceShipUI/Buttons/Fly"],
    ];

    /// <summary>Another one each day.</summary>
    public static string[] Of(int day) => All[day % All.Length];
}
