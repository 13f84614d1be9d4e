using System.Globalization;
using CommonGameModule.Login;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;

namespace CommonGameModule.User;

/// <content>The session of a game with a lobby. It connects to the lobby after the player has logged in.</content>
public sealed partial class UserControl
{
    private const ushort ReloginReplyId = 1003;

    private UserLogicBase? userLogic;
    private InitData initData = new();

    // Only true for a game with a lobby. Other games also log in to an account, but this must not connect them to a lobby.
    private bool connectLobbyOnLogin;

    /// <summary>A function that can return another host for the lobby. If it returns an empty text, the lobby's own host is used.</summary>
    public Func<string>? lobbyHostCallback { get; set; }

    /// <summary>For developers: a port that replaces the lobby's own port; -1 to use the lobby's own.</summary>
    public int testPort { get; set; } = -1;

    public void Init<T>(InitData data) where T : UserLogicBase => InitWithLogicType(typeof(T), data);

    public void Init<T>(string url, Type logicNetAction, Type logicProType, bool isDefaultTouristLogin, string appVersion) where T : UserLogicBase
        => StartUserLogin(typeof(T), new InitData
        {
            url = url, logicNetAction = logicNetAction, logicProType = logicProType, IsDefaultTouristLogin = isDefaultTouristLogin, appVersion = appVersion,
        });

    /// <param name="logicType">The class that carries out the login. It has to derive from <see cref="UserLogicBase"/>.</param>
    public void InitWithLogicType(Type logicType, InitData data)
    {
        if (StartUserLogin(logicType, data))
            UpdateManager.Instance.StartRoutine(DeviceAuthorization.Request(data.url));
    }

    /// <summary>Called when the account is logged in. Connects to the lobby, if this session has one.</summary>
    internal void OnAccountLogin(LoginUseInfo login)
    {
        if (connectLobbyOnLogin)
            ConnectLobby(login);
    }

    public void ConnectLobby(LoginUseInfo login)
    {
        SetLoginProgress(User_LoginProgress.E_Lobby_Connect);
        var address = login.LobbyHost ?? "";
        var colon = address.LastIndexOf(':');
        if (colon < 0 || !int.TryParse(address.AsSpan(colon + 1), CultureInfo.InvariantCulture, out var port))
        {
            CLog.Error($"The game cannot connect to the lobby, because the address \"{address}\" has no port.");
            userLogic?.LoginFail();
            return;
        }

        var host = lobbyHostCallback?.Invoke();
        if (string.IsNullOrEmpty(host))
            host = initData.lobbyHost;
        if (string.IsNullOrEmpty(host))
            host = address[..colon];
        Connect(new Connection.Builder
        {
            name = "lobby",
            host = host,
            port = testPort != -1 && !GlobalData.IsReleaseVersion ? testPort : port,
            heartBeatIntervalSecond = initData.heartBeatIntervalSecond,
            reconnectCountMax = initData.reconnectCountMax,
            timeoutMilliSeconds = initData.timeoutMilliSeconds,
            heartBeatAction = static _ => NetHelper.Send(new CS_SYS_HEARTBEAT()),
            onConnectSuccess = connection => OnLobbyConnected(connection, login),
            onConnectFailed = OnLobbyConnectFailed,
            reconnectPredicate = MarkLoggedOutAndCheckReconnect,
        }, initData.logicNetAction, initData.logicProType);
    }

    public void OnLobbyLogin(SC_LOBBY_LOGIN reply)
    {
        SetLoginProgress(User_LoginProgress.E_Lobby_LoginSuccess);
        SetServerTime(reply.ServerTime);
        CLog.Log("ON_LOBBY_LOGIN data.ServerTime: ", reply.ServerTime);
        CompleteLobbyLogin(reply.Token);
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_User_Lobby_loginSuccess);
        RequestPlayerModules();
    }

    public void OnLobbyRelogin(SC_LOBBY_RELOGIN reply)
    {
        CLog.Log("ON_LOBBY_RELOGIN");
        CompleteLobbyLogin(reply.Token);
        for (var left = offlineQueue.Count; left > 0; left--)
        {
            var request = offlineQueue.Dequeue();
            if (!NetHelper.Send(request))
                offlineQueue.Enqueue(request);
        }

        RequestPlayerModules();
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_ReloginRequestRelation);
    }

    private bool StartUserLogin(Type logicType, InitData data)
    {
        connectLobbyOnLogin = true;
        // Ends an earlier login. Otherwise its listeners would react to the new login as well.
        userLogic?.Dispose();
        userLogic ??= logicType.IsAssignableTo(typeof(UserLogicBase)) ? (UserLogicBase?)Activator.CreateInstance(logicType) : null;
        if (userLogic is null)
        {
            CLog.Error("GateControl.StartLoginGate传入的泛型不正确，必须是UserLogicBase的派生类");
            return false;
        }

        userLogic.IsDefaultTouristLogin = data.IsDefaultTouristLogin;
        initData = data;
        userLogic.Init(data.url, data.appVersion);
        if (ContentLoader.Current.IsConfigurationReady)
            ReadMessageTables();
        userLogic.CheckServerConnection();
        PrepareSession();
        return true;
    }

    private void OnLobbyConnected(Connection connection, LoginUseInfo login)
    {
        var lobby = login.haroute is [var first, ..] ? first : 0;
        connection.SendInt(login.Lobby + lobby);
        if (token.Length > 0)
        {
            connection.SendMessage(new CS_LOBBY_RELOGIN { Token = token }, PbGateRoute.Lobby);
            CLog.Log("send CS_LOBBY_RELOGIN");
            return;
        }

        SetLoginProgress(User_LoginProgress.E_Lobby_BeginLogin);
        LoginHelper.SetSelectLobby(login.Lobby);
        CLog.Log(">>>>>>>>登录大厅", lobby);
        var device = new LoginExt
        {
            os = LoginHelper.GetOperatingSystem(),
            network = LoginHelper.GetNetType(),
            device = LoginHelper.GetDeviceID(),
            appver = LoginHelper.GetAppVersion(),
            nickName = userLogic?.SdkUser?.nickName,
            channel = initData.ChannelID.ToString(CultureInfo.InvariantCulture),
        };
        CLog.Log("loginExt.nickName: ", device.nickName);
        connection.SendMessage(new CS_LOBBY_LOGIN { Param = login.Param ?? "", Ext = JsonFieldSerializer.Write(device, keepNulls: true) }, PbGateRoute.Lobby);
    }

    private void OnLobbyConnectFailed(Connection connection)
    {
        isLoggedIn = false;
        if (kickOutReason is not null)
            return;
        SetLoginProgress(User_LoginProgress.E_Lobby_ConnectFailed);
        CLog.Log("lobby, onConnectFailed");
        userLogic?.LoginFail();
        UserDataPrefs.OnSave();
        DataManagerPool.Instance.SaveData();
        userLogic?.ReConnectTip();
    }

    private void CompleteLobbyLogin(string newToken)
    {
        token = newToken;
        isLoggedIn = true;
        NetHelper.Send(new CS_SYS_ENV());
        NetHelper.Send(new CS_SYS_HEARTBEAT());
    }

    // Requests both modules at once, because a second request of the same kind would be refused during its cooldown.
    private void RequestPlayerModules()
    {
        string[] wanted = [nameof(ModuleNameType.player_basic), nameof(ModuleNameType.player_analysis)];
        var missing = Array.FindAll(wanted, name => !moduleData.ContainsKey(name));
        if (missing.Length > 0)
            PbPlayerModuleControl.SendGetModuleData(missing);
    }
}
