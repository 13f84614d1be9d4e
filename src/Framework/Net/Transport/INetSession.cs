using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>The part of the player's session that its requests and its connection use.</summary>
public interface INetSession
{
    bool isLoggedIn { get; }

    /// <summary>The network side of the session; null if there is no server.</summary>
    NetManager? netManager { get; }

    /// <summary>The time of the server's clock in milliseconds; 0 until it is known.</summary>
    long ServerTime { get; }

    /// <summary>The number of the lobby that the player has chosen.</summary>
    int SelectedLobbyNumber { get; }

    /// <summary>Sends a request, or keeps it until the player is logged in again.</summary>
    void SendMsgSupportOffline(IMessage request);

    /// <param name="milliseconds">How long the server took to answer a heartbeat.</param>
    void OnPing(int milliseconds);

    /// <summary>Called when another attempt to connect has begun.</summary>
    void OnReconnecting();

    /// <summary>Called when a request was refused, because the last one of its kind was sent too recently.</summary>
    void OnOperateOften();

    /// <returns>The text that tells the player about an error of the server.</returns>
    string GetErrorText(int error);

    void OnMessageError(ushort protocol, int error, string text);
}
