namespace Pavik.Engine;

/// <summary>The window that players see the game in, and its display; all empty in a run without one.</summary>
public sealed record WindowInfo
{
    public bool HasFocus { get; init; }

    public bool IsFullScreen { get; init; }

    public DisplayMode DisplayMode { get; init; }

    /// <summary>The other modes in which the display can show its picture.</summary>
    public IReadOnlyList<DisplayMode> OtherDisplayModes { get; init; } = [];
}
