namespace Ferrox.Net;

/// <summary>The purposes of a wrapped request to a room's server.</summary>
public enum ClientSendServerReqWrap2Cmd
{
    ECmdCheckLoginReq = 101,
    ECmdLoginReq = 1000,
}
