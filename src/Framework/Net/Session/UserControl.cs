/*
 * Runs one player session from its start to its end. InitDirect or the lobby login calls
 * PrepareSession, which resets the state and hooks up the listeners and the frame update; Connect
 * then creates the NetManager that UpdateFrame drives. Messages from the server reach the public
 * On methods, which change the shared state, such as kickOutReason and playerBasic, or tell
 * userLogic to inform the player. userLogic stays null unless a lobby login was started, so calls
 * to it are conditional. Dispose takes the setup down and empties the slot behind I.
 */
using CommonGameModule.Login;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.TimeUtility;
using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule.User;

/// <summary>The player's session with the game's server: its connection, the server's time, and the server's messages about the player.</summary>
public sealed partial class UserControl : INetSession
{
    private const string ItemBatchUseEvent = "CommonGameModule_ItemModule_ItemBatchUseFeature";
    private const int WeakNetworkTestKickOutReason = 9;
    private const int VersionTooLowErrorCode = 1005;
    private const int InvalidLoginErrorCode = 98;

    private readonly Dictionary<object, MsgErrorConfig> dicMsgError = [];
    private readonly Dictionary<object, KickOutConfig> dicKickOut = [];
    /// <summary>
    /// Requests that could not be sent. OnLobbyRelogin sends them, oldest first, and puts back
    /// those that fail again; PrepareSession and Dispose discard them.
    /// </summary>
    private readonly Queue<IMessage> offlineQueue = [];
    private readonly LatencyReporter latencyReporter = new();
    private readonly (string Name, MsgDispatcher.EventHandler Handler)[] listeners;
    /// <summary>
    /// True once the listeners and the frame update are registered. A session can start several
    /// logins, but must register only once, or each event would be handled twice.
    /// </summary>
    private bool isSessionPrepared;
    private long serverTimeBase;
    private long? serverTimeReceivedAt;
    /// <summary>
    /// Null as long as a lost connection may be opened again. While a reason is set,
    /// MarkLoggedOutAndCheckReconnect refuses to reconnect and the handlers for a failed connection
    /// return early, so the player sees only the kick-out message.
    /// </summary>
    private int? kickOutReason;

    // Identifies the player to a lobby after a reconnect; without a lobby this text only says that there was a connection before.
    private string token = "";

    /// <summary>
    /// The handlers are kept in one array so that Dispose removes the same delegates that
    /// PrepareSession added. A lambda such as the one for ExitGame could not be removed by writing
    /// it a second time.
    /// </summary>
    private UserControl() => listeners =
    [
        (ItemBatchUseEvent, OnItemBatchUseFeature),
        (Ferrox.GlobalEventType.ExitGame, _ => Dispose()),
        (Ferrox.GlobalEventType.HttpServerErrorCode, OnHttpServerErrorCode),
        (Ferrox.GlobalEventType.HttpWebRequestError, OnHttpWebRequestError),
        (LoginEvent.LoginProgress, OnLoginProgress),
        (Ferrox.GlobalEventType.AdsPlayCallBack, OnAdsPlay),
    ];

    /// <summary>The current session. After its end, this returns a new one.</summary>
    public static UserControl I => PerGame<Current>.Instance.Control ??= new UserControl();

    /// <summary>
    /// Null before the first Connect and after Dispose. Each Connect replaces the object, so do not
    /// hold on to it.
    /// </summary>
    public NetManager? netManager { get; private set; }

    /// <summary>Whether the player is logged in, so that requests can be sent.</summary>
    public bool isLoggedIn { get; private set; }

    /// <summary>
    /// The last time from the server plus the real time since it arrived. If 50000 was received
    /// when the local clock showed 2000, and that clock now shows 5000, the result is 53000. Before
    /// the first valid time it is 0.
    /// </summary>
    public long ServerTime => serverTimeBase + (serverTimeReceivedAt is { } received ? Time.RealMilliseconds - received : 0);

    /// <summary>Whether a login or an attempt to connect is running, or will start automatically.</summary>
    public bool IsConnecting => userLogic?.IsLoginActive == true || (netManager is { } net && !net.IsConnected() && !net.connectionManager.IsConnectFailed());

    /// <summary>
    /// Both conditions are needed: the connection to a lobby is open before the login is answered,
    /// and isLoggedIn turns true only with that answer.
    /// </summary>
    public bool CanImmediatelyUpLoadSncData => isLoggedIn && netManager?.IsConnected() == true;

    /// <summary>
    /// Null until the player_basic module or a basic update arrives; avatar and nick are empty
    /// texts until then.
    /// </summary>
    public PbPlayerBasic? playerBasic { get; set; }

