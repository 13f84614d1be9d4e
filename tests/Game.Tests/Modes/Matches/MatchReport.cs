namespace Pavik.Game.Tests;

/// <summary>The state of a match, as one of the games that play it sees it.</summary>
public sealed class MatchReport
{
    /// <summary>Whether the battle runs.</summary>
    public bool IsInBattle;

    /// <summary>Whether the player has seen the result and is back in the lobby.</summary>
    public bool IsBackInLobby;

    public bool IsOpponentRobot;

    /// <summary>How often the service was connected.</summary>
    public int ConnectionCount;

    /// <summary>The result of the match: 1 for a win, 2 for a defeat, 0 before the end.</summary>
    public int Result;

    public int Score;

    /// <summary>How many enemies the player has shot.</summary>
    public int KillCount;

    public int OpponentScore;
    public float HealthPercent;

    /// <summary>The other player's health, as the window shows it.</summary>
    public string OpponentHealthText = "";

    public string OpponentName = "";

    /// <summary>The teams of all waves.</summary>
    public string EnemyTeamIds = "";

    public List<string> Errors = [];
}
