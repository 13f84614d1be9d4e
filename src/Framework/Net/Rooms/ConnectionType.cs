namespace Ferrox.Net;

/// <summary>The kind of server to which a connection leads.</summary>
public enum ConnectionType
{
    Common = 0,
    Relay = 1,
}
