namespace Pavik.Game.Tests;

/// <summary>The state of a match, as one of the games that play it sees it.</summary>
public sealed class MatchReport
{
    /// <summary>Whether the battle runs.</summary>
    public bool IsFlying;

    /// <summary>Whether the player has seen the result and is back in the lobby.</summary>
    public bool IsHome;

    public bool IsRobot;

    /// <summary>How often the service was connected.</summary>
    public int Lines;

    /// <summary>The result of the match: 1 for a win, 2 for a defeat, 0 before the end.</summary>
    public int Result;

    public int Score;

    /// <summary>How many enemies the player has shot.</summary>
    public int Kills;

    public int OthersScore;
    public float Health;

    /// <summary>The other player's health, as the window shows it.</summary>
    public string OthersHealth = "";

    public string Other = "";

    /// <summary>The teams of all waves.</summary>
    public string Enemies = "";

    public List<string> Errors = [];
}
