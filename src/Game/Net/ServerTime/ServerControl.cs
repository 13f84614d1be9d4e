using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The server's clock, which server the game speaks to, and the window that covers the wait for it.</summary>
public sealed class ServerControl : RichControlBase<ServerControl>
{
    /// <summary>Seconds since 1970 in UTC, by the account service's clock.</summary>
    public static long GetServerTime() => DateTools.GetCurrentTotalSecond_UTC();

    /// <summary>What a clock on the player's wall shows, in seconds since 1970.</summary>
    public static long GetServerTimeLocal() => DateTools.GetCurrentTotalSecond_Long();

    public static bool HasNet() => Runtime.Current.Device.Reachability != Reachability.None;

    public static IpConfig GetIPConfig() => Servers.Current.Get(RiRodiDoruRadudu.Instance.qd_Out);

    /// <summary>The address of a path of the account service.</summary>
    public static string GetFullURL(string path) => GetIPConfig().GetLogin_Address() + path;

    /// <summary>The player's number with the account service, as requests carry it.</summary>
    public static string GetUID() => $"{LoginControl.I.Uid}";

    public static void ShowWait() => FerroxEntry.GetModule<UIModule>().Show<NetLoadingUI>(false);

    public static void CloseWait() => EasyFunction.TryCloseView<NetLoadingUI>();
}
