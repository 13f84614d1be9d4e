using System.Collections;
using Ferrox.Net;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The server's clock, which server the game speaks to, and the window that covers the wait for it.</summary>
public sealed class ServerControl : RichControlBase<ServerControl>
{
    private const float refreshInterval = 60;
    private const float LongestWait = 20;
    private const float SecondsBetweenLooks = 3;
    private const int SecondsPerHour = 3600;

    // Between answers the clock goes on with the game.
    private long lastServerTime;
    private long lastServerTimeAt;
    private int hourOffset;
    private bool isTimeTold;
    private bool canRequestTime = true;
    private float refreshTimer = refreshInterval;

    private float waitShownAt;
    private Routine? waitRoutine;

    private static long GameSeconds => (long)Time.Now;

    /// <summary>Seconds since 1970 in UTC by the account service's clock; by the device's until it has answered.</summary>
    public static long GetServerTime()
        => (I.isTimeTold ? I.lastServerTime - I.lastServerTimeAt + GameSeconds : DateTools.GetCurrentTotalSecond_UTC()) + I.hourOffset * SecondsPerHour;

    /// <summary>What a clock on the player's wall shows, in seconds since 1970. His days begin by it.</summary>
    public static long GetServerTimeLocal() => DateTools.GetCurrentTotalSecond_Long();

    /// <summary>As <see cref="GetServerTimeLocal"/>, but never behind the account service's clock; none until that has told the time. Whatever bears a later time has it from a clock that was ahead.</summary>
    public static long? GetLatestTimeLocal()
        => I.isTimeTold ? GetServerTimeLocal() + Math.Max(0, GetServerTime() - DateTools.GetCurrentTotalSecond_UTC()) : null;

    /// <summary>Whether the server can be reached as far as the device knows. One on this machine needs no network, and without any server nothing is missed.</summary>
    public static bool HasNet() => !ServerChoice.Current.UsesOtherMachine || Runtime.Current.Device.Reachability != Reachability.None;

    public static IpConfig GetIPConfig() => ServerChoice.Current.Servers.Get(RiRodiDoruRadudu.Instance.qd_Out);

    /// <summary>The address of a path of the account service, with a slash at its begin or without.</summary>
    public static string GetFullURL(string path) => $"{GetIPConfig().GetLogin_Address()}/{path.TrimStart('/')}";

    /// <summary>The player's number with the account service, as requests carry it.</summary>
    public static string GetUID() => $"{LoginControl.I.Uid}";

    /// <summary>Covers the screen until <see cref="CloseWait"/>, or for some 20 seconds.</summary>
    public static void ShowWait()
    {
        FerroxEntry.GetModule<UIModule>().Show<NetLoadingUI>(false);
        I.waitShownAt = Time.Now;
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

    /// <summary>The clock may have stood while nobody looked.</summary>
    public void TryCheck(bool hasFocus)
    {
        if (hasFocus)
            RequestServerTime();
    }

    private void RequestServerTime()
    {
        // A server that is about to begin would refuse, which would end the login as well.
        if (IpConfig.Starting is { IsCompleted: false })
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
        lastServerTimeAt = GameSeconds;
        isTimeTold = true;
        canRequestTime = true;
    }

    private void OnRequestFailed(object?[]? args)
    {
        if (args is [_, _, (int)Ferrox.Net.HttpProtocolType.ServerTime, ..])
            canRequestTime = true;
    }

    private void RegisterDebugCommands()
    {
        DebugCostomControl.AddFunction("设置服务器天数偏移", days => hourOffset = TypedText.ReadNumber(days) * 24);
        DebugCostomControl.AddFunction("设置服务器小时偏移", hours => hourOffset = TypedText.ReadNumber(hours));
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
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (Time.Now - waitShownAt > LongestWait)
                CloseWait();
        }
    }
}
