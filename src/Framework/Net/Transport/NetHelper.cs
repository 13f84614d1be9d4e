using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Sends the requests of features. Before the player is logged in, nothing is sent.</summary>
public static class NetHelper
{
    /// <summary>The session that sends the requests; without a session nothing is sent.</summary>
    public static INetSession? Session
    {
        get => PerGame<Current>.Instance.Session;
        set => PerGame<Current>.Instance.Session = value;
    }

    /// <returns>Whether the request was sent.</returns>
    public static bool Send(IMessage request, PbGateRoute route = PbGateRoute.Lobby)
        => Session is { isLoggedIn: true, netManager: { } net } && net.SendMessage(request, route);

    /// <summary>Sends a request for rewards, which the server may combine. The request is wrapped, together with the name of the class T.</summary>
    public static bool Send_Claim_Award_Wrapper<T>(T request, int mergeAwardsFlag, PbGateRoute route) where T : IMessage
        => Send(new CS_CLAIM_AWARD_WRAPPER { MsgName = typeof(T).Name, MsgBody = request.ToByteString(), MergeAwardsFlag = mergeAwardsFlag }, route);

    /// <summary>Sends a request for the reward of a watched video. If the connection is lost, the request is sent later.</summary>
    public static void SendVideoAdsWrapper(IMessage request)
    {
        var wrapper = new CS_VIDEO_ADS { MsgName = request.Descriptor.Name, MsgBody = request.ToByteString() };
        Session?.SendMsgSupportOffline(wrapper);
        CLog.Log("SendADS_CMD", new RedactedMessageText(wrapper));
    }

    /// <returns>Whether the server has accepted the request.</returns>
    public static bool MsgCodeCheck(Message message)
    {
        if (message.Error != 0)
            CLog.Log($"协议{message.Protocol}错误码{message.Error}");
        return message.Error == 0;
    }

    private sealed class Current
    {
        public INetSession? Session;
    }
}
