using System.Collections;
using Ferrox.Net;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The server's time and address, and the window that is shown while the game waits for the server.</summary>
public sealed class ServerControl : RichControlBase<ServerControl>
{
    private const float refreshInterval = 60;
    private const float WaitWindowTimeoutSeconds = 20;
    private const float WaitWindowCheckIntervalSeconds = 3;
    private const int SecondsPerHour = 3600;

    // The time that the server has told last, and the game's own time at that moment. The present server time is calculated from both.
    private long lastServerTime;
    private long lastServerTimeAt;
    private int hourOffset;
    private bool hasServerTime;
    private bool canRequestTime = true;
    private float refreshTimer = refreshInterval;

    private float waitShownAt;
    private Routine? waitRoutine;

    private static long ElapsedGameSeconds => (long)Time.ScaledSeconds;

    /// <summary>Returns the time of the account service, in seconds since 1970 (UTC). Until the service has answered, the time of the device.</summary>
    public static long GetServerTime()
    {
        var utcTime = I.hasServerTime ? I.lastServerTime - I.lastServerTimeAt + ElapsedGameSeconds : DateTools.GetCurrentTotalSecond_UTC();
        return utcTime + I.hourOffset * SecondsPerHour;
    }

    /// <summary>Returns the player's local time, in seconds since 1970. The player's days begin by this time.</summary>
    public static long GetServerTimeLocal() => DateTools.GetCurrentTotalSecond_Long();

    /// <summary>
    /// Returns the player's local time, corrected if the device's clock is behind that of the account service; null until the service has answered.
    /// If a saved time is later, the device's clock was ahead when it was saved.
    /// </summary>
    public static long? GetCorrectedLocalTime()
        => I.hasServerTime ? GetServerTimeLocal() + Math.Max(0, GetServerTime() - DateTools.GetCurrentTotalSecond_UTC()) : null;

    /// <summary>Returns whether the device has the network that the server needs. Always true for a server on this machine, or without a server.</summary>
    public static bool HasNet() => !ServerChoice.Current.UsesRemoteServer || Runtime.Current.Device.Reachability != Reachability.None;

    public static IpConfig GetIPConfig() => ServerChoice.Current.Servers.Get(RiRodiDoruRadudu.Instance.qd_Out);

    /// <summary>Returns the full address for a path of the account service. The path may begin with a slash.</summary>
    public static string GetFullURL(string path) => $"{GetIPConfig().GetLogin_Address()}/{path.TrimStart('/')}";

    /// <summary>Returns the player's id at the account service, as text for requests.</summary>
    public static string GetUID() => $"{LoginControl.I.Uid}";

    /// <summary>Covers the screen with a waiting window until <see cref="CloseWait"/> is called, or for about 20 seconds.</summary>
    public static void ShowWait()
    {
        FerroxEntry.GetModule<UIModule>().Show<NetLoadingUI>(false);
        I.waitShownAt = Time.ScaledSeconds;
        I.waitRoutine ??= UpdateManager.Instance.StartRoutine(I.WaitTimeoutRoutine());
    }

    public static void CloseWait() => EasyFunction.TryCloseView<NetLoadingUI>();

    public override void OnInit()
    {
        base.OnInit();
        LoginControl.I.Init();
        if (CustomInit)
            return;
        CustomInit = true;
        EngineAgencyManager.Instance.AddEvent(UME.OnFocus, TryCheck);
        RegisterDebugCommands();
    }

    public override void DefaultListener()
    {
        RegListener(GlobalEventType.ReceiveServerTime, OnReceiveServerTime);
        RegListener(GlobalEventType.HttpWebRequestError, OnRequestFailed);
        RegListener(GlobalEventType.HttpServerErrorCode, OnRequestFailed);
        SwitchListener(true);
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        refreshTimer += elapsed;
        if (refreshTimer >= refreshInterval)
            RequestServerTime();
    }

    public override void OnDispose()
    {
        base.OnDispose();
        LoginControl.I.Dispose();
    }

    /// <summary>Asks for the server's time, because the game's clock may have stood still while the player was away.</summary>
    public void TryCheck(bool hasFocus)
    {
        if (hasFocus)
            RequestServerTime();
    }

    private void RequestServerTime()
    {
        // A server that is still starting would refuse the request, and that would end the login as well.
        if (IpConfig.ServerStartTask is { IsCompleted: false })
            return;
        refreshTimer = 0;
        if (!canRequestTime || !RiRodiDoruRadudu.Instance.OpenAccount)
            return;
        canRequestTime = false;
        HttpManager.Instance.RequestServerTime();
    }

    private void OnReceiveServerTime(object?[]? args)
    {
        lastServerTime = args.Read<long>(0, GlobalEventType.ReceiveServerTime) / 1000;
        lastServerTimeAt = ElapsedGameSeconds;
        hasServerTime = true;
        canRequestTime = true;
    }

    private void OnRequestFailed(object?[]? args)
    {
        if (args is [_, _, (int)Ferrox.Net.HttpProtocolType.ServerTime, ..])
            canRequestTime = true;
    }

    private void RegisterDebugCommands()
    {
        DebugCostomControl.AddFunction("设置服务器天数偏移", days => hourOffset = ConsoleInputParser.ParseNumber(days) * 24);
        DebugCostomControl.AddFunction("设置服务器小时偏移", hours => hourOffset = ConsoleInputParser.ParseNumber(hours));
        DebugCostomControl.AddFunction("上传空数据", UploadEmptySave);
    }

    private static void UploadEmptySave(string text)
    {
        CloudSaveManager.SaveEmpty = true;
        CloudSaveManager.Instance.SaveToCloud();
    }

    private IEnumerator WaitTimeoutRoutine()
    {
        while (true)
        {
            yield return Wait.Seconds(WaitWindowCheckIntervalSeconds);
            if (Time.ScaledSeconds - waitShownAt > WaitWindowTimeoutSeconds)
                CloseWait();
        }
    }
}
