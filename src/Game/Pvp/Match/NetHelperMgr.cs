using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;

namespace Proj_pavik;

/// <summary>Sends requests to the match service.</summary>
public static class NetHelperMgr
{
    /// <inheritdoc cref="NetHelper.Send"/>
    public static bool Send_Match<T>(T request) where T : IMessage => NetHelper.Send(request, PbGateRoute.Match);
}
