namespace Pavik.Engine;

/// <summary>The settings with which a run of the engine is started.</summary>
public sealed record RuntimeOptions
{
    /// <summary>The number of frames in each second of the game, instead of the machine's clock; 0 uses the clock.</summary>
    public double FixedFrameRate { get; init; }

    /// <summary>The seed of all random numbers; if this is null, each run gets a new one.</summary>
    public ulong? Seed { get; init; }

    /// <summary>Where the built content lies.</summary>
    public string ContentFolder { get; init; } = "";

    /// <summary>
    /// Whether no player sees the run, as in tests. Few frames are drawn then,
    /// and pixels and samples are unpacked only when code reads them, so that damaged ones are only found then.
    /// </summary>
    public bool IsHeadless { get; init; }

    /// <summary>The only folder the game writes to.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>Whether <see cref="DataFolder"/> is a temporary folder for this run only, because the player's own folder cannot be used.</summary>
    public bool IsDataTemporary { get; init; }

    /// <summary>Where copied text is kept; by default, it stays within the game.</summary>
    public IClipboard Clipboard { get; init; } = new InGameClipboard();

    /// <summary>Opens a link in the player's browser; if this is null, links are only logged.</summary>
    public Action<string>? LinkOpener { get; init; }
}
