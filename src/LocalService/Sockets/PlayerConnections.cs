using System.Collections.Concurrent;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.Sockets;

/// <summary>Knows which player belongs to which connection, and can send a message to a single player.</summary>
internal sealed class PlayerConnections(AccountDatabase accounts)
{
    // For each player, the connection that logged in last. An earlier connection may no longer work, although it was never closed.
    private readonly ConcurrentDictionary<long, ClientConnection> connectionsByPlayer = [];

    /// <param name="uid">The player's number, if the game has sent one.</param>
    public errcode LogIn(ClientConnection game, string token, long? uid = null)
    {
        // Each connection belongs to one player only. A game that changes its account opens a new connection.
        if (GetTokenOwner(token) is not { } player || (uid ?? player) != player || (game.LoginInfo?.Player ?? player) != player)
            return errcode.SysTokenError;
        game.LoginInfo = (player, token);
        connectionsByPlayer[player] = game;
        return errcode.Ok;
    }

    public void RemoveConnection(ClientConnection game)
    {
        if (game.LoginInfo is { } login)
            connectionsByPlayer.TryRemove(KeyValuePair.Create(login.Player, game));
    }

    /// <returns>The player's account; null before the login, and after the account has logged in elsewhere.</returns>
    public long? GetPlayerId(ClientConnection game) => game.LoginInfo is { } login ? GetTokenOwner(login.Token) : null;

    /// <returns>Whether the message was sent, because the player has a connected game.</returns>
    public async Task<bool> Notify(long player, PbPacket notice)
        => connectionsByPlayer.TryGetValue(player, out var game) && GetPlayerId(game) == player && await game.TrySend(PacketFramer.CreateFrame(notice));

    private long? GetTokenOwner(string token)
    {
        try
        {
            return accounts.Authorize(token);
        }
        catch (AccountRefusedException)
        {
            return null;
        }
    }
}
