namespace Pavik.Engine;

/// <summary>What a run is started with.</summary>
public sealed record RuntimeOptions
{
    /// <summary>Fixed steps a second instead of the machine's clock; 0 for the clock.</summary>
    public double StepsPerSecond { get; init; }

    /// <summary>The seed of every random source; none takes a new one each run.</summary>
    public ulong? Seed { get; init; }

    /// <summary>Where the built content lies.</summary>
    public string ContentFolder { get; init; } = "";

    /// <summary>Nobody sees, hears or waits for the run: few of its frames are drawn, and pixels and samples are unpacked only for whoever asks for them. Damage to them shows only then.</summary>
    public bool IsUnseen { get; init; }

    /// <summary>The only folder the game writes to.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>That folder serves this run alone, because the player's own cannot be written.</summary>
    public bool IsDataTemporary { get; init; }

    /// <summary>Without the system's, copied text stays within the game.</summary>
    public IClipboard Clipboard { get; init; } = new OwnClipboard();

    /// <summary>Shows a page in the player's browser; without it, links are only logged.</summary>
    public Action<string>? LinkOpener { get; init; }
}
