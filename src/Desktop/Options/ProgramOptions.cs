using Proj_pavik;

namespace Pavik.Desktop;

/// <summary>What the program was asked to do on its command line.</summary>
internal sealed record ProgramOptions
{
    /// <summary>None fits the window to the screen.</summary>
    public (int Width, int Height)? Size { get; init; }

    public string DataFolder { get; init; } = ProgramFolders.DefaultData;

    public ulong? Seed { get; init; }

    /// <summary>0 runs by the real clock.</summary>
    public double StepsPerSecond { get; init; }

    /// <summary>A team of enemies for the test battle; 0 for none.</summary>
    public int Team { get; init; }

    /// <summary>Weapons for the test battle.</summary>
    public int[] Weapons { get; init; } = [];

    /// <summary>The game begins with the battle against the horde.</summary>
    public bool IsHorde { get; init; }

    public string? InputFile { get; init; }

    public IReadOnlyList<Shot> Shots { get; init; } = [];

    /// <summary>The last frame before the program ends by itself.</summary>
    public int Frames { get; init; } = int.MaxValue;

    /// <summary>The terminal shows the whole log, not warnings and errors alone.</summary>
    public bool ShowsLog { get; init; }

    /// <summary>With the developers' console, and all else that players do not see.</summary>
    public bool IsForDevelopers { get; init; }

    /// <summary>Only the list of options is wanted.</summary>
    public bool WantsHelp { get; init; }

    /// <summary>The server by name, if one was named.</summary>
    public string? Server { get; init; }

    public bool IsStepped => StepsPerSecond > 0;

    /// <summary>A run that is to repeat must not depend on what a server keeps.</summary>
    public string ServerOrDefault => Server ?? (IsStepped || Seed is not null ? IpConfig.None : IpConfig.OwnMachine);
}
