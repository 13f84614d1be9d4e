namespace Proj_pavik;

/// <summary>A window that takes some time to load. When the player opens it for the first time, the game covers the screen until the window is ready.</summary>
public sealed class UINeedLoadInfo : ConfigRow
{
    /// <summary>The full name of the window's class.</summary>
    public string UIName = "";
}
