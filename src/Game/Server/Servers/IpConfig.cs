namespace Proj_pavik;

/// <summary>One choice of servers: where the player logs in, and where the game's messages go.</summary>
public sealed partial class IpConfig
{
    /// <summary>In place of a server's name: the game stays offline.</summary>
    public const string None = "none";

    /// <summary>The server on the player's own machine.</summary>
    public const string OwnMachine = "local";

    public IpPort? Login;
    public IpPort? Gateway;
    public string? BizDomain_GameName;

    public static IpConfig Local => ServerChoice.Current.Servers.Local;

    public static IpConfig Google => ServerChoice.Current.Servers.Google;

    public static IpConfig YMX => ServerChoice.Current.Servers.YMX;

    /// <summary>For the games of this run: one of the servers, or <see cref="None"/>, as without a call.</summary>
    /// <exception cref="ArgumentException">There is no such server.</exception>
    public static void Choose(string name) => ServerChoice.Current.Choose(name);

    /// <summary>As <see cref="Choose"/>, for a player who has named none: without that server the game stays offline.</summary>
    public static void ChooseUsual(string name) => ServerChoice.Current.ChooseUsual(name);

    /// <summary>Whether the games of this run play with <see cref="OwnMachine"/>.</summary>
    public static bool UsesOwnMachine => ServerChoice.Current.UsesOwnMachine;

    /// <summary>Ends when the server that begins together with the game answers, or will not; none if it has to be there anyway.</summary>
    public static Task? Starting
    {
        get => ServerChoice.Current.Starting;
        set => ServerChoice.Current.Starting = value;
    }

    /// <summary>Scheme, host and port; empty where there is none.</summary>
    public string GetLogin_Address() => Login is { Address.Length: > 0 } server ? $"{server.Scheme}://{server.Address}:{server.Port}" : "";

    public string GetLogin_Port() => $"{Login?.Port ?? 0}";

    /// <summary>Scheme and host; empty where there is none.</summary>
    public string GetGate_Address() => Gateway is { Address.Length: > 0 } server ? $"{server.Scheme}://{server.Address}" : "";

    public int GetGate_Port() => Gateway?.Port ?? 0;
}
