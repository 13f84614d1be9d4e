namespace Pavik.Engine;

/// <summary>The screen as the game sees it, always upright and of one size, whatever the window is.</summary>
public static class Screen
{
    public const int Width = FrameData.Width;
    public const int Height = FrameData.Height;
}
