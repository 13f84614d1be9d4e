namespace Pavik.Engine;

/// <summary>How a display can show its picture; in pixels, and pictures a second.</summary>
public readonly record struct DisplayMode(int Width, int Height, int RefreshRate);
