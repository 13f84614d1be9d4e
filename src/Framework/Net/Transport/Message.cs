using Google.Protobuf;
using CommonGameModule.PbClientMsg;

namespace Ferrox.Net;

/// <summary>What the server sent, under its id.</summary>
/// <param name="Error">Why the server refused the request; 0 if it did not.</param>
/// <param name="Body">Null if nobody knows the id.</param>
/// <param name="ExtData">The connection that received it.</param>
public readonly record struct Message(ushort Protocol, int Error, IMessage? Body, Connection? ExtData)
{
    private const string ReadEvent = CommonGameModule.User.GlobalEventType.PbBack;

    public IMessage? GetMsg() => Body;

    /// <summary>Empty for heartbeats, which nobody wants to read of.</summary>
    public string getProtocolName() => Protocol is 100 or 101 ? "" : $"【{Body?.Descriptor.Name}】";

    /// <summary>The body as the class that travels under this id; developers see it in the log.</summary>
    public T GetData<T>() where T : class, IMessage
    {
        var body = Body as T ?? throw new InvalidOperationException($"Message {Protocol} holds {Body?.Descriptor.Name ?? "nothing"}, not {typeof(T).Name}.");
        if (GlobalData.IsReleaseVersion)
            return body;
        var text = new MessageText(body);
        CLog.LogByColor(MessageText.Color, $"收到msg:协议号：{Protocol},{body.Descriptor.Name}:", text);
        if (body is not SC_SYS_HEARTBEAT && MsgDispatcher.HasEventListener(ReadEvent))
            MsgDispatcher.SendMessage(ReadEvent, $"协议号：{Protocol}:{text}");
        return body;
    }
}
