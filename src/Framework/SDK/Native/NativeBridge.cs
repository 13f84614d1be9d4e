namespace VexaSDK;

/// <summary>The <see cref="INativeBridge"/> to the platform on which the game runs.</summary>
public static class NativeBridge
{
    public static INativeBridge Current { get; set; } = new DesktopBridge();
}
