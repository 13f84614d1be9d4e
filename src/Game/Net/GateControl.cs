namespace Proj_pavik;

/// <summary>The connection to the game's services.</summary>
[StandIn("network")]
public sealed class GateControl : RichControlBase<GateControl>
{
    public bool IsConnectOver => false;

    /// <param name="replyHandler">The class that answers the game's own messages.</param>
    /// <param name="messageIds">The class that knows their ids.</param>
    public void StartLoginGate(string address, int port, Type replyHandler, Type messageIds) { }
}
