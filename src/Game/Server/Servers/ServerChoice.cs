namespace Proj_pavik;

/// <summary>The server that this run of the program uses, if any.</summary>
internal sealed class ServerChoice
{
    private LoginEnum? chosen;

    public static ServerChoice Current => PerRun<ServerChoice>.Instance;

    public Servers Servers => field ??= Servers.Read();

    /// <inheritdoc cref="IpConfig.UsesOwnMachine"/>
    public bool UsesOwnMachine => chosen == LoginEnum.内网;

    /// <summary>Whether the server is on another machine, so that the game needs a network.</summary>
    public bool UsesOtherMachine => chosen is not null && !UsesOwnMachine;

    /// <inheritdoc cref="IpConfig.Starting"/>
    public Task? Starting { get; set; }

    /// <inheritdoc cref="IpConfig.Choose"/>
    public void Choose(string name)
    {
        chosen = name.ToLowerInvariant() switch
        {
            IpConfig.None => null,
            IpConfig.OwnMachine => LoginEnum.内网,
            "google" => LoginEnum.谷歌,
            "ymx" => LoginEnum.亚马逊,
            _ => throw new ArgumentException($"There is no server '{name}'. Choose 'none', 'local', 'google' or 'ymx'."),
        };
        if (chosen is { } server && !HasAddress(Servers.Get(server)))
            throw new ArgumentException($"The server '{name}' has no address in '{Servers.FileName}'.");
    }

    /// <inheritdoc cref="IpConfig.ChooseUsual"/>
    public void ChooseUsual(string name)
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
        build.OpenAccount = build.usingSever = chosen is not null;
        if (chosen is { } server)
            build.qd_Out = server;
    }

    // A server on this machine is started by the game itself, which needs the gate's address for that.
    private bool HasAddress(IpConfig server) => server.GetLogin_Address().Length > 0 && (!UsesOwnMachine || server.GetGate_Address().Length > 0);
}
