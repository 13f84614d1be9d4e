/*
 * Stores the data for one of two kinds of login and lets a ServiceGate decide when to use it.
 * StartLoginGate only records the request; the gate then calls Connect back from a later Updata.
 * OnInit replaces the gate, which drops registered logins and a pending request, so it has to run
 * before them.
 */
using CommonGameModule.PbMsgCode;
using CommonGameModule.User;

namespace CommonGameModule;

/// <summary>Connects a game to the server's services, with or without a lobby. This game has its own <c>GateControl</c> instead.</summary>
public sealed class GateControl : ControlBase<GateControl>, IControl
{
    private ServiceGate serviceGate;
    private InitDirectData? directData;
    private (Type Logic, InitData Data)? lobbyLogin;

    public GateControl() => serviceGate = new ServiceGate(Connect);

    public bool ActiveUpdate { get; set; } = true;

    public bool IsGateConnected => serviceGate.IsConnected;

    public void OnInit()
    {
        // The old gate's listeners would otherwise stay on the bus after a second OnInit.
        serviceGate.StopListening();
        serviceGate = new ServiceGate(Connect);
        serviceGate.StartListening();
    }

    /// <summary>
    /// The gate counts scaled time, so its waiting periods stand still while the time scale is
    /// zero.
    /// </summary>
    public void Updata(float elapsed, float realElapsed) => serviceGate.Update(elapsed);

    public void OnDispose() => serviceGate.StopListening();

    /// <summary>Starts the login of a game without a lobby.</summary>
    public void StartLoginGate(string address, int port, Type replyHandler, Type messageIds)
    {
        // A second request is ignored while one is pending; the gate clears this flag when the
        // connection opens.
        if (serviceGate.IsConnectionRequested)
            return;
        directData = new InitDirectData { ip = address, port = port, logicNetAction = replyHandler, logicProType = messageIds };
        serviceGate.Reset(isStarted: true);
    }

    /// <typeparam name="T">The class that carries out the login.</typeparam>
    public void StartLoginGate<T>(InitData data) where T : UserLogicBase, new()
    {
        if (serviceGate.IsConnectionRequested)
            return;
        lobbyLogin = (typeof(T), data);
        serviceGate.Reset(isStarted: true);
    }

    /// <inheritdoc cref="ServiceGate.AddServerConnectAction"/>
    public void AddServerConnectAction(PbGateRoute route, Action login) => serviceGate.AddServerConnectAction(route, login);

    public bool IsServerConnected(PbGateRoute route) => serviceGate.IsServerConnected(route);

    /// <summary>
    /// May run up to five times for one request, so the login data is kept for the next attempt.
    /// </summary>
    private void Connect()
    {
        if (directData is not null)
            UserControl.I.InitDirect(directData);
        else if (lobbyLogin is { } begin)
            UserControl.I.InitWithLogicType(begin.Logic, begin.Data);
    }
}
