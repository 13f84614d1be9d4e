namespace Pavik.Players;

/// <summary>The buttons that lead from home to each battle outside the campaign, by the ends of their names.</summary>
public static class BattleButtonPaths
{
    private const string Challenges = "TabBar/Challenge", Salvage = "ChallengeUI/Salvage";
    private const string Modes = "Modes/Enter", Tides = "Entries/Tides";

    private static readonly string[][] All =
    [
        [Challenges, "ChallengeUI/Hunt", "BossMainUI/Buttons/Fight"],
        // Later in the game the ladder takes the lane's place, so the buttons of both are listed.
        [Challenges, "ChallengeUI/Lane", "EndlessModeMainUI/Fly", "NIMissionUI/Buttons/Fly"],
        [Challenges, Salvage, "Runs/Gold/Open/Fly"],
        [Challenges, Salvage, "Runs/Maze/Open/Fly"],
        [Challenges, Salvage, "Runs/Dodging/Open/Fly"],
        [Modes, Tides, "BetaModeUI/Infinity/Open/Facts/Fly", "InfinityModelUI/Buttons/Fly"],
        [Modes, Tides, "BetaModeUI/Duels/Open/Fly", "PvpMainUI/Buttons/Play"],
        [Modes, Tides, "BetaModeUI/LastLight/Open/Fly", "SurPvpMainUI/Buttons/Play"],
        [Modes, "Entries/Race", "RaceShipUI/Buttons/Fly"],
    ];

    /// <summary>Returns the buttons that lead to the battle of this day. The battles take turns.</summary>
    public static string[] Of(int day) => All[day % All.Length];
}
