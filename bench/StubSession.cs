using Ferrox.Net;
using Google.Protobuf;

namespace Pavik.Bench;

/// <summary>A session that is always logged in, and ignores everything that is reported to it.</summary>
internal sealed class StubSession : INetSession
{
    public bool isLoggedIn => true;

    public NetManager? netManager => null;

    public long ServerTime => 0;

    public int SelectedLobbyNumber => 0;

    public void SendMsgSupportOffline(IMessage request) { }

    public void OnPing(int milliseconds) { }

    public void OnReconnecting() { }

    public void OnOperateOften() { }

    public string GetErrorText(int error) => "";

    public void OnMessageError(ushort protocol, int error, string text) { }
}
