using CommonGameModule.PbMsgCode;
using CommonGameModule.User;

namespace CommonGameModule;

/// <summary>Connects a game to the server's services, with or without a lobby. This game does not use it, because it has a <c>GateControl</c> of its own.</summary>
public sealed class GateControl : ControlBase<GateControl>, IControl
{
    private ServiceGate gate;
    private InitDirectData? directData;
    private (Type Logic, InitData Data)? lobby;

    public GateControl() => gate = new ServiceGate(Connect);

    public bool ActiveUpdate { get; set; } = true;

    public bool IsGateConnected => gate.IsConnected;

    public void OnInit()
    {
        gate.StopListening();
        gate = new ServiceGate(Connect);
        gate.Listen();
    }

    public void Updata(float elapsed, float realElapsed) => gate.Update(elapsed);

    public void OnDispose() => gate.StopListening();

    /// <summary>Starts the login of a game without a lobby.</summary>
    public void StartLoginGate(string address, int port, Type replyHandler, Type messageIds)
    {
        if (gate.IsStarted)
            return;
        directData = new InitDirectData { ip = address, port = port, logicNetAction = replyHandler, logicProType = messageIds };
        gate.Reset(isStarted: true);
    }

    /// <typeparam name="T">The class that carries out the login.</typeparam>
    public void StartLoginGate<T>(InitData data) where T : UserLogicBase, new()
    {
        if (gate.IsStarted)
            return;
        lobby = (typeof(T), data);
        gate.Reset(isStarted: true);
    }

    /// <inheritdoc cref="ServiceGate.AddServerConnectAction"/>
    public void AddServerConnectAction(PbGateRoute route, Action login) => gate.AddServerConnectAction(route, login);

    public bool IsServerConnected(PbGateRoute route) => gate.IsServerConnected(route);

    private void Connect()
    {
        if (directData is not null)
            UserControl.I.InitDirect(directData);
        else if (lobby is { } begin)
            UserControl.I.InitWithLogicType(begin.Logic, begin.Data);
    }
}
