namespace Ferrox.Net;

/// <summary>What a connection leads to.</summary>
public enum ConnectionType
{
    Common = 0,
    Relay = 1,
}
