using System.Collections.Concurrent;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.Sockets;

/// <summary>Knows whose game is at the other end of a connection, and writes to one player alone.</summary>
internal sealed class Players(AccountDatabase accounts)
{
    // The game that has logged in last: the one before it may be gone without a word.
    private readonly ConcurrentDictionary<long, GameSocket> games = [];

    /// <param name="uid">Who the game says it is, if it does.</param>
    public errcode LogIn(GameSocket game, string token, long? uid = null)
    {
        // Whoever changes the account opens another connection, so each is one player's for good.
        if (OwnerOf(token) is not { } player || (uid ?? player) != player || (game.Login?.Player ?? player) != player)
            return errcode.SysTokenError;
        game.Login = (player, token);
        games[player] = game;
        return errcode.Ok;
    }

    public void Leave(GameSocket game)
    {
        if (game.Login is { } login)
            games.TryRemove(KeyValuePair.Create(login.Player, game));
    }

    /// <returns>The account that plays; null before the login, and once the account has logged in elsewhere.</returns>
    public long? PlayerOf(GameSocket game) => game.Login is { } login ? OwnerOf(login.Token) : null;

    /// <returns>Whether the player has a game that could be told.</returns>
    public async Task<bool> Notify(long player, PbPacket notice)
        => games.TryGetValue(player, out var game) && PlayerOf(game) == player && await game.TrySend(Frames.Write(notice));

    private long? OwnerOf(string token)
    {
        try
        {
            return accounts.Authorize(token);
        }
        catch (AccountRefusal)
        {
            return null;
        }
    }
}