    public string avatar => playerBasic?.Avatar ?? "";

    public string nick => playerBasic?.Nick ?? "";

    int INetSession.SelectedLobbyNumber => LoginHelper.GetSelectLobby();

    public static void QuitGame() => SDKToolManager.Instance.AppQuit();

    public static void JumpAppStore() => SDKToolManager.Instance.GotoAppStore(LoginHelper.GetPackageName());

    public void ChangeNick(string nick) => NetHelper.Send(new CS_UPDATE_NICK { Nick = nick });

    public void ChangeAvatar(string avatar) => NetHelper.Send(new CS_UPDATE_AVATAR { Avatar = avatar });

    public void UpLoadSncData(int key, string value) => SendMsgSupportOffline(new CS_UDPATE_SNC { Key = key, Value = value });

    /// <summary>Sends a request. If the connection to a lobby is lost, the request waits for the next login. Without a server it is dropped.</summary>
    public void SendMsgSupportOffline(IMessage request)
    {
        if (netManager is null)
            return;
        if (CanImmediatelyUpLoadSncData)
        {
            if (NetHelper.Send(request))
                return;
            CLog.Log("SendMsgSupportOffline, Send false");
        }

        // Reached when the player is not logged in, the connection is down, or the send was
        // refused just now.
        offlineQueue.Enqueue(request);
    }

    public void ReConnect() => userLogic?.ReConnectTip();

    public void RestartLogin() => userLogic?.Reconnect();

    /// <summary>Ends the session. The next session does not take over any of its data.</summary>
    public void Dispose()
    {
        if (isSessionPrepared)
            UpdateManager.RemoveHandle(UpdateFrame);
        foreach (var (name, handler) in listeners)
            MsgDispatcher.RemoveEventListener(name, handler);
        netManager?.Dispose();
        netManager = null;
        isLoggedIn = false;
        offlineQueue.Clear();
        userLogic?.Dispose();
        userLogic = null;
        serverTimeBase = 0;
        serverTimeReceivedAt = null;
        PerGame<Current>.Instance.Control = null;
    }

    /// <summary>Sets the server's time. An impossible time is ignored.</summary>
    public void SetServerTime(long milliseconds)
    {
        if (ServerTimeUtil.IsValidTimestamp(milliseconds))
        {
            serverTimeBase = milliseconds;
            serverTimeReceivedAt = Time.RealMilliseconds;
        }
        else
            CLog.Warning($"The game ignores the server's time {milliseconds}, which is outside the calendar, and keeps the last one.");
    }

    public void OnSysEnv(SC_SYS_ENV reply) => ServerTimeUtil.SetTimeZoneStartTime(TimeZoneParser.CreateZoneInfo(reply.Timezone));

    /// <summary>Called when the server ends the session. The connection is not opened again before the next login.</summary>
    public void OnOfflineNtf(SC_SYS_OFFLINE_NTF notice)
    {
        // The reason for the weak network test counts as no kick-out, so the connection may be
        // opened again and the player is told nothing.
        kickOutReason = notice.Reason == WeakNetworkTestKickOutReason ? null : notice.Reason;
        if (kickOutReason is null)
        {
            CLog.Log("弱网络模拟测试");
            return;
        }

        var text = KickOutConfig.GetText(notice.Reason, dicKickOut);
        CLog.Log(text);
        userLogic?.KickOut(notice.Reason, text, RestartLogin);
    }

