namespace Pavik.Players;

/// <summary>The buttons that lead from home to each battle outside the campaign, by the ends of their names.</summary>
public static class BattleButtonPaths
{
    private const string ChallengesButton = "TabBar/Challenge", SalvageButton = "ChallengeUI/Salvage";
    private const string ModesButton = "Modes/Enter", TidesButton = "Entries/Tides";

    private static readonly string[][] All =
    [
        [ChallengesButton, "ChallengeUI/Hunt", "BossMainUI/Buttons/Fight"],
        // Later in the game the ladder takes the lane's place, so the buttons of both are listed.
        [ChallengesButton, "ChallengeUI/Lane", "EndlessModeMainUI/Fly", "NIMissionUI/Buttons/Fly"],
        [ChallengesButton, SalvageButton, "Runs/Gold/Open/Fly"],
        [ChallengesButton, SalvageButton, "Runs/Maze/Open/Fly"],
        [ChallengesButton, SalvageButton, "Runs/Dodging/Open/Fly"],
        [ModesButton, TidesButton, "BetaModeUI/Infinity/Open/Facts/Fly", "InfinityModelUI/Buttons/Fly"],
        [ModesButton, TidesButton, "BetaModeUI/Duels/Open/Fly", "PvpMainUI/Buttons/Play"],
        [ModesButton, TidesButton, "BetaModeUI/LastLight/Open/Fly", "SurPvpMainUI/Buttons/Play"],
        [ModesButton, "Entries/Race", "RaceShipUI/Buttons/Fly"],
    ];

    /// <summary>Returns the buttons that lead to the battle of this day. The battles take turns.</summary>
    public static string[] GetForDay(int day) => All[day % All.Length];
}
