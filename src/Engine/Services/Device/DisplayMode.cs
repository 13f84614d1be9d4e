namespace Pavik.Engine;

/// <summary>A mode in which a display can show its picture: the size in pixels, and the number of pictures a second.</summary>
public readonly record struct DisplayMode(int Width, int Height, int RefreshRate);
