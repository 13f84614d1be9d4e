/*
 * Separates open connections, which get heartbeats, from those still connecting or closed.
 */
namespace Ferrox.Net;

public enum ConnectionState
{
    Connecting = 0,
    Open = 1,
    Closed = 3,
}
