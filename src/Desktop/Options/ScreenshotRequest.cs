namespace Pavik.Desktop;

/// <summary>A picture to take of one frame.</summary>
internal readonly record struct ScreenshotRequest(int FrameNumber, string File);
