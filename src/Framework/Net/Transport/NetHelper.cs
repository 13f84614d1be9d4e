using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>How features send their requests: none leaves before the player is logged in.</summary>
public static class NetHelper
{
    /// <summary>Whose requests they are; without one nothing is sent.</summary>
    public static INetSession? Session
    {
        get => PerGame<Current>.Instance.Session;
        set => PerGame<Current>.Instance.Session = value;
    }

    /// <returns>Whether it is on its way.</returns>
    public static bool Send(IMessage request, PbGateRoute route = PbGateRoute.Lobby)
        => Session is { isLoggedIn: true, netManager: { } net } && net.SendMessage(request, route);

    /// <summary>Sends a request whose awards the server may merge; it goes by the name of its declared class.</summary>
    public static bool Send_Claim_Award_Wrapper<T>(T request, int mergeAwardsFlag, PbGateRoute route) where T : IMessage
        => Send(new CS_CLAIM_AWARD_WRAPPER { MsgName = typeof(T).Name, MsgBody = request.ToByteString(), MergeAwardsFlag = mergeAwardsFlag }, route);

    /// <summary>Sends a request that a watched video has earned, later if the line is down.</summary>
    public static void SendVideoAdsWrapper(IMessage request)
    {
        var wrapper = new CS_VIDEO_ADS { MsgName = request.Descriptor.Name, MsgBody = request.ToByteString() };
        Session?.SendMsgSupportOffline(wrapper);
        CLog.Log("SendADS_CMD", new MessageText(wrapper));
    }

    /// <returns>Whether the server did what it was asked for.</returns>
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
