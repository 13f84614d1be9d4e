using CommonGameModule.PbCore;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Helpers for developers' tools: the time, and the decoding of packets.</summary>
public static class NetUtil
{
    // 8 hours after the Unix epoch, so the times below are 8 hours less than Unix time.
    private static readonly DateTime Start = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    public static long GetCurrentTimeMilliseconds() => (long)Math.Round((Time.UtcNow - Start).TotalMilliseconds + 0.5);

    public static ulong GetCurrentTimeSeconds() => (ulong)Math.Round((Time.UtcNow - Start).TotalSeconds);

    /// <param name="tables">The tables of message ids. The first table that knows the packet's id is used.</param>
    public static DecodeResult DecodeMsg(byte[] packet, params ReadOnlySpan<IProtocolType> tables)
    {
        var envelope = PbPacket.Parser.ParseFrom(packet);
        IMessage? body = null;
        foreach (var table in tables)
            body ??= table.CreateMsgByProtocol(unchecked((ushort)envelope.Cmd));
        if (body is null)
            CLog.Error("ProtocolType 协议类型未定义:protocol", envelope.Cmd);
        else
            body.MergeFrom(envelope.Body);
        return new DecodeResult(envelope.Cmd, envelope.Seq, envelope.Error, body, envelope.Ext, envelope.Bcflag);
    }
}