    public void OnPlayerBasicUpdate(SC_PLAYER_BASIC_UPDATE_NTF notice)
    {
        // The first notice becomes the player's data. Later ones are merged into it, so fields
        // that a notice leaves unset keep their values.
        if (playerBasic is null)
            playerBasic = notice.Data;
        else if (notice.Data is not null)
            playerBasic.MergeFrom(notice.Data);
        CLog.LogByColor(RedactedMessageText.LogColor, "收到Basic更新消息");
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_BasicUpdate);
    }

    public void OnPing(int milliseconds)
    {
        latencyReporter.AddSample(milliseconds);
        userLogic?.PingUpdate(milliseconds);
    }

    public void OnReconnecting() => CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_User_Net_RECONNECT);

    public void OnOperateOften() => userLogic?.OperateOften();

    public string GetErrorText(int error) => MsgErrorConfig.GetText(error, dicMsgError);

    public void OnMessageError(ushort protocol, int error, string text)
    {
        userLogic?.MsgErrorTip(error, text);
        userLogic?.MsgErrorTipProtocol(protocol, error, text);
        // If the lobby refuses the relogin, no other answer completes the login, so it is reported
        // as failed in addition to the error itself.
        if (protocol == ReloginReplyId)
            userLogic?.LoginFail();
    }

    private static void OnItemBatchUseFeature(object?[]? args)
    {
        // Anything but a non-empty dictionary as the first argument is ignored, so no empty
        // request is sent.
        if (args is [Dictionary<int, long> { Count: > 0 } goods, ..])
            NetHelper.Send(new CS_GOODS_USE_FEATURE { Goods = { goods } });
    }

    /// <summary>
    /// No type gives null, which callers treat as "not supplied". A type that does not fit T
    /// throws, so a wrong setup shows up at once.
    /// </summary>
    private static T? CreateInstance<T>(Type? type) where T : class
        => type is null ? null : Activator.CreateInstance(type) as T ?? throw new ArgumentException($"{type} is not a {typeof(T).Name}.");

    private void PrepareSession()
    {
        isLoggedIn = false;
        offlineQueue.Clear();
        kickOutReason = null;
        // Without a token, OnLobbyConnected sends a full login instead of a relogin with the
        // identity of the earlier session.
        token = "";
        if (isSessionPrepared)
            return;
        isSessionPrepared = true;
        foreach (var (name, handler) in listeners)
            MsgDispatcher.AddEventListener(name, handler);
        UpdateManager.AddHandle(UpdateFrame);
        NetHelper.Session = this;
        ServerTimeUtil.SessionClock = () => ServerTime;
    }

    private void ReadMessageTables()
    {
        // Cleared first, because the tables may be read again at each login, and old entries would
        // otherwise remain.
        dicMsgError.Clear();
        dicKickOut.Clear();
        ConfigRead.readConfigByEngineJson(dicMsgError);
        ConfigRead.readConfigByEngineJson(dicKickOut);
    }

    private void Connect(Connection.Builder settings, Type? logicNetAction, Type? logicProType)
    {
        // The old connection ends before the new one is created, so that two never serve the same
        // session.
        netManager?.Dispose();
        INetAction[] tables = CreateInstance<INetAction>(logicNetAction) is { } own ? [new NetAction(), own] : [new NetAction()];
        netManager = new NetManager(settings, this, tables, CreateInstance<IProtocolType>(logicProType));
        netManager.connect();
    }

    private void UpdateFrame() => netManager?.update(Time.UnscaledDelta);

    private bool MarkLoggedOutAndCheckReconnect(Connection lost)
    {
        // Logged out before any new attempt, so that SendMsgSupportOffline queues requests in the
        // meantime.
        isLoggedIn = false;
        return kickOutReason is null;
    }

    private void SetLoginProgress(User_LoginProgress step)
    {
        CLog.Log("Login_Progress:", step);
        // Earlier steps are only logged. Each step is worth 9.1 percent, counted from 2: a step
        // with the number 7 gives 45.5, and 13 would give 100.1, which is capped at 100.
        if (step >= User_LoginProgress.E_LoginSDK_Begin)
            userLogic?.LoginProgressUpdate(Math.Min(100, ((int)step - 2) * 9.1f));
    }

    private void OnLoginProgress(object?[]? args)
    {
        if (args is [User_LoginProgress step, ..])
            SetLoginProgress(step);
    }

    private void OnHttpServerErrorCode(object?[]? args)
    {
        // Missing arguments give null, which matches no case, so nothing happens. The last case
        // takes all codes without a special reaction.
        switch (args?.Read<int>(0, Ferrox.GlobalEventType.HttpServerErrorCode))
        {
            case HttpErrorCode.TOKEN_INVALID:
                userLogic?.UnableToConnect(InvalidLoginErrorCode, QuitGame);
                break;
            case VersionTooLowErrorCode:
                userLogic?.VersionLow(JumpAppStore);
                break;
            case { } code:
                userLogic?.ErrorCode(code);
                break;
        }
    }

    private void OnHttpWebRequestError(object?[]? args)
    {
        if (args is not [string text, ..])
            return;
        // The text is either a number, which is shown as an error code, or a description of the
        // failure.
        if (int.TryParse(text, out var code))
            userLogic?.ErrorCode(code);
        // A failed request ends a login that is in progress, but does not log out a player who is logged in.
        else if (userLogic?.IsLogining == true)
            userLogic.LoginFail(LoginFailCode.ServerConnection, "");
    }

    // After a video, the connection often no longer works, although it still seems open. So the game closes it and connects again.
    private void OnAdsPlay(object?[]? args)
    {
        CLog.Log("视频播放");
        netManager?.Close("play ads", reconnect: true);
    }

    /// <summary>
    /// The type argument that gives this class its own PerGame slot. A null Control means that
    /// there is no session at present.
    /// </summary>
    private sealed class Current
    {
        public UserControl? Control;
    }
}
