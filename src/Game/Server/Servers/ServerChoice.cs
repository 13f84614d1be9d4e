namespace Proj_pavik;

/// <summary>The server that this run of the program uses, if any.</summary>
internal sealed class ServerChoice
{
    private LoginEnum? chosenServer;

    public static ServerChoice Current => PerRun<ServerChoice>.Instance;

    public ServerList Servers => field ??= ServerList.Read();

    /// <inheritdoc cref="IpConfig.UsesLocalServer"/>
    public bool UsesLocalServer => chosenServer == LoginEnum.内网;

    /// <summary>Whether the server is on another machine, so that the game needs a network.</summary>
    public bool UsesRemoteServer => chosenServer is not null && !UsesLocalServer;

    /// <inheritdoc cref="IpConfig.ServerStartTask"/>
    public Task? ServerStartTask { get; set; }

    /// <inheritdoc cref="IpConfig.ChooseServer"/>
    public void Choose(string name)
    {
        chosenServer = name.ToLowerInvariant() switch
        {
            IpConfig.None => null,
            IpConfig.LocalServerName => LoginEnum.内网,
            "google" => LoginEnum.谷歌,
            "ymx" => LoginEnum.亚马逊,
            _ => throw new ArgumentException($"There is no server '{name}'. Choose 'none', 'local', 'google' or 'ymx'."),
        };
        if (chosenServer is { } server && !HasAddress(Servers.Get(server)))
            throw new ArgumentException($"The server '{name}' has no address in '{ServerList.FileName}'.");
    }

    /// <inheritdoc cref="IpConfig.ChooseDefaultServer"/>
    public void ChooseDefaultServer(string name)
    {
        try
        {
            Choose(name);
        }
        catch (ArgumentException failure)
        {
            Log.Error($"{failure.Message} This game stays offline.");
            Choose(IpConfig.None);
        }
    }

    /// <summary>Overrides the server settings of the boot scene with the choice.</summary>
    public void Apply(RiRodiDoruRadudu build)
    {
        build.OpenAccount = build.usingSever = chosenServer is not null;
        if (chosenServer is { } server)
            build.qd_Out = server;
    }

    // A server on this machine is started by the game itself, which needs the gate's address for that.
    private bool HasAddress(IpConfig server) => server.GetLogin_Address().Length > 0 && (!UsesLocalServer || server.GetGate_Address().Length > 0);
}
