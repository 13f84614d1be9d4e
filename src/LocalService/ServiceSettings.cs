namespace Pavik.LocalService;

/// <summary>The settings of the service. They cannot be changed by requests.</summary>
public sealed record ServiceSettings
{
    /// <summary>The folder for the service's data. All games of a user share it, even if they save their own data elsewhere.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Pavik", "Service");

    /// <summary>The folder with the letters and gift codes that ship with the service; null for a service without them.</summary>
    public string? ShippedFolder { get; init; } = AppContext.BaseDirectory;

    /// <summary>The port for HTTP requests; 0 means any free port.</summary>
    public int HttpPort { get; init; } = 8082;

    /// <summary>The port for the games' WebSockets; 0 means any free port.</summary>
    public int SocketPort { get; init; } = 9999;

    /// <summary>How long the service keeps running when no game is connected.</summary>
    public TimeSpan IdleTimeout { get; init; } = TimeSpan.FromMinutes(1);

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Lets tests change or delay the answers.</summary>
    public AnswerInterceptor? InterceptAnswer { get; init; }
}
