/*
 * Tells which SocketEvent field its factories fill: Received Data, Ended Reason, Opened neither.
 */
namespace Ferrox.Net;

public enum SocketEventKind
{
    Opened,
    Received,
    Ended,
}
