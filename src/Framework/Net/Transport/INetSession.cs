using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>The player's session, as far as its requests and its connection need it.</summary>
public interface INetSession
{
    bool isLoggedIn { get; }

    /// <summary>Null while there is no server to speak to.</summary>
    NetManager? netManager { get; }

    /// <summary>Milliseconds by the server's clock; 0 until it has told the time.</summary>
    long ServerTime { get; }

    /// <summary>The number of the lobby that the player has chosen.</summary>
    int SelectedLobby { get; }

    /// <summary>Sends a request, or keeps it until the player is logged in again.</summary>
    void SendMsgSupportOffline(IMessage request);

    /// <param name="milliseconds">How long the server took to answer a heartbeat.</param>
    void OnPing(int milliseconds);

    /// <summary>Another attempt to connect has begun.</summary>
    void OnReconnect();

    /// <summary>A request was refused, because the last one like it is too fresh.</summary>
    void OnOperateOften();

    /// <returns>What the player reads about an error of the server.</returns>
    string GetErrorText(int error);

    void OnMessageError(ushort protocol, int error, string text);
}
