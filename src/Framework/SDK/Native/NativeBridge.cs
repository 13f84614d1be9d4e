namespace VexaSDK;

/// <summary>The way to the platform that the game runs on.</summary>
public static class NativeBridge
{
    public static INativeBridge Current { get; set; } = new DesktopBridge();
}
