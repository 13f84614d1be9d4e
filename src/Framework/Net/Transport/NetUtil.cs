using CommonGameModule.PbCore;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Reads clocks and packets for tools.</summary>
public static class NetUtil
{
    // Midnight of the epoch's day where the servers stand.
    private static readonly DateTime Start = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    public static long GetCurrentTimeMilliseconds() => (long)Math.Round((Time.UtcNow - Start).TotalMilliseconds + 0.5);

    public static ulong GetCurrentTimeSeconds() => (ulong)Math.Round((Time.UtcNow - Start).TotalSeconds);

    /// <param name="tables">The first that knows the packet's id makes its body.</param>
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
