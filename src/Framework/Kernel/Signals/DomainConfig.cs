namespace Ferrox;

/// <summary>The server domains of one business of one game.</summary>
public sealed class DomainConfig
{
    public string id = "";

    /// <summary>The game's name.</summary>
    public string GN = "";

    /// <summary>The business's name.</summary>
    public string BN = "";

    public string D = "";

    /// <summary>The domain for tests.</summary>
    public string TD = "";

    /// <summary>The live domain, reached as a test.</summary>
    public string RD = "";
}
