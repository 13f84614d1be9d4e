namespace Proj_pavik;

/// <summary>The server that this run uses, if any.</summary>
internal sealed class ServerChoice
{
    private LoginEnum? chosen;

    public static ServerChoice Current => PerRun<ServerChoice>.Instance;

    public Servers Servers => field ??= Servers.Read();

    /// <inheritdoc cref="IpConfig.UsesOwnMachine"/>
    public bool UsesOwnMachine => chosen == LoginEnum.内网;

    /// <summary>It cannot be reached without a network.</summary>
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
            _ => throw new ArgumentException($"There is no server '{name}'; there are none, local, google and ymx."),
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

    /// <summary>The choice stands above what the boot scene says.</summary>
    public void Apply(RiRodiDoruRadudu build)
    {
        build.OpenAccount = build.usingSever = chosen is not null;
        if (chosen is { } server)
            build.qd_Out = server;
    }

    // The one on this machine is started by the game, which has to know all of it.
    private bool HasAddress(IpConfig server) => server.GetLogin_Address().Length > 0 && (!UsesOwnMachine || server.GetGate_Address().Length > 0);
}
