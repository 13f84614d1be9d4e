namespace Pavik.Game.Tests;

/// <summary>How a match stands in one of the games that fly it.</summary>
public sealed class MatchReport
{
    /// <summary>The battle runs.</summary>
    public bool IsFlying;

    /// <summary>The result was seen, and the player is back in the lobby.</summary>
    public bool IsHome;

    public bool IsRobot;

    /// <summary>How often the service was connected.</summary>
    public int Lines;

    /// <summary>1 won, 2 lost, 0 neither yet.</summary>
    public int Result;

    public int Score;

    /// <summary>How many enemies the player has shot.</summary>
    public int Kills;

    public int OthersScore;
    public float Health;

    /// <summary>As the window shows it.</summary>
    public string OthersHealth = "";

    public string Other = "";

    /// <summary>The teams of all waves.</summary>
    public string Enemies = "";

    public List<string> Errors = [];
}
