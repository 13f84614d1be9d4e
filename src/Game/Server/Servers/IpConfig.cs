namespace Proj_pavik;

/// <summary>The addresses of one server: that of the account service, for the login, and that of the gate, for the game's messages.</summary>
public sealed partial class IpConfig
{
    /// <summary>The name to choose if the game has to stay offline.</summary>
    public const string None = "none";

    /// <summary>The name of the server on the player's own machine.</summary>
    public const string LocalServerName = "local";

    public IpPort? Login;
    public IpPort? Gateway;
    public string? BizDomain_GameName;

    public static IpConfig Local => ServerChoice.Current.Servers.Local;

    public static IpConfig Google => ServerChoice.Current.Servers.Google;

    public static IpConfig YMX => ServerChoice.Current.Servers.YMX;

    /// <summary>Chooses the server for this run of the program. With <see cref="None"/>, or without a call, the game stays offline.</summary>
    /// <exception cref="ArgumentException">There is no such server.</exception>
    public static void ChooseServer(string name) => ServerChoice.Current.Choose(name);

    /// <summary>Chooses the server for players who haven't named one themselves. If this server doesn't exist, the game stays offline.</summary>
    public static void ChooseDefaultServer(string name) => ServerChoice.Current.ChooseDefaultServer(name);

    /// <summary>Whether the game uses <see cref="LocalServerName"/>.</summary>
    public static bool UsesLocalServer => ServerChoice.Current.UsesLocalServer;

    /// <summary>The task that ends when the server that is started with the game answers or has failed to start; null if the game starts none.</summary>
    public static Task? ServerStartTask
    {
        get => ServerChoice.Current.ServerStartTask;
        set => ServerChoice.Current.ServerStartTask = value;
    }

    /// <summary>Returns the address of the account service with scheme, host and port; empty if there is none.</summary>
    public string GetLogin_Address() => Login is { Address.Length: > 0 } server ? $"{server.Scheme}://{server.Address}:{server.Port}" : "";

    public string GetLogin_Port() => $"{Login?.Port ?? 0}";

    /// <summary>Returns the address of the gate with scheme and host; empty if there is none.</summary>
    public string GetGate_Address() => Gateway is { Address.Length: > 0 } server ? $"{server.Scheme}://{server.Address}" : "";

    public int GetGate_Port() => Gateway?.Port ?? 0;
}
