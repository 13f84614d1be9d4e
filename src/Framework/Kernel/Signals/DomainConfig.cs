namespace Ferrox;

/// <summary>A row of the table of test domains: the servers that one game uses for one service, which the table calls its business.</summary>
public sealed class DomainConfig
{
    public string id = "";

    /// <summary>The game's name.</summary>
    public string GN = "";

    /// <summary>The name of the service for which the game uses the domains.</summary>
    public string BN = "";

    public string D = "";

    /// <summary>The domain for tests.</summary>
    public string TD = "";

    /// <summary>The live domain, for tests with the real server.</summary>
    public string RD = "";
}
