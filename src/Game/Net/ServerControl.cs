using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Which servers the game speaks to, and the window that covers the wait for them.</summary>
public sealed class ServerControl : RichControlBase<ServerControl>
{
    private static readonly IpConfig Servers = new();

    public static IpConfig GetIPConfig() => Servers;

    public static void CloseWait() => FerroxEntry.GetModule<UIModule>().Close<NetLoadingUI>();
}
