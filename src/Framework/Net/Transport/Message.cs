using CommonGameModule.PbClientMsg;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>A message from the server, with its id.</summary>
/// <param name="Error">Why the server refused the request; 0 if it did not.</param>
/// <param name="Body">The content; null if the id is unknown.</param>
/// <param name="ExtData">The connection that received the message.</param>
public readonly record struct Message(ushort Protocol, int Error, IMessage? Body, Connection? ExtData)
{
    private const string MessageReadEvent = CommonGameModule.User.GlobalEventType.PbBack;

    public IMessage? GetMsg() => Body;

    /// <summary>Returns the message's name for the log; empty for heartbeats, which are not logged.</summary>
    public string getProtocolName() => Protocol is 100 or 101 ? "" : $"【{Body?.Descriptor.Name}】";

    /// <summary>Returns the message's content as the class that belongs to its id. In a build for developers, the content is also logged.</summary>
    public T GetData<T>() where T : class, IMessage
    {
        var body = Body as T ?? throw new InvalidOperationException($"Message {Protocol} holds {Body?.Descriptor.Name ?? "nothing"}, not {typeof(T).Name}.");
        if (GlobalData.IsReleaseVersion)
            return body;
        var text = new RedactedMessageText(body);
        CLog.LogByColor(RedactedMessageText.LogColor, $"收到msg:协议号：{Protocol},{body.Descriptor.Name}:", text);
        if (body is not SC_SYS_HEARTBEAT && MsgDispatcher.HasEventListener(MessageReadEvent))
            MsgDispatcher.SendMessage(MessageReadEvent, $"协议号：{Protocol}:{text}");
        return body;
    }
}
