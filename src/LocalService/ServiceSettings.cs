namespace Pavik.LocalService;

/// <summary>How one service is set up; no request can change any of it.</summary>
public sealed record ServiceSettings
{
    /// <summary>All games of a user share it, wherever each of them saves.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Pavik", "Service");

    /// <summary>Has the letters and gift codes that come with the service; without it there are none.</summary>
    public string? ShippedFolder { get; init; } = AppContext.BaseDirectory;

    /// <summary>0 takes any free port.</summary>
    public int HttpPort { get; init; } = 8082;

    /// <summary>0 takes any free port.</summary>
    public int SocketPort { get; init; } = 9999;

    /// <summary>How long the service goes on when no game is connected.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromMinutes(1);

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Lets tests spoil answers on their way out.</summary>
    public AnswerChange? ChangeAnswer { get; init; }
}
