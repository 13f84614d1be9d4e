namespace Ferrox.Net;

/// <summary>What a wrapped request is for.</summary>
public enum ClientSendServerReqWrap2Cmd
{
    ECmdCheckLoginReq = 101,
    ECmdLoginReq = 1000,
}
