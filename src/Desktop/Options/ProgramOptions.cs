using Proj_pavik;

namespace Pavik.Desktop;

/// <summary>What the program was asked to do on its command line.</summary>
internal sealed record ProgramOptions
{
    /// <summary>The size of the window; if it is null, the window is fitted to the screen.</summary>
    public (int Width, int Height)? WindowSize { get; init; }

    public string DataFolder { get; init; } = ProgramFolders.DefaultDataFolder;

    public ulong? Seed { get; init; }

    /// <summary>The number of frames in each second of the game; 0 uses the real clock.</summary>
    public double FixedFrameRate { get; init; }

    /// <summary>A team of enemies for the test battle; 0 for none.</summary>
    public int EnemyTeamId { get; init; }

    /// <summary>Weapons for the test battle.</summary>
    public int[] WeaponIds { get; init; } = [];

    /// <summary>Whether the game begins with the battle against the horde.</summary>
    public bool StartsHordeBattle { get; init; }

    public string? InputPlaybackFile { get; init; }

    public IReadOnlyList<ScreenshotRequest> ScreenshotRequests { get; init; } = [];

    /// <summary>The last frame before the program ends by itself.</summary>
    public int MaxFrameCount { get; init; } = int.MaxValue;

    /// <summary>Whether the terminal shows the whole log, and not only warnings and errors.</summary>
    public bool IsVerbose { get; init; }

    /// <summary>Whether the game has the developers' console, and everything else that players do not see.</summary>
    public bool IsDeveloperMode { get; init; }

    /// <summary>Whether only the list of options is wanted.</summary>
    public bool WantsHelp { get; init; }

    /// <summary>The name of the server to use; null if the command line does not name one.</summary>
    public string? ServerName { get; init; }

    public bool HasFixedFrameRate => FixedFrameRate > 0;

    /// <summary>The server to use. Runs with a seed or fixed steps are offline by default: to be repeatable, they must not depend on a server.</summary>
    public string ServerNameOrDefault => ServerName ?? (HasFixedFrameRate || Seed is not null ? IpConfig.None : IpConfig.LocalServerName);
}
